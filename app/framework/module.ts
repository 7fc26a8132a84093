import { AdaptersReduxModule } from './adapters/module';
import { AnalyticsReduxModule } from './analytics/module';
import { AuthReduxModule } from './auth/module';
import { CapiReduxModule } from './capi/module';
import { DependencyReduxModule } from './dependencies/module';
import { DeviceInfoReduxModule } from './deviceInfo/module';
import { EngagementReduxModule } from './engagement/module';
import { SubscriptionReduxModule } from './subscriptions/module';

/** They end the module list, in this order. */
export const frameworkModules = [
  AdaptersReduxModule,
  AuthReduxModule,
  AnalyticsReduxModule,
  DependencyReduxModule,
  CapiReduxModule,
  SubscriptionReduxModule,
  EngagementReduxModule,
  DeviceInfoReduxModule,
];
