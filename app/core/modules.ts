import {
  AdCorrelatorReduxModule,
  AnalyticsPipelineEpics,
  LotameReduxModule,
  updateAppsFlyerToken,
} from '../analytics/module';
import { ArticleActionReduxModule, ArticlesReduxModule, UserAgentReduxModule, WebReduxModule } from '../article/module';
import { LegacyAuthModule } from '../auth/module';
import { BookmarksReduxModule } from '../comments/bookmarks/module';
import { VideosReduxModule } from '../lib/zqvideo/module';
import { cleanupEpic, startupEpic } from '../navigation/links/incoming';
import { NavigationReduxModule } from '../navigation/module';
import { URLViewsReduxModule } from '../navigation/urlViewRegistrations';
import { ProfileReduxModule } from '../profile/module';
import { ArticleStreamReduxModule, ContentTabsReduxModule, SiteReduxModule } from '../streams/module';
import { AlternativeBrandingReduxModule } from '../ui/branding/module';
import { PinchZoomReduxModule } from '../ui/pictures/module';
import { ThemeReduxModule } from '../ui/theme/module';
import { AppStateReduxModule } from './appState/module';
import { ComponentInfoReduxModule, ConfigReduxModule, FeatureGateReduxModule } from './config/module';
import { DeviceInfoModule } from './deviceInfo/module';
import { ForceUpdateReduxModule } from './forceUpdate/module';
import { AppLoadingReduxModule } from './loading/module';
import { NetworkReduxModule } from './network/module';
import { ModuleList } from './store/moduleList';
import { AppTrackingTransparencyReduxModule } from './tracking/module';
import type { Effect } from './types';

/** Effects that see every action before those of the features. */
export const leadingEffects: Effect[] = [
  cleanupEpic,
  startupEpic,
  updateAppsFlyerToken,
  ...Object.values(AnalyticsPipelineEpics),
];

/** Every feature the store knows. The order is behaviour: effects see an action, and answer it, in this order. */
export const moduleList = new ModuleList([
  AlternativeBrandingReduxModule,
  ArticleStreamReduxModule,
  BookmarksReduxModule,
  DeviceInfoModule,
  AdCorrelatorReduxModule,
  AppStateReduxModule,
  LegacyAuthModule,
  ConfigReduxModule,
  ComponentInfoReduxModule,
  ForceUpdateReduxModule,
  ContentTabsReduxModule,
  URLViewsReduxModule,
  ArticlesReduxModule,
  AppTrackingTransparencyReduxModule,
  FeatureGateReduxModule,
  ThemeReduxModule,
  PinchZoomReduxModule,
  VideosReduxModule,
  UserAgentReduxModule,
  WebReduxModule,
  NetworkReduxModule,
  NavigationReduxModule,
  LotameReduxModule,
  SiteReduxModule,
  ProfileReduxModule,
  AppLoadingReduxModule,
  ArticleActionReduxModule,
]);
