import { Image, type ImageProps } from 'expo-image';

/** One of the weather's own pictures. The words beside it say what it shows. */
export const Picture = (props: Pick<ImageProps, 'source' | 'style'>) => (
  <Image accessibilityLabel="" accessible={false} contentFit="cover" {...props} />
);
