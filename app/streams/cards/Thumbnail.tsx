import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { ThumbnailProps } from './thumbnailTypes';

/** A square cut from the middle of a picture; grey until it is there. It tells nothing that the title doesn't. */
export const Thumbnail = ({ uri, size }: ThumbnailProps) => (
  <Image
    accessibilityElementsHidden
    accessibilityLabel=""
    contentFit="cover"
    recyclingKey={uri}
    source={uri}
    style={[styles.picture, { width: size, height: size }]}
    transition={150}
  />
);

const styles = StyleSheet.create({ picture: { borderRadius: 2, backgroundColor: '#e2e2e2' } });
