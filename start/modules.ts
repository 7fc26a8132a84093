import {
  AdCorrelatorReduxModule,
  AnalyticsPipelineEpics,
  AppsFlyerEpics,
  InfoModalReduxModule,
  LotameReduxModule,
  NotificationPermissionReduxModule,
  PushNotificationsReduxModule,
  ShowInfoModalReduxModule,
  TrackingPixelReduxModule,
} from '../app/analytics/module';
import {
  ArticleActionReduxModule,
  ArticlesReduxModule,
  UserAgentReduxModule,
  WebReduxModule,
} from '../app/article/module';
import { UserModule } from '../app/auth/emailChange/module';
import { LegacyAuthModule } from '../app/auth/module';
import { BookmarksReduxModule } from '../app/comments/bookmarks/module';
import { GiftingReduxModule } from '../app/comments/gifting/module';
import { CommentsReduxModule } from '../app/comments/module';
import { WeatherModule } from '../app/components/Weather/module';
import { AppStateReduxModule } from '../app/core/appState/module';
import { ComponentInfoReduxModule, ConfigReduxModule, FeatureGateReduxModule } from '../app/core/config/module';
import { DeviceInfoModule } from '../app/core/deviceInfo/module';
import { ForceUpdateReduxModule } from '../app/core/forceUpdate/module';
import { AppLoadingReduxModule } from '../app/core/loading/module';
import { NetworkReduxModule } from '../app/core/network/module';
import { _ModuleManager } from '../app/core/store/ModuleManager';
import { AppTrackingTransparencyReduxModule } from '../app/core/tracking/module';
import type { Effect } from '../app/core/types';
import { EPublicationsModule } from '../app/epublications/module';
import { ExpertsReduxModule } from '../app/experts/module';
import { frameworkModules } from '../app/framework/module';
import { V2NavigationReduxModule } from '../app/framework/navigation/module';
import { VideosReduxModule } from '../app/lib/zqvideo/module';
import { FormulaOneReduxModule } from '../app/live/module';
import { MarketsReduxModule } from '../app/markets/module';
import { DeepLinkingEpics } from '../app/navigation/links/DeepLinking';
import { NavigationReduxModule } from '../app/navigation/module';
import { NewsletterReduxModule } from '../app/newsletters/module';
import { ProfileModule } from '../app/profile/module';
import {
  ArticleStreamReduxModule,
  ContentTabsReduxModule,
  SiteReduxModule,
  StreamTickerReduxModule,
} from '../app/streams/module';
import {
  BankInformationReduxModule,
  CreditCardReduxModule,
  DebitOrderReduxModule,
  ProductCatalogReduxModule,
  SubscriptionFlowReduxModule,
} from '../app/subscription/module';
import { TrafficModule } from '../app/traffic/module';
import { AlternativeBrandingReduxModule } from '../app/ui/branding/module';
import { PickerReduxModule } from '../app/ui/picker/module';
import { PinchZoomReduxModule } from '../app/ui/pictures/module';
import { ThemeReduxModule } from '../app/ui/theme/module';
import { ElectionsReduxModule } from '../app/widgets/elections/module';
import { MatricResultsReduxModule } from '../app/widgets/matricResults/module';
import { TimersReduxModule } from '../app/widgets/timers/module';
import { URLViewsReduxModule } from './screens/URLViewRegistrations';

/** Effects that see every action before those of the features. */
export const leadingEffects: Effect[] = [
  ...Object.values(DeepLinkingEpics),
  ...Object.values(AppsFlyerEpics),
  ...Object.values(AnalyticsPipelineEpics),
];

/** Every feature the store knows. The order is behaviour: effects see an action, and answer it, in this order. */
export const moduleList = new _ModuleManager([
  AlternativeBrandingReduxModule,
  ArticleStreamReduxModule,
  BookmarksReduxModule,
  DeviceInfoModule,
  AdCorrelatorReduxModule,
  AppStateReduxModule,
  LegacyAuthModule,
  NotificationPermissionReduxModule,
  CommentsReduxModule,
  ConfigReduxModule,
  CreditCardReduxModule,
  ProductCatalogReduxModule,
  SubscriptionFlowReduxModule,
  EPublicationsModule,
  ExpertsReduxModule,
  DebitOrderReduxModule,
  NewsletterReduxModule,
  GiftingReduxModule,
  ComponentInfoReduxModule,
  ForceUpdateReduxModule,
  FormulaOneReduxModule,
  ContentTabsReduxModule,
  UserModule,
  MatricResultsReduxModule,
  URLViewsReduxModule,
  ArticlesReduxModule,
  AppTrackingTransparencyReduxModule,
  BankInformationReduxModule,
  StreamTickerReduxModule,
  ElectionsReduxModule,
  FeatureGateReduxModule,
  ThemeReduxModule,
  TrackingPixelReduxModule,
  V2NavigationReduxModule,
  WeatherModule,
  PinchZoomReduxModule,
  VideosReduxModule,
  UserAgentReduxModule,
  MarketsReduxModule,
  WebReduxModule,
  TimersReduxModule,
  NetworkReduxModule,
  NavigationReduxModule,
  LotameReduxModule,
  SiteReduxModule,
  TrafficModule,
  ProfileModule,
  AppLoadingReduxModule,
  PushNotificationsReduxModule,
  ArticleActionReduxModule,
  PickerReduxModule,
  InfoModalReduxModule,
  ShowInfoModalReduxModule,
  ...frameworkModules,
]);
