import { memo, useCallback, useMemo, useState } from 'react';
import { View } from 'react-native';
import { AdManager } from '../../analytics';
import { AdCache, AdContext, Interstitial, StreamAd } from '../../analytics/ui';
import { getState, useDispatch, useSelector } from '../../core';
import { AppFeatures, type CategorySelectorTheme, getCurrentSite, useIsFeatureGated } from '../../core/config';
import type { RootState } from '../../core/types';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { ErrorBoundary } from '../../ui/ui';
import { pageChange, selectedIndex } from '../site/slices';
import { ArticleStreamActions } from '../state/actions';
import { isKnownStream } from '../state/selectors';
import { getInitialPayload } from './SiteConfigArticleStream';
import { type PagerEntry, StreamTabView } from './StreamTabView';
import { URLView } from './URLView';

const STYLE = ThemeManager.defineComponent('ContentStreamsTabView', {
  container: { flex: 1 },
  tabCt: { flex: 1, backgroundColor: Themed.Colors.primaryLight },
  adContainer: { backgroundColor: Themed.Colors.backgroundDefault },
});

const takeover = { kw: 'takeover_home' };

interface PageProps {
  entry: PagerEntry;
  active: boolean;
}

/** One section. Adverts are drawn in the one that the reader looks at. */
const Page = memo(({ entry, active }: PageProps) => {
  const styles = useStyle(STYLE);
  const disabled = !active && !AppFeatures.ADVERTS_PRELOAD_NEXT_STREAM;
  const adverts = useMemo(() => ({ disabled }), [disabled]);
  return (
    <View style={styles.tabCt}>
      <AdCache namespace={`stream:${entry.contentUrl || entry.id}`}>
        <ErrorBoundary name="ContentStreamsTabView">
          <AdContext value={adverts}>
            <Interstitial
              active={active}
              adUnit={entry.adZone || entry.url}
              contentUrl={entry.contentUrl}
              keywords={takeover}
            />
            <URLView active={active} url={entry.contentUrl} />
          </AdContext>
        </ErrorBoundary>
      </AdCache>
    </View>
  );
});

const everywhere = { disabled: false };

/** The one banner over all sections. It opens when the shown section's advert has come. */
const StickyBanner = ({ entry }: { entry: PagerEntry }) => {
  const styles = useStyle(STYLE);
  const animate = useIsFeatureGated('stickyAnimationEnabled');
  if (AdManager.stickyDisabled) return null;
  return (
    <View style={styles.adContainer}>
      <AdContext value={everywhere}>
        <StreamAd
          {...AdManager.stickyBannerProps}
          adKey="streamHeaderAd"
          animate={animate}
          name="sticky"
          startsCollapsed
          stream={entry}
        />
      </AdContext>
    </View>
  );
};

interface ContentStreamsTabViewProps {
  data: PagerEntry[];
  categorySelectorTheme?: CategorySelectorTheme;
  /** A page is active as soon as it is shown, and not only when the selection has followed. */
  activatesAtOnce?: boolean;
}

interface PagesProps extends ContentStreamsTabViewProps {
  chosen: number;
  onChangePage: (toPage: number, fromPage: number, swipe: boolean) => void;
  active?: boolean;
}

const Pages = ({ data, categorySelectorTheme, activatesAtOnce, chosen, onChangePage, active = true }: PagesProps) => {
  const styles = useStyle(STYLE);
  const dispatch = useDispatch();
  const selected = chosen < data.length ? chosen : 0;

  const renderPage = useCallback(
    (index: number, entry: PagerEntry, isShown: boolean) => (
      <Page active={active && (activatesAtOnce ? isShown : index === selected)} entry={entry} />
    ),
    [activatesAtOnce, active, selected],
  );

  /** The articles of a section that wasn't near are on their way while its page is drawn. */
  const openPage = useCallback(
    ({ type, url }: PagerEntry) => {
      if (type !== 'category' || !url || isKnownStream(getState(), url)) return;
      dispatch(ArticleStreamActions.streamLoadRequested(getInitialPayload(url)));
    },
    [dispatch],
  );

  return (
    <ErrorBoundary>
      <View style={styles.container}>
        {data[selected] ? <StickyBanner entry={data[selected]} /> : null}
        <StreamTabView
          categorySelectorTheme={categorySelectorTheme}
          data={data}
          index={selected}
          // Another site's pages start from scratch.
          key={data[0]?.parent ?? data[0]?.id}
          onChangePage={onChangePage}
          onOpenPage={openPage}
          renderPage={renderPage}
        />
      </View>
    </ErrorBoundary>
  );
};

const currentSiteId = (state: RootState) => getCurrentSite(state)?.id;

/** The sections of a site as pages that the reader swipes through. */
export const ContentStreamsTabView = (props: ContentStreamsTabViewProps) => {
  const dispatch = useDispatch();
  const siteId = useSelector(currentSiteId);
  const changePage = useCallback(
    (toPage: number, fromPage: number, swipe: boolean) => {
      // The change is told once its page is drawn. By then a link may have led to another site.
      if (currentSiteId(getState()) === siteId) dispatch(pageChange({ toPage, fromPage, swipe }));
    },
    [dispatch, siteId],
  );
  return <Pages {...props} chosen={useSelector(selectedIndex) ?? 0} onChangePage={changePage} />;
};

/** Pages within a page of home. They have a selection of their own: the store's would turn the outer ones. */
export const InnerStreamsTabView = (props: ContentStreamsTabViewProps & { active: boolean }) => {
  const [chosen, setChosen] = useState(0);
  return <Pages {...props} chosen={chosen} onChangePage={setChosen} />;
};
