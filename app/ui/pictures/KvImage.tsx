import { Image, type ImageStyle } from 'expo-image';
import { type Ref, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useIsFeatureGated } from '../../core/config';
import { calcDim, readHeight } from './calcDim';
import { SvgPicture } from './SvgPicture';
import { fetchSvgText, svgSize } from './svgText';
import { useWindowData } from './useWindowData';
import { ZoomableImage, type ZoomHandle, type ZoomMove } from './ZoomableImage';

const contentFits = { contain: 'contain', cover: 'cover', stretch: 'fill', center: 'none' } as const;

export type ResizeMode = keyof typeof contentFits;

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

const ON_ITS_WAY = '#e2e2e2';
const FADE_MS = 150;

/** A picture by its address: a bitmap, an SVG, or on request one that zooms. It sizes itself within its limits. */
export const KvImage = (props: KvImageProps) => {
  const { source, calculateHeight, resizeMode = 'contain', style, accessibilityLabel } = props;
  const screenWidth = useWindowData().width;
  const canZoom = useIsFeatureGated('hasImagePinchToZoom');
  const [limits] = useState(() => ({ maxWidth: props.width ?? 0, maxHeight: readHeight(props.height) }));
  const [size, setSize] = useState({ width: limits.maxWidth, height: limits.maxHeight });
  const [svg, setSvg] = useState({ source: '', xml: '' });
  const [loadedSource, setLoadedSource] = useState('');
  const isSvg = source.endsWith('.svg');

  const sizeWithin = (width: number, height: number, { maxWidth, maxHeight } = limits) => {
    const box = calcDim({ imageWidth: width, imageHeight: height, maxWidth, maxHeight, calculateHeight, screenWidth });
    setSize({ width: box.imageWidth, height: box.imageHeight });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another address is a reason to fetch again.
  useEffect(() => {
    if (!isSvg) return;
    const request = new AbortController();
    fetchSvgText(source, request.signal).then((xml) => {
      if (request.signal.aborted || !xml) return;
      const natural = svgSize(xml);
      sizeWithin(natural.width, natural.height);
      setSvg({ source, xml });
    });
    return () => request.abort();
  }, [source]);

  if (isSvg) {
    if (svg.source !== source || !svg.xml.includes('<')) return null;
    return (
      <SvgPicture
        {...size}
        accessibilityLabel={accessibilityLabel}
        style={style as StyleProp<ViewStyle>}
        xml={svg.xml}
      />
    );
  }

  const onSize = (width: number, height: number) =>
    sizeWithin(width, height, { maxWidth: size.width, maxHeight: size.height });

  if (props.shouldZoom && canZoom && !source.endsWith('.gif')) {
    return (
      <ZoomableImage
        accessibilityLabel={accessibilityLabel}
        imageState={size}
        isExpanded={!!props.isExpanded}
        onMove={props.onMove}
        ref={props.ref}
        setSize={onSize}
        source={source}
        style={style}
      />
    );
  }

  return (
    <Image
      accessibilityLabel={accessibilityLabel}
      contentFit={contentFits[resizeMode]}
      key={source}
      onLoad={(event) => {
        setLoadedSource(source);
        onSize(event.source.width, event.source.height);
      }}
      source={source}
      style={[size, loadedSource !== source && { backgroundColor: ON_ITS_WAY }, style]}
      transition={FADE_MS}
    />
  );
};
