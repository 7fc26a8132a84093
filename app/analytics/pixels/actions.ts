import { carrying } from '../../core';
import type { MadeBy } from '../../core/types';

export const TRACKING_PIXEL_ACTION = 'tags/TRACKING_PIXEL' as const;

/** Asks for the address as it stands. `getTrackingPixel` makes one from a configured address. */
export const trackingPixel = carrying(TRACKING_PIXEL_ACTION)<{ url: string }>;
export type PixelAction = ReturnType<typeof trackingPixel>;

declare module '../../core/types' {
  interface Actions {
    trackingPixel: MadeBy<typeof trackingPixel>;
  }
}
