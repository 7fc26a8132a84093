import { memo, useEffect, useState } from 'react';
import { selectAdvertisingId, useDispatch, useSelector } from '../../core';
import type { PixelAction } from './actions';
import { getTrackingPixel } from './getTrackingPixel';

/** The pixel of an address, built anew when the address or the advertising id changes. */
export const useTrackingPixel = (baseUrl: string | undefined, includeAdId = true) => {
  const adId = useSelector(selectAdvertisingId);
  const [action, setAction] = useState<PixelAction>();
  useEffect(() => {
    getTrackingPixel({ baseUrl, includeAdId, adId }).then(setAction, (error) => {
      console.warn(error);
      setAction(undefined);
    });
  }, [baseUrl, includeAdId, adId]);
  return action;
};

interface TrackingPixelProps {
  url: string | undefined;
  includeAdId?: boolean;
}

// The configuration may hold anything here.
const lowered = (url: unknown) => (typeof url === 'string' ? url.toLowerCase() : url);

/** Draws nothing: tells the ad server that the reader has reached the step that places it. */
export const TrackingPixel = memo(
  ({ url, includeAdId }: TrackingPixelProps) => {
    const dispatch = useDispatch();
    const action = useTrackingPixel(url, includeAdId);
    useEffect(() => {
      if (action) dispatch(action);
    }, [action, dispatch]);
    return null;
  },
  (before, after) => lowered(before.url) === lowered(after.url) && before.includeAdId === after.includeAdId,
);
