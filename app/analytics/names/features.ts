/** The feature that led to a prompt to sign in or subscribe. */
export const AnalyticsFeatured = {
  BOOKMARKS: 'BOOKMARKS',
  COMMENTS: 'COMMENTS',
  EPUBS: 'EPUBS',
  GAMES: 'GAMES',
  LISTEN_TO_ARTICLES: 'LISTEN_TO_ARTICLES',
  NEWSLETTERS: 'NEWSLETTERS',
  SHARED_ARTICLES: 'SHARED_ARTICLES',
  TRAFFIC: 'TRAFFIC',
  WEATHER: 'WEATHER',
} as const;
