import { AnalyticsEvents } from '../../analytics';

/** The event of a pressed Discover tile, by its feature's key. */
export const featureAnalyticsNamesMap = {
  traffic: AnalyticsEvents.TRAFFIC_LINK,
  weather: AnalyticsEvents.WEATHER_LINK,
  bookmarks: AnalyticsEvents.BOOKMARKS_LINK,
  newsletters: AnalyticsEvents.NEWSLETTER_LINK,
  markets: AnalyticsEvents.MARKETS_LINK,
  epublications: AnalyticsEvents.EPUBLICATIONS_LINK,
  comments: AnalyticsEvents.MY_COMMENTS_LINK,
  sharedArticles: AnalyticsEvents.ARTICLE_LOCKED_SHARE_SUMMARY_LINK,
  listenToArticles: AnalyticsEvents.LISTEN_TO_ARTICLES,
  formulaOneStandings: AnalyticsEvents.FORMULA_ONE_STANDINGS,
  formulaOneSchedule: AnalyticsEvents.FORMULA_ONE_SCHEDULE,
  formulaOneResults: AnalyticsEvents.FORMULA_ONE_RESULTS,
  zentoraElections: AnalyticsEvents.ELECTIONS_LINK,
  zentorapodcasts: AnalyticsEvents.PODCASTS_LINK,
  games: AnalyticsEvents.GAMES_LINK,
  matricResults: AnalyticsEvents.MATRIC_LINK,
};
