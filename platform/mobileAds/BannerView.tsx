import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { deployment } from '../../deployments';
import { WebView } from '../webView';
import type { AdSizeReport, BannerViewProps } from './types';

interface Banner extends AdSizeReport {
  source: { html: string; baseUrl: string };
}

const styles = StyleSheet.create({
  banner: { maxWidth: '100%' },
  stretched: { alignSelf: 'stretch' },
});

const fetchBanner = async ({ unit, sizes, requestOptions }: BannerViewProps, signal: AbortSignal): Promise<Banner> => {
  const { customTargeting, contentUrl, keywords, publisherProvidedId = '' } = requestOptions;
  const query = new URLSearchParams([
    ...sizes.map((size) => ['size', size]),
    ['unit', unit],
    ['slot', customTargeting.adname ?? ''],
    ['url', contentUrl],
    ['ppid', publisherProvidedId],
    ...keywords.map((keyword) => ['keyword', keyword]),
  ]);
  const response = await fetch(`${deployment.addresses.ads}/banner?${query}`, { signal });
  const [width, height] = (response.headers.get('x-banner-size') ?? '').split('x').map(Number);
  if (!response.ok || !width || !height) throw new Error(`No ad to show (${response.status})`);
  return { source: { html: await response.text(), baseUrl: deployment.addresses.ads }, width, height };
};

/** One banner of the ad network, in a frame that keeps its scripts away from the app. Another unit asks anew. */
export const BannerView = (props: BannerViewProps) => {
  const { unit, isFullWidth } = props;
  const latest = useRef(props);
  latest.current = props;
  const [banner, setBanner] = useState<Banner>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a banner stays while the keywords change around it.
  useEffect(() => {
    const request = new AbortController();
    fetchBanner(latest.current, request.signal).then(
      (found) => {
        if (request.signal.aborted) return;
        setBanner(found);
        latest.current.onAdLoaded(found);
      },
      (error) => {
        if (!request.signal.aborted) latest.current.onAdFailedToLoad({ message: String(error?.message ?? error) });
      },
    );
    return () => request.abort();
  }, [unit]);

  if (!banner) return null;
  const { source, width, height } = banner;
  return (
    <View style={[styles.banner, { height }, isFullWidth ? styles.stretched : { width }]}>
      <WebView scrollEnabled={false} source={source} title="Advertisement" />
    </View>
  );
};
