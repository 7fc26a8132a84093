/*
 * Turns a slot's properties into one banner request, or into nothing while a condition for it is
 * unmet. The keywords become targeting and a flat list, and the native banner's events go straight
 * to the callbacks of the slot, which keeps the state.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { AdEvent, AdSizeReport } from '../../../platform/mobileAds';
import { BannerView } from '../../../platform/mobileAds/BannerView';
import { defaultAdId, prefixUrl } from '../../core';
import { configGet } from '../../core/config';
import { useStyle } from '../../ui';
import type { AdKeywords, AdSize } from '../adConfig';
import { useGetAdParams } from './adParams';
import { AD_STYLE } from './style';

interface GoogleAdProps {
  shouldLoad: boolean;
  /**
   * Also true for a slot of height 0 that starts collapsed; otherwise it could never load the
   * banner that opens it.
   */
  hasHeight: boolean;
  advertisingId?: string;
  /** The publisher's own id for the reader. */
  ppid?: string;
  fullWidth?: boolean;
  keywords?: AdKeywords;
  unit?: string;
  sizes?: AdSize[];
  contentUrl?: string;
  adCustomStyles?: StyleProp<ViewStyle>;
  handleAdLoaded: (size: AdSizeReport) => void;
  handleAdFailed: (error: { message: string }) => void;
  adEvent: (event: AdEvent) => void;
}

/** Asks the ad network for the slot's banner. */
export const GoogleAd = (props: GoogleAdProps) => {
  const { shouldLoad, hasHeight, advertisingId, ppid, fullWidth = false, keywords, unit = '', sizes = [] } = props;
  const styles = useStyle(AD_STYLE);
  // Read once, when the banner is mounted: a configuration that arrives later doesn't change a
  // banner already there. A missing setting counts as false.
  const [isFocusingDescendants] = useState(() => Boolean(configGet().ads?.isAndroidFocusingDescendants));
  const { targeting, flatKeywords } = useGetAdParams(keywords);
  // Must follow the hooks above. A slot without sizes asks for nothing, and one whose `shouldLoad`
  // turns false takes its banner away.
  if (!shouldLoad || !hasHeight || !advertisingId || sizes.length === 0) return null;
  return (
    <View style={[styles.ad, fullWidth && styles.full_width_ad, props.adCustomStyles]}>
      <BannerView
        isFocusingDescendants={isFocusingDescendants}
        isFullWidth={fullWidth}
        onAdFailedToLoad={props.handleAdFailed}
        onAdLoaded={props.handleAdLoaded}
        onAppEvent={props.adEvent}
        requestOptions={{
          customTargeting: targeting,
          contentUrl: prefixUrl(props.contentUrl ?? ''),
          keywords: flatKeywords,
          publisherProvidedId: ppid === defaultAdId ? undefined : ppid,
        }}
        sizes={sizes}
        unit={unit}
      />
    </View>
  );
};
