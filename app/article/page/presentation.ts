import { isLocked } from '../../core';
import { type ArticleModel, type ArticleSummary, isNewsArticleVariant } from '../../framework';

interface Facts {
  articleSummary: ArticleSummary;
  /** Once it has loaded. */
  article?: ArticleModel;
  hasFailed: boolean;
  isLoading: boolean;
  active: boolean;
  isSubscribed: boolean;
  isGiftedArticle?: boolean;
  /** Sites whose articles are always shown as web pages. */
  webViewSites: (string | number)[];
  forceWebViews: boolean;
  sportLiveArticles: boolean;
  disableNativeLiveArticles: boolean;
}

type Presentation =
  | 'error'
  | 'locked'
  /** As a web page whose links are watched. */
  | 'webSite'
  /** As the web page that was made for this article alone. */
  | 'shorthand'
  | 'native'
  | 'placeholder'
  | 'web'
  | 'live';

export const shorthandUrl = ({ articleSummary, article }: Pick<Facts, 'articleSummary' | 'article'>) =>
  article?.extendedProperties?.shorthandurl || articleSummary.extendedProperties?.shorthandurl;

/** How an article is shown to this reader now. The first that fits counts. */
export const presentationOf = (facts: Facts): Presentation => {
  const { articleSummary, article } = facts;
  if (facts.hasFailed) return 'error';
  if (isLocked(articleSummary, article) && !facts.isSubscribed && !facts.isGiftedArticle) return 'locked';
  const { siteId } = article ?? {};
  const isWebSite = siteId !== undefined && facts.webViewSites.some((site) => String(site) === String(siteId));
  if (isWebSite || facts.forceWebViews) return 'webSite';
  if (shorthandUrl(facts)) return 'shorthand';
  if (isNewsArticleVariant(article ?? articleSummary)) {
    return facts.active && article && !facts.isLoading ? 'native' : 'placeholder';
  }
  const sport = articleSummary.extendedProperties?.st;
  if (sport && sport !== 'formulaone' && !facts.sportLiveArticles) return 'web';
  return article?.articleType === 'LiveUpdateArticle' && !facts.disableNativeLiveArticles ? 'live' : 'web';
};
