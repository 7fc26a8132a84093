/*
 * Starts the attribution SDK and passes each record on to it under the record's own name, once the
 * standard parameters are in. The outcome of the start goes to a logger of its own.
 */
import { deployment } from '../../../deployments';
import { attribution } from '../../../platform/attribution';
import { device } from '../../../platform/device';
import { createLogger } from '../../core';
import { PlatformConstants } from '../../core/config';
import type { AnalyticsData } from '../dispatcher/AnalyticsData';
import { Provider } from './Provider';
import { unawaited } from './unawaited';

export const appsFlyerLogger = createLogger('AppsFlyer');

/** Tells the attribution service what readers do who came by one of its links. */
export class AppsFlyerProvider extends Provider {
  init() {
    const options = { devKey: deployment.attribution.devKey, isDebug: false, onInstallConversionDataListener: false };
    // Merged into the options on iOS alone.
    const forApple = { appId: PlatformConstants.instance.appsFlyeriOSAppId, timeToWaitForATTUserAuthorization: 10 };
    // An error given to the callback is just logged. `initializeTrackers` leaves a provider out
    // when `init` throws, so this one stays.
    attribution.initSdk(
      device.os === 'ios' ? { ...options, ...forApple } : options,
      (answer) => appsFlyerLogger.log(answer),
      (error) => appsFlyerLogger.log(error),
    );
  }

  getName() {
    return 'AppsFlyer';
  }

  logEvent(record: AnalyticsData) {
    this.includeStandardParams(record);
    this.updateAnalyticsParams(record);
    // The record is returned as tracked without waiting for the SDK.
    unawaited(attribution.logEvent(record.analyticsName, record.analyticsParams));
    return this.tracked(record);
  }
}
