import { useEffect } from 'react';
import { useDispatch, useSelector } from '../../core';
import { useConfig } from '../../core/config';
import { PinchZoomActions, selectPinchZoomState } from './pinchZoom';

/** Whether the "Pinch to zoom" hint shows, and the counting of the expanded pictures that showed it. */
export const usePinchZoomPersist = (isExpanded: boolean) => {
  const dispatch = useDispatch();
  const hasZoomed = useSelector((state) => selectPinchZoomState(state).hasPinchedAndZoomed);
  const count = useSelector((state) => selectPinchZoomState(state).currentZoomIndicatorDisplayCount);
  const max = useConfig().pinchAndZoom.maxZoomIndicatorDisplayCount;

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the end of a showing is counted; a change of `count` must not count it again.
  useEffect(
    () => () => {
      if (isExpanded && count <= max) dispatch(PinchZoomActions.setCurrentZoomIndicatorDisplayCount(count + 1));
    },
    [isExpanded],
  );

  const setHasZoomed = () => dispatch(PinchZoomActions.setHasPinchedAndZoomed());
  return [hasZoomed, count, !hasZoomed && count < max, setHasZoomed] as const;
};
