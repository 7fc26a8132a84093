import type { ImageStyle } from 'expo-image';
import type { ComponentType, Ref } from 'react';
import type { StyleProp } from 'react-native';
import { createSlot } from '../../core';
import { useIsFeatureGated } from '../../core/config';
import { Bitmap, type ResizeMode } from './Bitmap';
import { SvgImage } from './SvgImage';
import type { ZoomHandle, ZoomMove } from './ZoomableImage';

export interface KvImageProps {
  /** The picture's address. */
  source: string;
  /** The limits; without them the style gives the size. */
  width?: number;
  height?: number | string;
  /** The height follows from the width. */
  calculateHeight?: boolean;
  resizeMode?: ResizeMode;
  style?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
  /** Asks for the viewer that zooms. */
  shouldZoom?: boolean;
  isExpanded?: boolean;
  onMove?: (move: ZoomMove) => void;
  ref?: Ref<ZoomHandle>;
}

/** The start hands the viewer over with the later piece: it brings the libraries for gestures and motion. */
export const zoomViewer = createSlot<ComponentType<KvImageProps>>(Bitmap);

const ZoomableWhereAllowed = (props: KvImageProps) => {
  const Viewer = zoomViewer.useValue();
  return useIsFeatureGated('hasImagePinchToZoom') ? <Viewer {...props} /> : <Bitmap {...props} />;
};

/** A picture by its address: a bitmap, an SVG, or on request one that zooms. It sizes itself within its limits. */
export const KvImage = (props: KvImageProps) => {
  if (props.source.endsWith('.svg')) return <SvgImage {...props} />;
  if (props.shouldZoom && !props.source.endsWith('.gif')) return <ZoomableWhereAllowed {...props} />;
  return <Bitmap {...props} />;
};
