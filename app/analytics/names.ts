export const AnalyticsEvents = {
  ARTICLE_LINK: 'article_link',
  ARTICLE_SHARE: 'article_share',
  BOOKMARKS_ADD: 'bookmarks_add',
  BOOKMARKS_REMOVE: 'bookmarks_remove',
  CATEGORY_PAGE: 'category_page',
  CATEGORY_REFRESH: 'category_refresh',
  CATEGORY_SWIPE: 'category_swipe',
  FEATURED_LINK: 'featured_link',
  REPORT_ERROR: 'report_error',
  SEARCH_CANCEL: 'search_cancel',
} as const;

export const AnalyticsScreens = { CATEGORY: 'category_view' } as const;

export const AnalyticsParams = {
  ARTICLE_ID: 'articleId',
  ARTICLE_STATE: 'articleState',
  BREADCRUMB: 'breadcrumb',
  BREADCRUMB_SOURCE: 'sourceBreadcrumb',
  CONTAINER: 'container',
  IS_BREAKING_NEWS: 'isBreakingNews',
  IS_EXCLUSIVE: 'isExclusive',
  PAGE: 'page',
  PERMATITLE: 'permatitle',
  PERMATITLE_UTM: 'permatitle_utm',
  POSITION: 'position',
  SCREEN_NAME: 'screenName',
  SHARE_METHOD: 'shareMethod',
  SOURCE: 'source',
  URL: 'url',
} as const;

/** Stands in a screen name for the name of the site that is shown. */
export const siteNamePlaceholder = '{siteName}';
