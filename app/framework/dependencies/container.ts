// What the five domains bring, side by side.
import {
  AnalyticsDependencyCreators,
  AnalyticsDependencyOperators,
  AnalyticsDependencySelectors,
} from '../analytics/dependencies';
import { AuthDependencyCreators, AuthDependencyOperators, AuthDependencySelectors } from '../auth/dependencies';
import {
  DeviceInfoDependencyCreators,
  DeviceInfoDependencyOperators,
  DeviceInfoDependencySelectors,
} from '../deviceInfo/dependencies';
import {
  EngagementDependencyCreators,
  EngagementDependencyOperators,
  EngagementDependencySelectors,
} from '../engagement/dependencies';
import {
  SubscriptionDependencyCreators,
  SubscriptionDependencyOperators,
  SubscriptionDependencySelectors,
} from '../subscriptions/dependencies';
import type { DependencyTable } from './types';

export const DependencyCreators = {
  Workers: {
    ...AuthDependencyCreators.Workers,
    ...EngagementDependencyCreators.Workers,
    ...SubscriptionDependencyCreators.Workers,
    ...DeviceInfoDependencyCreators.Workers,
  },
  Services: {
    ...AnalyticsDependencyCreators.Services,
    ...AuthDependencyCreators.Services,
    ...EngagementDependencyCreators.Services,
    ...SubscriptionDependencyCreators.Services,
    ...DeviceInfoDependencyCreators.Services,
  },
};

export const DependencySelectors = {
  ...AnalyticsDependencySelectors,
  ...AuthDependencySelectors,
  ...SubscriptionDependencySelectors,
  ...EngagementDependencySelectors,
  ...DeviceInfoDependencySelectors,
};

export const DependencyOperators = {
  ...AnalyticsDependencyOperators,
  ...AuthDependencyOperators,
  ...DeviceInfoDependencyOperators,
  ...EngagementDependencyOperators,
  ...SubscriptionDependencyOperators,
};

const { Workers, Services } = DependencyCreators;

export const ProductionDependencies: DependencyTable = {
  workers: {
    authWorker: Workers.firebaseAuthWorker,
    productsWorker: Workers.capiProductsWorker,
    engagementWorker: Workers.orvoEngagementWorker,
    promotionsWorker: Workers.capiPromotionsWorker,
    deviceInfoWorker: Workers.deviceInfoWorker,
  },
  services: {
    authService: Services.orvoAuthService,
    analyticsService: Services.legacyOrvoAnalyticsService,
    productsService: Services.orvoProductsService,
    engagementService: Services.orvoEngagementService,
    promotionsService: Services.orvoPromotionsService,
    deviceInfoService: Services.deviceInfoService,
  },
};

/** The place for a worker or a service that only a development build shall have. */
export const DevelopmentDependencies: DependencyTable = { ...ProductionDependencies };
