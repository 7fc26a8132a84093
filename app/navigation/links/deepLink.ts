import { Analytics } from '../../analytics';
import { loadArticleComplete } from '../../article';
import { Duration, dispatch, isRecord, redactError, showDelayedSnackbar } from '../../core';
import { ArticleApi, type ArticleSummary, createArticleId } from '../../framework';
import { translate } from '../../i18n';
import { Article, WebBrowser } from '../routes/content';
import { navigateTo } from '../service';
import type { OpenPage } from '../types';
import { getAppScheme, isWebLink, parseUrl } from './address';
import { openExternalUrl, telLink } from './DeepLinkHelpers';
import { EmailActionDeepLink } from './emailAction';
import { SiteDeepLink } from './siteLinks';

/** The content service's way of saying that an address is no article. */
const NO_ARTICLE = '00000000-0000-0000-0000-000000000000';

type Fetch = (address: string) => Promise<ArticleSummary | undefined>;

const openArticle = (found: ArticleSummary, address: string, link: string, open: OpenPage) => {
  const article = {
    ...found,
    articleUrl: found.articleUrl || address,
    id: found.id || createArticleId(found) || '',
    originalDeeplinkUrl: link,
  };
  dispatch(loadArticleComplete(article));
  Analytics.referrer = address;
  open(Article(article));
};

/**
 * Opens any link the way the app does best: the dialler, an outside app, an account errand, a site, a screen, an
 * article, or else the page in the in-app browser. Never fails.
 */
export const deepLink = async (
  link: string,
  fetchArticle: Fetch = ArticleApi.getArticleByUrl,
  scheme = getAppScheme(),
  pageTitle?: string,
  adUnit?: string,
  open: OpenPage = navigateTo,
): Promise<void> => {
  const browse = (address: string) => open(WebBrowser(address, pageTitle, adUnit, true));
  // A web page is found under its link as it stands; the app's own scheme means nothing to a browser.
  let page = link;
  try {
    if (telLink(link)) return;
    if (!isWebLink(link)) return console.warn('Links of this kind are not opened:', link.slice(0, link.indexOf(':')));
    const address = parseUrl(link, scheme);
    if (scheme && link.startsWith(scheme)) page = address;
    if (!address || openExternalUrl(address) || EmailActionDeepLink(link) || SiteDeepLink(address, open)) return;
    const text = translate('article~Loading. Please wait...');
    showDelayedSnackbar({ text, duration: Duration.LENGTH_SHORT });
    const article = await fetchArticle(address);
    if (!isRecord(article) || article.id?.startsWith(NO_ARTICLE)) browse(address);
    else openArticle(article, address, link, open);
  } catch (error) {
    console.warn('A link opens as a web page', redactError(error));
    browse(page);
  }
};
