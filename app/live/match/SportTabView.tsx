/*
 * Builds the page of a live match: a score band and three tabs inside one ScrollView. useMatch
 * loads the match, while the posts come from the parent through props. Because the tabs share the
 * scroller, the scroll position and the active tab decide together what to load next: another page
 * of posts or more of the commentary already held. Both are kept in refs, so scrolling causes no
 * render by itself.
 */
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useScrollEnd } from '../../../platform/scrollEnd';
import { AnalyticsEvents, AnalyticsParams } from '../../analytics';
import { useConnectionReturn } from '../../core';
import { SportApi } from '../../framework';
import { useTranslation } from '../../i18n';
import { rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { TabView } from '../../ui/ui';
import type { LiveFeedItem } from '../feed/feed';
import { type ArticleNames, NewPostsView } from '../feed/NewPostsView';
import { Commentary, LiveFeed } from './Commentary';
import { type Match, readMatch } from './match';
import { ScoreCard } from './ScoreCard';
import { SportHeader } from './SportHeader';

const STYLE = ThemeManager.defineComponent('sportTabView', {
  container: { flex: 1 },
  scrollViewContainer: { ...rowColumn, flexGrow: 1 },
  tabContainerStyle: { paddingTop: 12 },
  tabBar: { backgroundColor: Themed.Colors.primaryLight },
});

const LIVE_FEED = 'LIVE FEED';
const COMMENTARY = 'COMMENTARY';
const COMMENTS_A_PAGE = 10;

/** Asked for once: only the feed follows the play. `retry` asks again if that has failed. */
const useMatch = (matchId: string, sportType: string) => {
  const [match, setMatch] = useState<Match>();
  const [attempt, setAttempt] = useState(0);
  // A ref, because nothing drawn depends on it; `retry` reads it when called.
  const hasFailed = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another `attempt` is a reason to ask again.
  useEffect(() => {
    // Belongs to this one request. Once the match, sport or attempt changes, or the page goes, the
    // cleanup clears it and a late answer no longer reaches the state.
    let isShown = true;
    SportApi.getLiveMatchDetails(matchId, sportType)
      .catch(() => {
        // After the catch the chain goes on with `undefined`, so readMatch runs for a failed
        // request too and its result is stored as the match.
        hasFailed.current = isShown;
      })
      .then((answer) => isShown && setMatch(readMatch(answer)));
    return () => {
      isShown = false;
    };
  }, [matchId, sportType, attempt]);

  // Does nothing unless the last request failed. Clearing the flag at once means that a tab change
  // and a returning connection in quick succession ask only once.
  const retry = () => {
    if (hasFailed.current) setAttempt(attempt + 1);
    hasFailed.current = false;
  };
  useConnectionReturn(retry);
  return { match, retry };
};

interface SportTabViewProps extends ArticleNames {
  items: LiveFeedItem[];
  matchId: string;
  sportType: string;
  headerView?: ReactNode;
  renderFooter?: ReactNode;
  loadNextPage?: () => void;
  onScrollEnd?: () => void;
  newPostsAvailable: boolean;
  loadNewPosts: () => void;
}

/** A match: the score, over the article's posts, the commentary and the scorecard. */
export const SportTabView = (props: SportTabViewProps) => {
  const { articleId, breadcrumb, permatitle, items, sportType, headerView } = props;
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const { height } = useWindowDimensions();
  const { match, retry } = useMatch(props.matchId, sportType);
  const [shownComments, setShownComments] = useState(COMMENTS_A_PAGE);
  // Must start with the title of the first tab, since onTabChange reports later changes.
  const activeTab = useRef(LIVE_FEED);
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);

  // Before the commentary has come, the list can grow by one page only.
  const loadMoreComments = () => {
    // With 35 comments the limit goes 10, 20, 30, 40 and then stops, as 40 is past the end;
    // `slice` copes with that. While the match is awaited, it stops at 20.
    const hasMore = shownComments < (match ? match.commentary.length : 2 * COMMENTS_A_PAGE);
    if (hasMore) setShownComments(shownComments + COMMENTS_A_PAGE);
  };

  const loadNearEnd = (contentHeight: number) => {
    // What remains below the visible part: content of 2000, scrolled by 900 in a window of 800,
    // leaves 300, which is just enough to ask for the next page of posts. Comments are already in
    // memory, so they wait until 50 is left.
    const below = contentHeight - offset.current - height;
    if (activeTab.current === LIVE_FEED && below <= 300) props.loadNextPage?.();
    if (activeTab.current === COMMENTARY && below <= 50) loadMoreComments();
  };

  // Kept stable by useCallback, as it is handed down to the posts as a prop.
  const scrollToTop = useCallback(() => scroller.current?.scrollTo({ y: 0, animated: true }), []);
  const loadNewPostsAndScrollToTop = () => {
    scrollToTop();
    props.loadNewPosts();
  };

  // The offset has to be stored before loadNearEnd runs, because that subtracts it from the
  // content's height. The end of a scroll is reported to the parent only while the feed is the
  // active tab.
  const scrollListeners = useScrollEnd(
    () => activeTab.current === LIVE_FEED && props.onScrollEnd?.(),
    ({ nativeEvent: { contentOffset, contentSize } }) => {
      offset.current = contentOffset.y;
      loadNearEnd(contentSize.height);
    },
  );

  const onPressAnalyticsParams = { [AnalyticsParams.ARTICLE_ID]: articleId };
  // Titles serve as identifiers too: loadNearEnd compares the active one with LIVE_FEED and
  // COMMENTARY, so a renamed tab must keep using the constants.
  const tabs = [
    {
      title: LIVE_FEED,
      view: (
        <LiveFeed
          articleId={articleId}
          footer={props.renderFooter}
          headerView={headerView}
          items={items}
          scrollToTop={scrollToTop}
        />
      ),
      onPressAnalyticsName: AnalyticsEvents.ARTICLE_LIVE_SPORT_LIVEFEED_LINK,
    },
    {
      title: COMMENTARY,
      view: <Commentary items={match?.commentary.slice(0, shownComments) ?? []} />,
      onPressAnalyticsName: AnalyticsEvents.ARTICLE_LIVE_SPORT_COMMENTARY_LINK,
    },
    {
      title: 'SCORECARD',
      view: <ScoreCard data={match} sportType={sportType} />,
      onPressAnalyticsName: AnalyticsEvents.ARTICLE_LIVE_SPORT_SCORECARD_LINK,
    },
  ].map((tab) => ({ ...tab, onPressAnalyticsParams }));

  return (
    <View style={styles.container}>
      <NewPostsView
        articleId={articleId}
        breadcrumb={breadcrumb}
        isActive={props.newPostsAvailable}
        loadNewPosts={loadNewPostsAndScrollToTop}
        permatitle={permatitle}
        title={t('New Posts')}
      />
      <ScrollView
        {...scrollListeners}
        contentContainerStyle={styles.scrollViewContainer}
        // On a tall screen ten entries may be too few to scroll.
        onContentSizeChange={(_, contentHeight) => match && contentHeight <= height && loadNearEnd(contentHeight)}
        ref={scroller}
        scrollEventThrottle={16}
        testID="match"
      >
        <SportHeader data={match} sportType={sportType} />
        <TabView
          onTabChange={(title) => {
            // Set without a render; the next scroll or size change reads it. Opening a tab is also
            // a chance to ask again for a match that failed to load.
            activeTab.current = title;
            retry();
          }}
          tabBarStyle={styles.tabBar}
          tabContainerStyle={styles.tabContainerStyle}
          tabs={tabs}
        />
      </ScrollView>
    </View>
  );
};
