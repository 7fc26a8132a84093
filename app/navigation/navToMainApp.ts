import { Analytics } from '../analytics';
import { dispatch, getState } from '../core';
import { getCurrentSite, PlatformConstants } from '../core/config';
import { isMainSite, selectSite, setIndex } from '../streams/site';
import { RouteNames } from './routeNames';
import { getNavigator } from './service';

/** From the home tab of a section site back to the site above it. Answers whether there was one. */
export const navToMainApp = (): boolean => {
  const site = getCurrentSite(getState());
  if (!site || isMainSite(site.id) || getNavigator()?.getCurrentRoute()?.name !== RouteNames.StreamsTab) return false;
  Analytics.logBackEvent();
  dispatch(setIndex(0));
  dispatch(selectSite(site.parent ?? PlatformConstants.instance.defaultSiteId.toLowerCase()));
  return true;
};
