/*
 * Shows the traffic news: an ad banner above a stream of articles found by a translated keyword.
 * The descriptor built by trafficStream comes back in as the stream prop of TrafficNews, which
 * activates it in the store on focus and hands the same object to ArticleStream to display.
 */
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import { AdManager, AnalyticsEvents, AnalyticsParams } from '../analytics';
import { StickyAd } from '../analytics/ui';
import { useDispatch, useSelector } from '../core';
import { configGet, getCurrentSite } from '../core/config';
import { translate } from '../i18n';
import { ArticleStreamActions, type StreamDescriptor, StreamType } from '../streams';
import { ArticleStream } from '../streams/ui';
import { ThemeManager, useStyle } from '../ui';
import { page } from './style';

const STYLE = ThemeManager.defineComponent('trafficNewsTab', { page });

const analyticsParams = { [AnalyticsParams.TAG]: 'traffic' };
/**
 * Later calls return this same object, so the stream prop keeps one identity across renders and
 * doesn't set off the focus effect again.
 */
let known: StreamDescriptor | undefined;

/** Made once: it keeps the language in which it was first asked for. */
export const trafficStream = () => {
  known ??= {
    name: `${translate('traffic~profile')}/${translate('traffic~traffic')}`,
    type: StreamType.KEYWORD,
    keyword: translate('traffic~traffic'),
    group: 'Topics',
    pagingAnalyticsProps: { analyticsName: AnalyticsEvents.TAG_PAGE, analyticsParams },
    refreshAnalyticsProps: { analyticsName: AnalyticsEvents.TAG_REFRESH, analyticsParams },
  };
  return known;
};

const Banner = () => {
  const banner = configGet().ads?.traffic;
  // Without a traffic entry in the configured ads, the stream starts at the top of the page.
  if (!banner) return null;
  const { contentUrl, name, url } = banner;
  const unit = AdManager.resolveAdZone(banner.adZone);
  return (
    <StickyAd adPageTypeKey="Category" adUnit={unit} adZone={unit} contentUrl={contentUrl} name={name} url={url} />
  );
};

export const TrafficNews = ({ stream }: { stream: StreamDescriptor }) => {
  const dispatch = useDispatch();
  const siteId = useSelector((state) => getCurrentSite(state)?.id ?? '');
  // The callback must stay memoized: useFocusEffect runs it again whenever it changes during
  // focus, so a plain inline function would dispatch on each render. A change of site does
  // activate the stream anew.
  useFocusEffect(
    useCallback(() => {
      const { name, type } = stream;
      dispatch(ArticleStreamActions.activateStream({ source: name, stream: name, type, siteId }));
    }, [dispatch, stream, siteId]),
  );
  return (
    <View style={useStyle(STYLE).page}>
      <Banner />
      <ArticleStream active={useIsFocused()} stream={stream} />
    </View>
  );
};
