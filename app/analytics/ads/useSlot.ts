import { useEffect, useRef, useState } from 'react';
import { device } from '../../../platform/device';
import type { AdEvent, AdSizeReport } from '../../../platform/mobileAds';
import { createLogger } from '../../core';
import { calculateInitialHeight, HeightCache } from './slotHeights';
import type { AdEntryProps } from './types';

const isTrackingPixelEvent = ({ name, data }: AdEvent) => name === 'adtype' && data === 'tracking_pixel';

const logger = createLogger('ADS');
/** iOS draws a banner that was empty a moment ago only once it has room. */
const OPENS_AFTER = 300;

/** How high a slot is, by what its banner reports, and what has happened in it so far. */
export const useSlot = (props: Pick<AdEntryProps, 'unit' | 'sizes' | 'startsCollapsed' | 'cacheKey' | 'fixed'>) => {
  const { unit, startsCollapsed, cacheKey, fixed } = props;
  const [height, setHeight] = useState(() => calculateInitialHeight(props));
  const [isPixel, setIsPixel] = useState(false);
  const [loadTime, setLoadTime] = useState(0);
  const [status, setStatus] = useState('loading');
  const latestStatus = useRef(status);
  const [startedAt] = useState(Date.now);
  /** The latest height that was reported. */
  const latest = useRef(0);
  const opening = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(opening.current), []);
  // One slot serves all sections, and a pixel speaks for the unit that it came for alone.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another unit is what ends the mark.
  useEffect(() => setIsPixel(false), [unit]);

  const say = (segment: string) => {
    latestStatus.current += `|${segment}`;
    setStatus(latestStatus.current);
  };
  const apply = (measured: number) => {
    latest.current = measured;
    setHeight(measured);
    if (cacheKey) HeightCache.set(cacheKey, measured);
  };

  const open = () => {
    opening.current = undefined;
    apply(latest.current);
  };

  const handleAdLoaded = ({ width, height: measured }: AdSizeReport) => {
    logger.log('adSizeChange', width, measured);
    if (!measured) return;
    latest.current = measured;
    if (startsCollapsed && device.os === 'ios') opening.current ??= setTimeout(open, OPENS_AFTER);
    else apply(measured);
    if (latestStatus.current.endsWith('received')) return;
    say(`size(${width}x${measured})|received`);
    setLoadTime(Date.now() - startedAt);
  };
  const handleAdFailed = ({ message }: { message: string }) => {
    if (latestStatus.current.split('|').at(-1)?.startsWith('failed(')) return;
    if (!fixed) apply(0);
    logger.log(message);
    say(`failed(${message.replaceAll('|', ' ')})`);
  };
  const adEvent = (event?: AdEvent) => {
    if (!event) return;
    logger.log('adEvent', event);
    if (!isTrackingPixelEvent(event)) return;
    logger.log('TRACKING_PIXEL:', event);
    setIsPixel(true);
    if (!fixed) apply(0);
    say('tracking-pixel');
  };

  return { height, isPixel, loadTime, status, handleAdLoaded, handleAdFailed, adEvent };
};
