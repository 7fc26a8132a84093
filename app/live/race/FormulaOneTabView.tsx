/*
 * Shows one race weekend inside a live article: a summary on top, a button when something new has
 * come, and a pager whose first page is the article's own feed. The race data lives in the store,
 * which holds one race, so session pages are drawn only while that race is this view's own.
 * Becoming active loads the race, and a timer then asks for changes until one is found. The button
 * takes the place of the timer, and pressing it loads the feed and the race and lets the checks
 * start again.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { Text, View } from 'react-native';
import { Analytics, AnalyticsData, AnalyticsEvents } from '../../analytics';
import { ArticleDebug } from '../../article';
import { getState, useDispatch, useSelector } from '../../core';
import type { ArticleSummary } from '../../framework';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Pager, PagerPage } from '../../ui/pager/ui';
import { Loader, TrackedTouchable } from '../../ui/ui';
import { FadeIn } from '../feed/NewPostsView';
import { checkForUpdate, clearAndLoadRace, loadRace, loadRaceSession } from '../formulaOne/actions';
import { failedSession, followedRaceId, isUpdateAvailable } from '../formulaOne/selectors';
import { bold, centred } from '../style';
import { FormulaOneSummary } from './FormulaOneSummary';
import { FormulaOneTabs } from './FormulaOneTabs';
import { FormulaOneGrid, FormulaOnePractice, FormulaOneQualifying, FormulaOneRace } from './sessionPages';
import { type FormulaOneTab, paramsOf, raceTabs, withTab } from './tabs';

const { Colors } = Themed;

const STYLE = ThemeManager.defineComponent('FormulaOne.LiveArticleTabView', {
  pageContainer: { flex: 1, backgroundColor: Colors.backgroundDefault },
  tabContainer: { flex: 1, backgroundColor: Colors.backgroundLight },
  lazyPlaceholderContainer: { ...centred, flex: 1 },
  updateContainer: { alignItems: 'center', paddingBottom: 8 },
  newPosts: {
    ...centred,
    minHeight: 30,
    minWidth: '40%',
    paddingHorizontal: 12,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: Colors.textDark,
    backgroundColor: Colors.backgroundLight,
  },
  newPostsText: { ...bold, fontSize: 14, textAlign: 'center' },
});

const routes = raceTabs.map(({ key }) => ({ key }));
const SIMULATION_MS = 10_000;

/** A page that was never opened keeps its placeholder, so the spinner turns only on the page that is shown. */
const Placeholder = ({ isShown }: { isShown: boolean }) => (
  <View style={useStyle(STYLE).lazyPlaceholderContainer}>{isShown ? <Loader /> : null}</View>
);

interface FormulaOneTabViewProps {
  raceId: number;
  article: ArticleSummary;
  isActive: boolean;
  liveArticleFeed: ReactNode;
  /** Milliseconds between two checks whether the race has changed. */
  intervalDuration: number;
  newLiveFeedPostsAvailable: boolean;
  loadNewLiveFeedPosts: () => void;
}

/** A race weekend: its summary, over the article's posts and a page for each session. */
export const FormulaOneTabView = (props: FormulaOneTabViewProps) => {
  const { raceId, article, isActive, intervalDuration } = props;
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  const analyticsParams = useMemo(() => paramsOf(article), [article]);
  const [index, setIndex] = useState(0);
  const [isSimulated, setIsSimulated] = useState(false);
  // The store follows one race at a time: that of the live article in front.
  const isFollowed = useSelector(followedRaceId) === raceId;
  // The update flag speaks of whichever race is followed, so it counts here only when that race is
  // this one. The selector stands before `&&` so that its hook runs on every render.
  const hasRaceChanged = useSelector(isUpdateAvailable) && isFollowed;
  const showsNewPosts = hasRaceChanged || props.newLiveFeedPostsAvailable || isSimulated;
  // Checks need the screen in focus, the article in front and no button on show. `useIsFocused()`
  // comes first, as a hook behind `&&` would be skipped on some renders.
  const isChecking = useIsFocused() && isActive && !showsNewPosts;

  useEffect(() => {
    // An article that is not in front must not load, or it would take the store's single race away
    // from the one that is.
    if (!isActive) return;
    // The reader comes back to the race: what is known of it stays, also when loading it again fails.
    const isKnown = followedRaceId(getState()) === raceId;
    dispatch(isKnown ? loadRace(raceId) : clearAndLoadRace(raceId));
  }, [isActive, raceId, dispatch]);

  useEffect(() => {
    if (!isChecking) return;
    // The first check comes a full interval after the start, not at once. When an input changes,
    // the cleanup stops the old timer first, so two never run side by side.
    const timer = setInterval(() => dispatch(checkForUpdate(raceId)), intervalDuration);
    return () => clearInterval(timer);
  }, [isChecking, raceId, intervalDuration, dispatch]);

  // With the debug switch on, the button appears after ten seconds even without news. Pressing it
  // resets `isSimulated`, which arms the timeout again.
  const simulates = ArticleDebug.SimulateNewPosts && !isSimulated;
  useEffect(() => {
    if (!simulates) return;
    const timer = setTimeout(() => setIsSimulated(true), SIMULATION_MS);
    return () => clearTimeout(timer);
  }, [simulates]);

  const openPage = (to: number) => {
    setIndex(to);
    const key = routes[to]?.key;
    // Only a session page of the followed race whose request has failed is asked for again; the
    // feed is no session. Reading with `getState()` gives the state at the moment of opening,
    // without a render for each failure.
    const failed = isFollowed && key && key !== 'LIVE_FEED' && failedSession(getState(), key);
    if (failed) dispatch(loadRaceSession(failed.raceId ?? '', failed.raceSessionId ?? '', key));
  };

  // The race is loaded without being cleared, so the rows on show can stay until the new ones
  // arrive.
  const takeUpNewPosts = () => {
    setIsSimulated(false);
    props.loadNewLiveFeedPosts();
    dispatch(loadRace(raceId));
  };

  const placeholderOf = (key: FormulaOneTab) => <Placeholder isShown={isActive && key === routes[index]?.key} />;

  const pageOf = (key: FormulaOneTab) => {
    if (key === 'LIVE_FEED') return props.liveArticleFeed;
    // Session pages read whatever race the store follows. Without this check they would show
    // another race's tables under this article.
    if (!isFollowed) return placeholderOf(key);
    if (key === 'RACE') return <FormulaOneRace analyticsParams={analyticsParams} />;
    if (key === 'GRID') return <FormulaOneGrid analyticsParams={analyticsParams} />;
    // `PRACTICE_2` takes the first component and `QUALIFYING_3` the second. The key goes on as the
    // session's id, so it must match the store's session names.
    const Page = key.startsWith('PRACTICE') ? FormulaOnePractice : FormulaOneQualifying;
    return <Page analyticsParams={analyticsParams} sessionId={key} />;
  };

  const logSwipe = (to: number) =>
    Analytics.logEvent(
      new AnalyticsData(AnalyticsEvents.FORMULA_ONE_WIDGET_SWIPE, withTab(analyticsParams, routes[to]?.key ?? '')),
    );

  return (
    <View style={styles.pageContainer}>
      <FormulaOneSummary analyticsParams={analyticsParams} isFollowed={isFollowed} />
      {showsNewPosts ? (
        <FadeIn style={styles.updateContainer}>
          <TrackedTouchable
            analyticsName={AnalyticsEvents.ARTICLE_LIVE_NEW_POSTS_LINK}
            analyticsParams={analyticsParams}
            hitSlop={7}
            onPress={takeUpNewPosts}
            style={styles.newPosts}
          >
            <Text style={styles.newPostsText}>{t('New Posts')}</Text>
          </TrackedTouchable>
        </FadeIn>
      ) : null}
      <Pager
        lazy
        navigationState={{ index, routes }}
        onIndexChange={openPage}
        onSwiped={logSwipe}
        renderLazyPlaceholder={({ route }) => placeholderOf(route.key)}
        renderScene={({ route }) => <PagerPage isShown={route === routes[index]}>{pageOf(route.key)}</PagerPage>}
        renderTabBar={() => <FormulaOneTabs analyticsParams={analyticsParams} index={index} setIndex={openPage} />}
        style={styles.tabContainer}
      />
    </View>
  );
};
