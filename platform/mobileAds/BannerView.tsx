import { useEffect, useRef, useState } from 'react';
import { Linking, Pressable, StyleSheet, View } from 'react-native';
import { deployment } from '../../deployments';
import { BannerFrame } from './BannerFrame';
import type { AdSizeReport, BannerFrameProps, BannerViewProps } from './types';

interface Banner extends AdSizeReport, BannerFrameProps {
  /** Where a tap leads. */
  link: string | null;
}

const styles = StyleSheet.create({
  banner: { maxWidth: '100%' },
  stretched: { alignSelf: 'stretch' },
  frame: { flex: 1 },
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
  const link = response.headers.get('x-banner-link');
  return { html: await response.text(), baseUrl: deployment.addresses.ads, link, width, height };
};

/** One banner of the ad network, in a frame that keeps its scripts away from the app. Another unit asks anew. */
export const BannerView = (props: BannerViewProps) => {
  const { unit, isFullWidth } = props;
  const latest = useRef(props);
  latest.current = props;
  const [banner, setBanner] = useState<Banner>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another unit is a reason to ask for a new banner; other keywords are not.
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
  const { html, baseUrl, link, width, height } = banner;
  return (
    <Pressable
      accessibilityLabel="Advertisement"
      accessibilityRole="link"
      disabled={!link}
      onPress={() => link && Linking.openURL(link)}
      style={[styles.banner, { height }, isFullWidth ? styles.stretched : { width }]}
    >
      {/* Touches belong to the list and its pages, which the reader moves with a finger on the banner too. */}
      <View pointerEvents="none" style={styles.frame}>
        <BannerFrame baseUrl={baseUrl} html={html} />
      </View>
    </Pressable>
  );
};
