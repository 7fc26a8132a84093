import { FeatureGateActions } from '../../core/config';
import type { Action } from '../../core/types';
import { ArticleStreamActions, selectSite, setIndex } from '../../streams';
import { RouteNames } from '../routeNames';
import { startStore } from '../testing/startStore';
import { onTabPress } from './tabPress';

const key = (name: string) => `${name}-8fK2`;
const [home, search] = [RouteNames.StreamsTab, RouteNames.SearchTab];

/** What a press has set off beside the tab itself. */
const told = (actions: Action[]) =>
  actions
    .filter(({ type }) => /REFRESH_REQUESTED|LOG_EVENT|NAVIGATE$/.test(type))
    .map(({ payload }) => payload.analyticsName ?? payload.route ?? payload.name);

test.each([
  ['at the top of home: refreshes', home, home, true, 'zentora', 0, ['home_link', '/news/']],
  ['further down the sections: leads to the top', home, home, true, 'zentora', 2, ['home_link', 'app/HOME']],
  ['from another tab: leads to the top', home, search, true, 'zentora', 0, ['home_link', 'app/HOME']],
  ['on a section site: leads home, whatever the gate', home, home, false, 'zentorasport', 0, ['home_link', 'app/HOME']],
  ['with the gate off: shows the tab', home, search, false, 'zentora', 0, ['home_link']],
  ['on another tab: shows it', search, home, true, 'zentora', 0, ['search_link']],
])('a press %s', (_, pressed, focused, gate, site, index, expected) => {
  const { dispatch, since } = startStore();
  dispatch(FeatureGateActions.setFeatureGateKey({ key: 'hasHomeButtonRefresh', value: gate }));
  dispatch(ArticleStreamActions.streamActivated({ stream: '/news/' } as never));
  dispatch(selectSite(site));
  dispatch(setIndex(index));
  since();
  onTabPress(key(pressed), focused);
  expect(told(since())).toEqual(expected);
});
