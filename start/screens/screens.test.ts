/*
 * Compares the tab names of both screen sets, sorted, so a difference in order alone passes.
 */
import '../../product';
import type { Screens } from '../../app/navigation';
import { screens } from '.';
import { homeScreens } from './home';

test('the bar has the same tabs before the later piece as after it (tabsToCome in home.ts)', () => {
  const names = ({ tabs }: Screens) => tabs.map(({ name }) => name).sort();
  expect(names(homeScreens)).toEqual(names(screens));
});
