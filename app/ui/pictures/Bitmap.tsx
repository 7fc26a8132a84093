/*
 * Shows a bitmap in a box that starts from the caller's limits. Once the picture has loaded, its
 * natural width and height go back to `useImageSize`, which settles the box; until then a grey
 * ground is drawn.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import type { KvImageProps } from './KvImage';
import { useImageSize } from './useImageSize';

const contentFits = { contain: 'contain', cover: 'cover', stretch: 'fill', center: 'none' } as const;

export type ResizeMode = keyof typeof contentFits;

const ON_ITS_WAY = { backgroundColor: '#e2e2e2' };
const FADE_MS = 150;

export const Bitmap = (props: KvImageProps) => {
  const { source, resizeMode = 'contain', style, accessibilityLabel } = props;
  const { size, sizeFromBox } = useImageSize(props);
  // Holds the address that has loaded, not a flag: when `source` changes, the comparison fails at
  // once and the grey ground returns without a reset.
  const [loadedSource, setLoadedSource] = useState('');
  return (
    <Image
      accessibilityLabel={accessibilityLabel ?? ''}
      contentFit={contentFits[resizeMode]}
      key={source}
      onLoad={(event) => {
        setLoadedSource(source);
        sizeFromBox(event.source.width, event.source.height);
      }}
      source={source}
      style={[size, loadedSource !== source && ON_ITS_WAY, style]}
      transition={FADE_MS}
    />
  );
};
