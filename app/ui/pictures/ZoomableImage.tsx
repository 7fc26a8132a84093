import { Image, type ImageStyle } from 'expo-image';
import { useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useDispatch, useSelector } from '../../core';
import type { KvImageProps } from './KvImage';
import { PinchZoomActions, selectPinchZoomState } from './pinchZoom';
import { useImageSize } from './useImageSize';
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

/** Pan and zoom, in the whole window. */
export const ZoomableImage = (props: KvImageProps) => {
  const { source, isExpanded = false, onMove, style, accessibilityLabel, ref } = props;
  const { size, sizeFromBox } = useImageSize(props);
  const styles = useZoomStyle();
  const dispatch = useDispatch();
  const { width, height } = useWindowData();
  const [hasZoomed, , showsHint, setHasZoomed] = usePinchZoomPersist(isExpanded);
  const isAtRest = useSelector((state) => selectPinchZoomState(state).imageScale === 1);

  const zoom = useZoom(size, { width, height }, (scale) => {
    onMove?.({ scale });
    dispatch(PinchZoomActions.setImageScale(scale));
    if (!hasZoomed) setHasZoomed();
  });

  useImperativeHandle(ref, () => ({ reset: zoom.reset }));

  // Galleries store the scale 1 when they turn a page or close: every picture then goes back to its own size.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the stored scale is a reason to reset; `zoom` is new at every drawing.
  useEffect(() => {
    if (isAtRest) zoom.reset();
  }, [isAtRest]);

  return (
    <GestureDetector gesture={zoom.gesture}>
      <View
        {...zoom.wheel}
        collapsable={false}
        style={[{ width, height, alignItems: 'center', justifyContent: 'center' }, styles.imageZoom]}
      >
        <Animated.View style={[size, zoom.style]}>
          <Image
            accessibilityLabel={accessibilityLabel ?? ''}
            contentFit="contain"
            onLoad={(event) => sizeFromBox(event.source.width, event.source.height)}
            source={source}
            style={[styles.fastImage as ImageStyle, { opacity: showsHint ? 0.5 : 1 }, style]}
          />
          {showsHint ? <ZoomHint height={size.height} /> : null}
        </Animated.View>
      </View>
    </GestureDetector>
  );
};
