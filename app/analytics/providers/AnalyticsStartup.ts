import { crashReporter } from '../../../platform/crashReporter';
import { dispatch, redactError } from '../../core';
import { Analytics } from '../dispatcher/Analytics';
import { AnalyticsPipelineActions } from '../pipeline/actions';
import { AbcReportingProvider } from './AbcReportingProvider';
import { AppsFlyerProvider } from './AppsFlyerProvider';
import { FirebaseAnalyticsProvider } from './FirebaseAnalyticsProvider';
import { LotameProvider } from './LotameProvider';
import { RealtimeEventProvider } from './RealtimeEventProvider';

/** In the order in which they get each record. */
const providers = [
  AbcReportingProvider,
  AppsFlyerProvider,
  FirebaseAnalyticsProvider,
  RealtimeEventProvider,
  LotameProvider,
];

/** Makes the providers. One that can't start is left out; the records that wait go to the others. */
export const initializeTrackers = () => {
  for (const Kind of providers) {
    try {
      const provider = new Kind();
      provider.init();
      Analytics.addProvider(provider);
    } catch (error) {
      console.warn('An analytics provider could not start', redactError(error));
      void crashReporter.recordError(error);
    }
  }
  Analytics.hasInitializedTrackers = true;
  dispatch(AnalyticsPipelineActions.analyticsReady());
};
