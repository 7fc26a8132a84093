import { AlertsScreen } from '../../app/analytics/notifications/alerts/AlertsScreen';
import { ListenToArticlesScreen } from '../../app/article/audio/ListenToArticlesScreen';
import { ArticleScreen } from '../../app/article/screens/ArticleScreen';
import { ArticleTabsScreen } from '../../app/article/screens/ArticleTabsScreen';
import { WebBrowserScreen } from '../../app/article/web/WebBrowser';
import { BookmarksTab } from '../../app/comments/bookmarks/BookmarksTab';
import { CommentsScreen } from '../../app/comments/CommentsScreen';
import { ShareSubscriberScreenContainer } from '../../app/comments/gifting/SharedArticlesScreen';
import { WeatherScreens } from '../../app/components/Weather/WeatherScreens';
import { DebugScreen } from '../../app/debug/DebugScreen';
import { DebugScreenV2 } from '../../app/debug/DebugScreenV2';
import { EPublicationsStack } from '../../app/epublications/EPublicationsStack';
import { ExpertView } from '../../app/experts/expert/ExpertView';
import { ExpertBrowseScreen } from '../../app/experts/listing/ExpertBrowseScreen';
import { ExpertQuestionScreen } from '../../app/experts/question/ExpertQuestionScreen';
import { GamesScreen } from '../../app/games/GamesScreen';
import { ResultsScreen } from '../../app/live/season/ResultsScreen';
import { ScheduleScreen } from '../../app/live/season/ScheduleScreen';
import { StandingsScreen } from '../../app/live/season/StandingsScreen';
import { AgriculturalMarketsScreen } from '../../app/markets/agricultural/AgriculturalMarketsScreen';
import { MarketsScreen } from '../../app/markets/MarketsScreen';
import type { Page } from '../../app/navigation';
import { RouteNames } from '../../app/navigation/routeNames';
import { NewslettersScreen } from '../../app/newsletters/screen/NewslettersScreen';
import { MyProfileDetailsScreen } from '../../app/profile/details/MyProfileDetailsScreen';
import { MyCommentsScreen } from '../../app/profile/username/MyCommentsScreen';
import { ArticleListScreen } from '../../app/streams/lists/ArticleListScreen';
import { KeywordListScreen } from '../../app/streams/lists/KeywordListScreen';
import { EditCreditCardScreen } from '../../app/subscription/credit-card/EditCreditCardScreen';
import { EditDebitOrderScreen } from '../../app/subscription/debit-order/EditDebitOrderScreen';
import { MyZentoraSubscriptionScreen } from '../../app/subscription/my-subscription/MyZentoraSubscriptionScreen';
import { IncidentScreen } from '../../app/traffic/incidents/IncidentScreen';
import { TrafficScreen } from '../../app/traffic/TrafficScreen';

/** Full screens with a header. One line per screen; its title stands in stacks/titles.ts. */
export const pages = [
  {
    name: RouteNames.Article,
    component: ArticleScreen,
    options: ArticleScreen.navigationOptions,
    opensOverDialogs: true,
  },
  { name: RouteNames.ArticleTabs, component: ArticleTabsScreen, options: ArticleTabsScreen.navigationOptions },
  {
    name: RouteNames.WebBrowser,
    component: WebBrowserScreen,
    options: WebBrowserScreen.navigationOptions,
    opensOverDialogs: true,
  },
  {
    name: RouteNames.ListenToArticles,
    component: ListenToArticlesScreen,
    options: ListenToArticlesScreen.navigationOptions,
  },
  { name: RouteNames.ArticleList, component: ArticleListScreen, options: ArticleListScreen.navigationOptions },
  { name: RouteNames.KeywordList, component: KeywordListScreen, options: KeywordListScreen.navigationOptions },
  { name: RouteNames.BookmarksScreen, component: BookmarksTab, options: BookmarksTab.navigationOptions },
  { name: RouteNames.Alerts, component: AlertsScreen, options: AlertsScreen.navigationOptions },
  {
    name: RouteNames.MyProfileDetails,
    component: MyProfileDetailsScreen,
    options: MyProfileDetailsScreen.navigationOptions,
  },
  { name: RouteNames.MyComments, component: MyCommentsScreen },
  { name: RouteNames.MyZentoraSubscription, component: MyZentoraSubscriptionScreen },
  { name: RouteNames.EditCreditCardDialog, component: EditCreditCardScreen },
  { name: RouteNames.EditDebitOrderDialog, component: EditDebitOrderScreen },
  { name: RouteNames.FormulaOneStandings, component: StandingsScreen, options: StandingsScreen.navigationOptions },
  { name: RouteNames.FormulaOneSchedule, component: ScheduleScreen, options: ScheduleScreen.navigationOptions },
  { name: RouteNames.FormulaOneResults, component: ResultsScreen, options: ResultsScreen.navigationOptions },
  { name: RouteNames.EPublicationsScreen, component: EPublicationsStack, options: { headerShown: false } },
  { name: RouteNames.Comments, component: CommentsScreen },
  {
    name: RouteNames.SharedArticles,
    component: ShareSubscriberScreenContainer,
    options: ShareSubscriberScreenContainer.navigationOptions,
  },
  { name: RouteNames.Weather, component: WeatherScreens, options: { headerShown: false } },
  { name: RouteNames.TrafficTab, component: TrafficScreen },
  { name: RouteNames.Incident, component: IncidentScreen, options: IncidentScreen.navigationOptions },
  { name: RouteNames.ExpertsBrowse, component: ExpertBrowseScreen, options: ExpertBrowseScreen.navigationOptions },
  { name: RouteNames.ExpertView, component: ExpertView, options: ExpertView.navigationOptions },
  { name: RouteNames.ExpertQuestion, component: ExpertQuestionScreen, options: ExpertQuestionScreen.navigationOptions },
  { name: RouteNames.Markets, component: MarketsScreen },
  {
    name: RouteNames.AgriculturalMarkets,
    component: AgriculturalMarketsScreen,
    options: AgriculturalMarketsScreen.navigationOptions,
  },
  { name: RouteNames.Newsletters, component: NewslettersScreen, options: NewslettersScreen.navigationOptions },
  { name: RouteNames.Games, component: GamesScreen, options: GamesScreen.navigationOptions },
  { name: RouteNames.Debug, component: DebugScreen },
  { name: RouteNames.DebugV2, component: DebugScreenV2 },
] satisfies Page[];
