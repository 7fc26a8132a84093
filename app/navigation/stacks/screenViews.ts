import { v4 as uuid } from 'uuid';
import { Analytics, AnalyticsPipelineActions, createCategoryViewEvent } from '../../analytics';
import { dispatch, getState } from '../../core';
import { categoryByUrl } from '../../core/config';
import { getActiveStream } from '../../streams';
import { RouteNames } from '../routeNames';
import type { Container } from '../tree';
import type { RouteData } from '../types';
import type { ScreenOptions } from './screens';

interface TabOptions {
  tabBarLabel?: unknown;
}

/** Counting a view takes a slow phone more than a frame, so what the opened screen asks for goes first. */
const send = (name: string, analyticsName: string, analyticsParams: Record<string, unknown>) => {
  const view = AnalyticsPipelineActions.screenView({ name, analyticsName, analyticsParams, pageViewUUID: uuid() });
  setTimeout(() => dispatch(view));
};

/** The home tab has no view of its own: who comes back to it sees the stream shown there again. */
const logBackPageViewIfRequired = (routeName: string) => {
  if (!Analytics.isBackNavigation) return;
  const stream = routeName === RouteNames.StreamsTab && getActiveStream(getState());
  const category = stream && categoryByUrl(stream);
  if (!category) return;
  const { analyticsName, analyticsParams } = createCategoryViewEvent(category);
  send(analyticsName, analyticsName, analyticsParams);
};

/** Tells analytics which screen has come to the front. */
export const sendScreenView = (navigator: Container) => {
  const route = navigator.getCurrentRoute();
  const options = navigator.getCurrentOptions() as (ScreenOptions & TabOptions) | undefined;
  const params = (route?.params ?? {}) as RouteData;
  if (!route || !options || params.excludeFromTracking) return;
  const analyticsName = options.analyticsName || params.analyticsName;
  if (!analyticsName) return logBackPageViewIfRequired(route.name);
  const title = options.title || (typeof options.tabBarLabel === 'string' ? options.tabBarLabel : '');
  send(title, analyticsName, { ...(options.analyticsParams ?? params.analyticsParams) });
};
