/** The event of a pressed Discover tile, by its feature's key. */
export const featureAnalyticsNamesMap = {
  traffic: 'traffic_link',
  weather: 'weather_link',
  bookmarks: 'bookmarks_link',
  newsletters: 'newsletters_link',
  markets: 'markets_link',
  epublications: 'epub_link',
  comments: 'my_comments_link',
  sharedArticles: 'article_locked_share_summary_link',
  listenToArticles: 'article_listen_link',
  formulaOneStandings: 'formula_one_standings_navigate',
  formulaOneSchedule: 'formula_one_schedule_navigate',
  formulaOneResults: 'formula_one_results_navigate',
  zentoraElections: 'elections_link',
  zentorapodcasts: 'podcasts_link',
  games: 'games_link',
  matricResults: 'matric_link',
};
