import { Image } from 'expo-image';
import { useState } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import type { SvgPictureProps } from './svgText';

/** Drawn as a picture: the browser would run scripts in the text if it were put into the page. */
export const SvgPicture = ({ xml, width, height, accessibilityLabel, style }: SvgPictureProps) => {
  const [broken, setBroken] = useState('');
  if (broken === xml) return null;
  return (
    <Image
      accessibilityLabel={accessibilityLabel ?? ''}
      contentFit="contain"
      onError={() => setBroken(xml)}
      source={{ uri: `data:image/svg+xml;charset=utf-8,${encodeURIComponent(xml)}` }}
      style={[{ width, height }, style as StyleProp<ImageStyle>]}
    />
  );
};
