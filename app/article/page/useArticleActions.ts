/*
 * Picks what the share and comment buttons do by whether the reader has a subscription. A
 * subscriber goes on to gift the article or is scrolled to the comments, and anyone else gets a
 * dialog for either. Both results have the same two keys, so the caller needn't know which pair it
 * holds.
 */
import {
  Analytics,
  AnalyticsData,
  AnalyticsEvents,
  AnalyticsFeatured,
  AnalyticsParams,
  generateArticleAnalyticsParams,
} from '../../analytics';
import { DialogStates, navToGiftArticle, showAuth, useSubscribed } from '../../auth';
import { useDispatch } from '../../core';
import type { ArticleModel } from '../../framework';

/** What the buttons in an article's head do. A reader without a subscription may be asked to subscribe. */
export const useArticleActions = (article: ArticleModel | undefined, scrollToComments: () => void) => {
  const dispatch = useDispatch();
  const isSubscribed = useSubscribed();

  const navToGiftArticleWithAnalytics = () => {
    // Used twice, as the name of the logged event and as the source handed on to the gift step, so
    // that the two can be matched.
    const source = AnalyticsEvents.ARTICLE_LOCKED_SHARE;
    Analytics.logEvent(new AnalyticsData(source, generateArticleAnalyticsParams(article)));
    navToGiftArticle(generateArticleAnalyticsParams(article, { [AnalyticsParams.SOURCE]: source }));
  };
  const giftArticleSubscription = () => {
    const analyticsParams = generateArticleAnalyticsParams(article);
    dispatch(showAuth({ mode: DialogStates.GiftArticle, analyticsParams }));
  };
  const askToSignUpForComments = () => {
    const analyticsParams = generateArticleAnalyticsParams(article);
    dispatch(showAuth({ mode: DialogStates.SignUpComment, analyticsParams, feature: AnalyticsFeatured.COMMENTS }));
  };

  return isSubscribed
    ? { share: navToGiftArticleWithAnalytics, onCommentsPress: scrollToComments }
    : { share: giftArticleSubscription, onCommentsPress: askToSignUpForComments };
};
