/*
 * Describes the legacy analytics service to the dependency container: how to create it, how to
 * select it and an operator for effects. The selector is given the same creator as its fallback,
 * with a message.
 */
import { operatorOf, selectorsOf } from '../dependencies/select';
import { createLegacyOrvoAnalyticsService } from './service';

const legacyOrvoAnalyticsService = () => createLegacyOrvoAnalyticsService();
const analyticsService = selectorsOf('analytics')(
  'services',
  'analyticsService',
  legacyOrvoAnalyticsService,
  'Service fallback function invoked. There is no analytics service',
);

export const AnalyticsDependencyCreators = { Services: { legacyOrvoAnalyticsService } };
export const AnalyticsDependencySelectors = { analyticsService };
export const AnalyticsDependencyOperators = { withAnalyticsService: operatorOf(analyticsService) };
