/*
 * Hands each analytics record to the service from the dependency container, which checks its
 * names. The adapters listen to the same two actions and do the sending, so an effect that ends
 * here doesn't hold back a record.
 */
import { AnalyticsActionTypes } from '../adapters/actions';
import { tellingEffect } from '../base/effects';
import { storeModule } from '../base/storeModule';
import { DependencyOperators } from '../dependencies/container';
import { OrvoLogger } from '../logger';

const logger = OrvoLogger.get('analytics.epics');
const { EVENT, SCREENVIEW } = AnalyticsActionTypes.ReduxType;
const { withAnalyticsService } = DependencyOperators;

const AnalyticsEpics = {
  logEvent: tellingEffect(logger, EVENT, withAnalyticsService, (service, record) => service.logEvent(record)),
  logScreenview: tellingEffect(logger, SCREENVIEW, withAnalyticsService, (service, record) =>
    service.logScreenview(record),
  ),
};

export const AnalyticsReduxModule = storeModule({ epics: AnalyticsEpics });
