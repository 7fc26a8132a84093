/*
 * Puts a live article together from two sources: the full article in the store and the posts from
 * useLiveFeed. The summary in the props is there at once and serves the banner, the breadcrumb and
 * the ids, while the header waits for the full article. Both requests depend on the article being
 * in front. Until both parts are there the container shows its loading view; after that it chooses
 * between feed, match and race by what sportOf finds.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { AdManager } from '../analytics';
import { ArticleAd } from '../analytics/ui';
import { ArticlesSelectors, loadArticleFromFullApi } from '../article';
import { useDispatch, useSelector } from '../core';
import { type ArticleSummary, createArticleId } from '../framework';
import { useTranslation } from '../i18n';
import { Themed, ThemeManager, useStyle } from '../ui';
import { ThemedSafeAreaView } from '../ui/ui';
import { FooterView } from './feed/states';
import { useIsInFront } from './feed/useIsInFront';
import { useLiveFeed } from './feed/useLiveFeed';
import { LiveArticleFeedContainer } from './LiveArticleFeedContainer';
import { Header } from './posts/Header';
import { Divider } from './posts/pieces';
import { sportOf } from './SportType';
import { centred } from './style';

const STYLE = ThemeManager.defineComponent('liveArticleView', {
  safeAreaContainer: { flex: 1, backgroundColor: Themed.Colors.primaryLight },
  container: { flex: 1, backgroundColor: Themed.Colors.primaryLight },
  mrecAdContainer: { ...centred, width: '100%' },
  adBackground: { backgroundColor: Themed.Colors.backgroundDefault },
});

/**
 * Outside the component, so each render passes the same object; as const keeps 'stretch' a
 * literal, as the style type asks.
 */
const wholeWidth = { alignSelf: 'stretch' } as const;

interface LiveArticleViewProps {
  /** Its page is the one that the pager shows. */
  active: boolean;
  /**
   * The short form, which is known before anything is loaded.
   */
  article: ArticleSummary;
  /** It came whole with its link. By its id the reader would get less. */
  isGiftedArticle?: boolean;
  /**
   * The header is rebuilt when this or the next handler changes, so callers do well to pass stable
   * functions.
   */
  onSponsorPress: () => void;
  onAccreditationPress: () => void;
}

const OneLiveArticle = (props: LiveArticleViewProps) => {
  const { active, article: summary, isGiftedArticle, onSponsorPress, onAccreditationPress } = props;
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  // A summary that yields no id gives '', so the hooks below still get a string.
  const articleId = createArticleId(summary) ?? '';
  const isInFront = useIsInFront(active);
  // Undefined until the full article is in the store, which keeps the page in its loading state.
  const article = useSelector((state) => ArticlesSelectors.article(articleId, state));

  // Guards against asking twice. The exported view is keyed by the article's id, so another
  // article starts with a fresh false.
  const hasAsked = useRef(false);
  useEffect(() => {
    // A page that the pager only holds ready doesn't ask yet. A gifted article is left as it came.
    if (!isInFront || isGiftedArticle || hasAsked.current) return;
    // Set before the request, so leaving the page and coming back, which runs this effect again,
    // doesn't send a second one.
    hasAsked.current = true;
    dispatch(loadArticleFromFullApi(articleId));
  }, [isInFront, isGiftedArticle, articleId, dispatch]);

  const { feed, newPostsAvailable, fetchNextPageInArticle, askAgain, loadNewPosts } = useLiveFeed(articleId, isInFront);
  // The keys are the values that feed.notice may take; the footer looks its text up by them, and
  // without a notice it gets none.
  const notices = {
    empty: t('There are no live updates. Check again later'),
    failed: t('We were unable to get items for this story, please try again later.'),
  };
  // Zero until the header has been laid out. The feed uses it as the place to scroll to, where the
  // first post begins.
  const [headerViewHeight, setHeaderViewHeight] = useState(0);

  // Measuring the header sets state and so renders this view again. The memo hands back the same
  // element then, and the header isn't built a second time for its own height.
  const header = useMemo(() => {
    // Without a configured slot the header has no advertisement. The slot is spread last, so its
    // fields win over those written before it.
    const slot = AdManager.config.liveArticle?.body;
    return (
      <View onLayout={({ nativeEvent }) => setHeaderViewHeight(nativeEvent.layout.height)}>
        <Header
          article={article}
          isCurrentlyLive={article?.extendedProperties?.live === 'Updates'}
          onAccreditationPress={onAccreditationPress}
          onSponsorPress={onSponsorPress}
        />
        {article && slot ? (
          <View style={styles.mrecAdContainer}>
            <ArticleAd article={article} containerCustomStyles={wholeWidth} live name="mrec" {...slot} />
          </View>
        ) : null}
      </View>
    );
  }, [article, onAccreditationPress, onSponsorPress, styles]);

  // An article without sport properties gives no sport and an empty match id, which ends in the
  // plain feed. A raceid wins over st and mid: '1093' makes it a race whatever they say. The
  // header calls the article live only if its property is exactly 'Updates'.
  return (
    <ThemedSafeAreaView style={styles.safeAreaContainer}>
      {AdManager.stickyDisabled ? null : (
        <View style={styles.adBackground}>
          <ArticleAd {...AdManager.stickyBannerProps} article={summary} live />
        </View>
      )}
      <View style={styles.container}>
        <LiveArticleFeedContainer
          {...sportOf(article?.extendedProperties)}
          active={isInFront}
          article={summary}
          articleId={articleId}
          breadcrumb={summary.categoryBreadcrumb ?? ''}
          endReachedThreshold={0.5}
          headerViewHeight={headerViewHeight}
          intervalDuration={10_000}
          items={feed?.items ?? []}
          loadingPage={!feed || !article}
          loadNewPosts={loadNewPosts}
          loadNextPage={fetchNextPageInArticle}
          newPostsAvailable={newPostsAvailable}
          onScrollEnd={askAgain}
          permatitle={summary.permatitle ?? ''}
          renderFooter={
            <FooterView isFetchingMore={Boolean(feed?.isFetchingMore)} notice={feed?.notice && notices[feed.notice]} />
          }
          renderHeader={header}
          renderSeparator={Divider}
        />
      </View>
    </ThemedSafeAreaView>
  );
};

/** An article that is still being written: its header, and its posts as they come. */
export const LiveArticleView = (props: LiveArticleViewProps) => <OneLiveArticle key={props.article.id} {...props} />;
