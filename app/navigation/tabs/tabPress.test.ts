/*
 * Presses tabs in a started app and compares the actions that follow, in order, with the expected
 * ones. Each case sets the gate, the site and the selected section before the press.
 */
import { type SeenAction, startApp } from '../../../start/testing';
import { FeatureGateActions } from '../../core/config';
import { ArticleStreamActions, selectSite, setIndex } from '../../streams';
import { RouteNames } from '../routeNames';
import { onTabPress } from './tabPress';

/**
 * Shaped like the library's route keys, since `onTabPress` recognises a tab by how its key begins.
 */
const key = (name: string) => `${name}-8fK2`;
const [home, search] = [RouteNames.StreamsTab, RouteNames.SearchTab];

/** What a press has set off beside the tab itself. */
const told = (actions: SeenAction[]) =>
  actions
    .filter(({ type }) => /REFRESH_REQUESTED|LOG_EVENT|NAVIGATE$/.test(type))
    .map(({ payload }) => payload.analyticsName ?? payload.route ?? payload.name);

// The columns after the title are the pressed tab, the focused tab, the gate, the site, the
// section's index and the outcome. The first two cases differ only in the index: 0 refreshes the
// stream, 2 navigates home.
test.each([
  ['at the top of home: refreshes', home, home, true, 'zentora', 0, ['home_link', '/news/']],
  ['further down the sections: leads to the top', home, home, true, 'zentora', 2, ['home_link', 'app/HOME']],
  ['from another tab: leads to the top', home, search, true, 'zentora', 0, ['home_link', 'app/HOME']],
  ['on a section site: leads home, whatever the gate', home, home, false, 'zentorasport', 0, ['home_link', 'app/HOME']],
  ['with the gate off: shows the tab', home, search, false, 'zentora', 0, ['home_link']],
  ['on another tab: shows it', search, home, true, 'zentora', 0, ['search_link']],
])('a press %s', async (_, pressed, focused, gate, site, index, expected) => {
  const { dispatch, since } = await startApp();
  dispatch(FeatureGateActions.setFeatureGateKey({ key: 'hasHomeButtonRefresh', value: gate }));
  dispatch(selectSite(site));
  dispatch(setIndex(index));
  // Without an active stream home never counts as being at its top, and the refresh case would
  // navigate instead.
  dispatch(ArticleStreamActions.streamActivated({ stream: '/news/' } as never));
  since();
  onTabPress(key(pressed), focused);
  expect(told(since())).toEqual(expected);
});
