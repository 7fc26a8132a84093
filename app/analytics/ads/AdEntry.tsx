/*
 * Decides whether a banner's slot is there at all and joins its state to what is drawn.
 * `BareAdEntry` checks the switch and the context, then `Ad` passes the height and callbacks of
 * `useSlot` to the container and the banner request, and in debug mode its status to a panel above
 * them. The banner reports its result through those callbacks to the same slot.
 */
import { useContext } from 'react';
import { getUser } from '../../auth/reader';
import { defaultAdId, selectAdvertisingId, useSelector } from '../../core';
import { adTestIds, createIdFromPrefix } from '../../ui';
import { AdContext } from './AdContext';
import { AnimatedAdViewContainer } from './AnimatedAdViewContainer';
import { AdManager } from './adManager';
import { DebugModeAd } from './DebugModeAd';
import { failingQuietly } from './failingQuietly';
import { GoogleAd } from './GoogleAd';
import { NamespaceContext } from './slotHeights';
import type { AdEntryProps } from './types';
import { useSlot } from './useSlot';

const Ad = (props: AdEntryProps) => {
  const { sizes, keywords, unit, contentUrl, fullWidth, fixed, startsCollapsed, containerCustomStyles } = props;
  const slot = useSlot(props);
  const advertisingId = useSelector(selectAdvertisingId);
  const user = useSelector(getUser);
  // Stands below the hooks, which must run in the same order on each render. Nothing is asked for
  // until the store has an advertising id.
  if (!advertisingId) return null;

  // A signed-in reader's uid goes before the device's id. `defaultAdId` counts as no id and leaves
  // this undefined.
  const ppid = user?.uid || (advertisingId === defaultAdId ? undefined : advertisingId);
  // Holds the request back only in a slot that starts collapsed; in others `isPixel` changes
  // nothing.
  const wasPixel = Boolean(startsCollapsed) && slot.isPixel;
  return (
    <>
      {(props.debugMode ?? AdManager.debug) && (
        <DebugModeAd
          adUnitID={unit}
          contentUrl={contentUrl}
          fixed={fixed}
          fullWidth={fullWidth}
          isVisible={slot.height > 0}
          keywords={keywords}
          loadTime={slot.loadTime ? `${slot.loadTime}ms` : 'loading'}
          ppid={ppid}
          sizes={sizes}
          status={slot.status}
          style={containerCustomStyles}
        />
      )}
      <AnimatedAdViewContainer
        animate={props.animate}
        containerCustomStyles={containerCustomStyles}
        fullWidth={fullWidth}
        height={slot.height}
        testID={createIdFromPrefix(adTestIds.AD, contentUrl)}
      >
        <GoogleAd
          adCustomStyles={props.adCustomStyles}
          adEvent={slot.adEvent}
          advertisingId={advertisingId}
          contentUrl={contentUrl}
          fullWidth={fullWidth}
          handleAdFailed={slot.handleAdFailed}
          handleAdLoaded={slot.handleAdLoaded}
          hasHeight={slot.height > 0 || Boolean(startsCollapsed)}
          keywords={keywords}
          ppid={ppid}
          shouldLoad={props.autoLoad !== false && !wasPixel}
          sizes={sizes}
          unit={unit}
        />
      </AnimatedAdViewContainer>
    </>
  );
};

const BareAdEntry = (props: AdEntryProps) => {
  const { disabled } = useContext(AdContext);
  const namespace = useContext(NamespaceContext);
  // Returning before `Ad` is mounted keeps its hooks from running, and a slot that becomes
  // disabled loses their state.
  if (!AdManager.enabled || disabled) return null;
  // `sid:3` under the namespace `home` becomes `home.sid:3`, so lists that number their slots
  // alike don't share a key. A slot without a key stays without one.
  return <Ad {...props} cacheKey={props.cacheKey && `${namespace}.${props.cacheKey}`} />;
};

/** A banner's slot. Every banner of the app stands in one. */
export const AdEntry = failingQuietly(BareAdEntry);
