import type { RootState } from '../../core';
import type { AnalyticsService } from '../analytics/service';
import type { AuthService } from '../auth/service';
import type { AuthWorker } from '../auth/worker/firebaseAuthWorker';
import type { DeviceInfoWorker } from '../deviceInfo/service';
import type { EngagementService, EngagementWorker } from '../engagement/service';
import type { ProductsWorker } from '../subscriptions/products';
import type { PromotionsWorker } from '../subscriptions/promotions';

export const DependencyTypes = { STATE_KEY: 'dependencies' } as const;

/** A worker talks to the outside. A service checks what it is given and hands it to its worker. */
export interface Dependencies {
  workers: {
    authWorker: AuthWorker;
    productsWorker: ProductsWorker;
    engagementWorker: EngagementWorker;
    promotionsWorker: PromotionsWorker;
    deviceInfoWorker: DeviceInfoWorker;
  };
  services: {
    authService: AuthService;
    analyticsService: AnalyticsService;
    productsService: ProductsWorker;
    engagementService: EngagementService;
    promotionsService: PromotionsWorker;
    deviceInfoService: DeviceInfoWorker;
  };
}

export type Creator<Built> = (state: RootState) => Built;
export type Creators<Kind extends keyof Dependencies> = {
  [Name in keyof Dependencies[Kind]]: Creator<Dependencies[Kind][Name]>;
};

export interface DependencyTable {
  workers: Creators<'workers'>;
  services: Creators<'services'>;
}

declare module '../../core/types' {
  interface RootState {
    dependencies: DependencyTable;
  }
}
