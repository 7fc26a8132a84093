/*
 * Builds the requests for articles, lists, the in-app browser, comments, newsletters and a few
 * tools. A request has up to three parts: the route's name, the data for its screen, analytics
 * included, and options such as a `key` or the claims that a reader needs. The functions only
 * return the action; the checks happen once it is dispatched. If a claim is missing, the sign-in
 * dialog comes up instead and is given the `feature`.
 */
import {
  AnalyticsFeatured,
  AnalyticsParams,
  AnalyticsScreens,
  FirebaseScreenNames,
  siteNamePlaceholder,
} from '../../analytics';
import { toTitleCase } from '../../core/config';
import type { ArticleModel, ArticleSummary } from '../../framework';
import { translate } from '../../i18n';
import { route } from '../actions';
import { RouteNames } from '../routeNames';
import { from, view } from './view';

/** Takes a summary, or the whole article where a link has brought it. */
export const Article = (articleSummary: ArticleModel, extra?: { isGiftedArticle?: boolean }) =>
  route(RouteNames.Article, { articleSummary, isGiftedArticle: extra?.isGiftedArticle }, { key: articleSummary.id });

export const ArticleTabs = (params: { articles: readonly ArticleSummary[]; selected?: number }, type?: string) =>
  route(RouteNames.ArticleTabs, { ...params, type }, { shouldPush: true });

/**
 * `||` passes over empty strings as well as missing fields: `{ name: '', displayName: 'Sport',
 * breadcrumb: '/sport/' }` gives the name `Sport` and the stream `/sport/`.
 */
export const Category = (category: { name?: string; displayName?: string; url?: string; breadcrumb?: string }) =>
  route(RouteNames.ArticleList, {
    name: category.name || category.displayName,
    stream: category.url || category.breadcrumb,
  });

export const Keyword = ({ group, keyword }: { group: string; keyword: string }) => {
  const name = toTitleCase(keyword);
  const app = (__APP__.name ?? '').toLowerCase();
  // The keyword is encoded before it is joined, so a slash in it becomes `%2f` and adds no
  // segment. For the group `person` and the keyword `Jane Doe` the path ends in
  // `/person/jane%20doe/`. The screen still gets the keyword as written, beside its title-cased
  // name.
  const path = [app, translate('api~keyword_url_prefix'), group, encodeURIComponent(keyword).toLowerCase()];
  return route(
    RouteNames.KeywordList,
    {
      name,
      stream: { group, keyword, name: `/${path.join('/')}/` },
      ...view(AnalyticsScreens.TAG, FirebaseScreenNames.KEYWORD, { [AnalyticsParams.TAG]: keyword }),
    },
    { key: name },
  );
};

/**
 * `url` serves twice, as the page to show and as an analytics parameter. `deepLink` passes its ad
 * unit as `adZone` and turns `enableLoader` on.
 */
export const WebBrowser = (url: string, pageTitle?: string, adZone?: string, enableLoader?: boolean) =>
  route(RouteNames.WebBrowser, {
    pageTitle,
    url,
    adZone,
    enableLoader,
    ...view(AnalyticsScreens.WEB_BROWSER, FirebaseScreenNames.WEB_BROWSER, { [AnalyticsParams.URL]: url }),
  });

export const PhotoBrowser = (media: unknown, selected: unknown) =>
  route(RouteNames.PhotoBrowser, { media, selected, analyticsName: AnalyticsScreens.PHOTO_BROWSER });

/** A comment may link to another article, which has comments too. With an `articleId` they open on their own page. */
export const Comments = (source?: string, articleId?: string) =>
  route(RouteNames.Comments, view(AnalyticsScreens.COMMENTS, FirebaseScreenNames.COMMENTS, from(source)), {
    requiredClaims: ['zq_comments'],
    feature: AnalyticsFeatured.COMMENTS,
    ...(articleId ? { key: `${RouteNames.Comments} ${articleId}` } : {}),
  });

/**
 * Asks for `zq_subscribed`, where `Comments` asks for `zq_comments`, so holding one claim does not
 * open both.
 */
export const MyComments = (source?: string) =>
  route(RouteNames.MyComments, view(AnalyticsScreens.MY_COMMENTS, FirebaseScreenNames.MY_COMMENTS, from(source)), {
    requiredClaims: ['zq_subscribed'],
    feature: AnalyticsFeatured.COMMENTS,
    postAuthTarget: 'self',
  });

/**
 * The defaults keep the three article parameters present as empty strings when the caller has no
 * article, as with the link to `/subscription/account/gifting`. `from(source)` comes last, so its
 * fields would win over equal names.
 */
const sharedFrom = (source?: string, articleId = '', permatitle = '', breadcrumb = '') => ({
  [AnalyticsParams.ARTICLE_ID]: articleId,
  [AnalyticsParams.PERMATITLE]: permatitle,
  [AnalyticsParams.BREADCRUMB]: breadcrumb,
  ...from(source),
});

export const SharedArticles = (source?: string, articleId?: string, permatitle?: string, breadcrumb?: string) =>
  route(
    RouteNames.SharedArticles,
    view(
      AnalyticsScreens.SHARED_ARTICLE,
      FirebaseScreenNames.SHARED_ARTICLES,
      sharedFrom(source, articleId, permatitle, breadcrumb),
    ),
    { requiredClaims: ['zq_articles'], feature: AnalyticsFeatured.SHARED_ARTICLES },
  );

/** Opens the sign-in dialog either way: through the missing claim, or as the route itself. */
export const GiftArticle = (source?: string, articleId?: string, permatitle = '', breadcrumb?: string) =>
  route(
    RouteNames.AuthDialog,
    view(
      AnalyticsScreens.GIFT_ARTICLES,
      `${permatitle} | ${siteNamePlaceholder}`,
      sharedFrom(source, articleId, permatitle, breadcrumb),
    ),
    { requiredClaims: ['zq_articles'] },
  );

export const ListenToArticles = (source?: string) =>
  route(
    RouteNames.ListenToArticles,
    view(AnalyticsScreens.LISTEN_TO_ARTICLES, FirebaseScreenNames.LISTEN_TO_ARTICLES, from(source)),
    { requiredClaims: ['zq_article_audio'], feature: AnalyticsFeatured.LISTEN_TO_ARTICLES },
  );

/**
 * Registration alone does not open this: a reader who holds only `zq_registered` gets the sign-in
 * dialog in the mode `SIGN_UP_FEATURE`, as the pipeline tests show.
 */
export const Newsletter = () =>
  route(RouteNames.Newsletters, view(AnalyticsScreens.NEWSLETTER_VIEW, FirebaseScreenNames.MY_NEWSLETTERS), {
    requiredClaims: ['zq_newsletters_free'],
    feature: AnalyticsFeatured.NEWSLETTERS,
  });

/**
 * A missing `status` is reported as an error, just like `false`, but the screen receives it as it
 * came.
 */
export const NewsletterArticleWidgetEmbedResultScreenModal = (newsletterId: unknown, status?: boolean) =>
  route(RouteNames.NewsletterArticleWidgetEmbedResult, {
    status,
    analyticsName: status ? AnalyticsScreens.NEWSLETTER_SUBSCRIBE_SUCCESS : AnalyticsScreens.NEWSLETTER_SUBSCRIBE_ERROR,
    analyticsParams: { [AnalyticsParams.NEWSLETTER_ID]: newsletterId },
  });

export const Alerts = () => route(RouteNames.Alerts, view(AnalyticsScreens.ALERTS, FirebaseScreenNames.MY_ALERTS));

/**
 * The screen learns only the site's id; the address serves as the breadcrumb in analytics.
 */
export const SiteDeepNavigation = (site: { id: string; url: string }) =>
  route(RouteNames.SiteDeepNavigationDialog, {
    selectedSiteId: site.id,
    ...view(AnalyticsScreens.SITE_DEEP_NAV_MODAL, FirebaseScreenNames.SITE_DEEP_NAVIGATION, {
      [AnalyticsParams.BREADCRUMB]: site.url,
    }),
  });

export const ShowPicker = (pickerName: string | number) =>
  route(RouteNames.ShowPicker, { pickerName, analyticsName: AnalyticsScreens.PICKER_VIEW });

export const Debug = () => route(RouteNames.Debug, view(AnalyticsScreens.DEBUG, FirebaseScreenNames.DEBUG));
/**
 * Both debug screens report the same analytics names, so only the route tells them apart.
 */
export const DebugV2 = () => route(RouteNames.DebugV2, view(AnalyticsScreens.DEBUG, FirebaseScreenNames.DEBUG));
