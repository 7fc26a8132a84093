/*
 * Holds which site is chosen and which page of home is shown, as two separate pieces of state with
 * the actions that change them. Both reducers return the old object when the value is already the
 * same, so a repeated choice causes no change for selectors. Choosing a site leaves the index
 * alone here; that takes a page change or setIndex.
 */
import { PlatformConstants } from '../../core/config';
import type { KnownAction, MadeBy, RootState } from '../../core/types';
import type { ContentTabsState, SiteState } from '../types';

export const ContentTabConstants = {
  STATE_KEY: 'contentTabs',
  PAGE_CHANGE: 'contentTabs/PageChange',
  SET_INDEX: 'contentTabs/SetIndex',
} as const;
export const SELECT_SITE = 'site/SELECT_SITE' as const;

export interface PageChange {
  toPage: number;
  fromPage: number;
  /** The reader changed the page, by a swipe or a label. */
  swipe: boolean;
}

export const pageChange = (payload: PageChange) => ({ type: ContentTabConstants.PAGE_CHANGE, payload });
export const setIndex = (index: number) => ({ type: ContentTabConstants.SET_INDEX, payload: { index } });
/**
 * siteReducer stores only `site`; `selectedStream` travels with the action for whoever else
 * listens.
 */
export const selectSite = (site: string, selectedStream?: string) => ({
  type: SELECT_SITE,
  payload: { site, selectedStream },
});

const selectIndex = (state: ContentTabsState, selectedIndex: number): ContentTabsState =>
  state.selectedIndex === selectedIndex ? state : { ...state, selectedIndex };

export const contentTabsReducer = (state: ContentTabsState = { selectedIndex: 0 }, { type, payload }: KnownAction) => {
  if (type === ContentTabConstants.PAGE_CHANGE) return selectIndex(state, payload.toPage);
  if (type === ContentTabConstants.SET_INDEX) return selectIndex(state, payload.index);
  return state;
};

const selectSiteReducer = (state: SiteState, selected: string): SiteState =>
  state.selected === selected ? state : { ...state, selected };

/**
 * A function, so that the platform's default is read when the reducer first needs it and not while
 * this module loads.
 */
const defaultSite = (): SiteState => ({ selected: PlatformConstants.instance.defaultSiteId.toLowerCase() });

/**
 * The name is kept as given: `ZENTORA` after `zentora` is a change.
 */
export const siteReducer = (state: SiteState = defaultSite(), { type, payload }: KnownAction): SiteState =>
  type === SELECT_SITE ? selectSiteReducer(state, payload.site) : state;

export const contentTabsState = (state: RootState) => state.contentTabs;
export const selectedIndex = (state: RootState) => state.contentTabs.selectedIndex;

declare module '../../core/types' {
  interface Actions {
    site: MadeBy<typeof pageChange | typeof setIndex | typeof selectSite>;
  }
}
