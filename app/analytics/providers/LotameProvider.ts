import { getState, selectAdvertisingId } from '../../core';
import { logPageView } from '../audience/LotameClient';
import type { AnalyticsData } from '../dispatcher/AnalyticsData';
import { AnalyticsParams } from '../names';
import { Provider } from './Provider';
import { unawaited } from './unawaited';

/** By then the screen that this tells of is drawn. */
const AFTER_DRAWING = 100;

/** Tells the audience service which sections a reader looks at. */
export class LotameProvider extends Provider {
  getName() {
    return 'Lotame';
  }

  logScreenView(record: AnalyticsData) {
    const breadcrumb = String(record.analyticsParams[AnalyticsParams.LOTAME_BREADCRUMB] ?? '');
    setTimeout(() => unawaited(logPageView(breadcrumb, selectAdvertisingId(getState()))), AFTER_DRAWING);
    return this.logEvent(record);
  }

  logEvent(record: AnalyticsData) {
    return this.tracked(record);
  }
}
