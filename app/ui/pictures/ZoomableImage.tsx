import { Image, type ImageStyle } from 'expo-image';
import { type Ref, useEffect, useImperativeHandle } from 'react';
import { type StyleProp, View, type ViewProps } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useDispatch, useSelector } from '../../core/hooks';
import { PinchZoomActions, selectPinchZoomState } from './pinchZoom';
import { usePinchZoomPersist } from './usePinchZoomPersist';
import { useWindowData } from './useWindowData';
import { useZoom } from './useZoom';
import { ZoomHint } from './ZoomHint';
import { useZoomStyle } from './zoomStyle';

export interface ZoomMove {
  scale: number;
}

export interface ZoomHandle {
  /** Back to the picture's own size and place. */
  reset: () => void;
}

interface ZoomableImageProps {
  source: string;
  imageState: { width: number; height: number };
  /** Told the picture's natural size. */
  setSize: (width: number, height: number) => void;
  isExpanded: boolean;
  onMove?: (move: ZoomMove) => void;
  style?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
  ref?: Ref<ZoomHandle>;
}

/** The browser's way to zoom without fingers. */
const wheel = (zoomBy: (factor: number) => void) =>
  ({ onWheel: (event: { deltaY: number }) => zoomBy(Math.exp(-event.deltaY / 300)) }) as ViewProps;

export const ZoomableImage = (props: ZoomableImageProps) => {
  const { source, imageState, setSize, isExpanded, onMove, style, accessibilityLabel, ref } = props;
  const styles = useZoomStyle();
  const dispatch = useDispatch();
  const { width, height } = useWindowData();
  const [hasZoomed, , showsHint, setHasZoomed] = usePinchZoomPersist(isExpanded);
  const isAtRest = useSelector((state) => selectPinchZoomState(state).imageScale === 1);

  const zoom = useZoom(imageState, { width, height }, (scale) => {
    onMove?.({ scale });
    dispatch(PinchZoomActions.setImageScale(scale));
    if (!hasZoomed) setHasZoomed();
  });

  useImperativeHandle(ref, () => ({ reset: zoom.reset }));

  // Galleries store 1 when they turn a page or close: every picture then goes back to its own size.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the stored scale alone is the signal.
  useEffect(() => {
    if (isAtRest) zoom.reset();
  }, [isAtRest]);

  return (
    <View
      {...wheel(zoom.zoomBy)}
      style={[{ width, height, alignItems: 'center', justifyContent: 'center' }, styles.imageZoom]}
    >
      <GestureDetector gesture={zoom.gesture}>
        <Animated.View style={[imageState, zoom.style]}>
          <Image
            accessibilityLabel={accessibilityLabel}
            contentFit="contain"
            onLoad={(event) => setSize(event.source.width, event.source.height)}
            source={source}
            style={[styles.fastImage as ImageStyle, { opacity: showsHint ? 0.5 : 1 }, style]}
          />
          {showsHint ? <ZoomHint height={imageState.height} /> : null}
        </Animated.View>
      </GestureDetector>
    </View>
  );
};
