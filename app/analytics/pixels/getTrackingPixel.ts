/*
 * Builds the address of a tracking pixel from a configured one and wraps it in an action; nothing
 * is requested here.
 */
import { defaultAdId } from '../../core';
import { type PixelAction, trackingPixel } from './actions';

export interface PixelOptions {
  /** An address of the configuration's `trackingPixels`. */
  baseUrl?: string;
  includeAdId?: boolean;
  adId?: string;
}

/**
 * Only logs: the address is built all the same.
 */
const complain = (what: string) =>
  console.error(
    `The baseUrl should not contain ${what} as part of the baseUrl.
getTrackingPixel adds this itself.
Use the trackingPixel creator to send an address as it stands.`,
  );

/** The ad server's parameters are separated by ";". `ord` is a random number that gets the request past caches. */
export const getTrackingPixel = async ({ baseUrl, includeAdId = true, adId }: PixelOptions): Promise<PixelAction> => {
  // The empty address still makes an action, which the pixel epic then drops.
  if (!baseUrl) {
    console.warn('No baseUrl provided for TrackingPixel');
    return trackingPixel({ url: '' });
  }
  // Lowers the configured part alone; the advertising id is added later and keeps its case.
  const base = baseUrl.toLowerCase();
  if (base.includes('ord')) complain('the ord param');
  if (includeAdId && /dc_rdid|dc_lat/.test(base)) complain('any ad id params');

  // A random value of 0.25 gives `ord=250000000`. A base that already ends in ";" gets no second
  // one.
  const url = `${base}${base.endsWith(';') ? '' : ';'}ord=${Math.floor(Math.random() * 1_000_000_000)}`;
  if (!includeAdId) return trackingPixel({ url });
  // 1 without an id or with the default one; an id such as AB-1 gives 0.
  const limitsTracking = adId && !defaultAdId.includes(adId) ? 0 : 1;
  return trackingPixel({ url: `${url};dc_lat=${limitsTracking};dc_rdid=${adId ?? ''}` });
};

export const getMultipleTrackingPixels = async (pixels: PixelOptions[]): Promise<PixelAction[]> => {
  const actions = [];
  for (const options of pixels) actions.push(await getTrackingPixel(options));
  return actions;
};
