/*
 * Checks how a list's heading is shortened, and that tapping a keyword loads its articles without
 * asking twice. The first part calls `navigationOptions` directly; the second runs the app's store
 * against a prepared network answer.
 */
import { Dimensions } from 'react-native';
import { device } from '../../../platform/device';
import { network, startApp, wait } from '../../../start/testing';
import { RouteActions } from '../../navigation';
import { articles } from '../testing';
import { StreamType } from '../types';
import { ArticleListScreen } from './ArticleListScreen';

// "Good Newsday" has exactly 12 characters and stays whole. "Investigations" has 14 and is cut
// after 12, but not on a wider screen or on iOS.
test.each([
  ['Good Newsday', 320, 'android', 'Good Newsday'],
  ['Investigations', 320, 'android', 'Investigatio...'],
  ['Investigations', 360, 'android', 'Investigations'],
  ['Investigations', 320, 'ios', 'Investigations'],
] as const)('"%s" on a page %i wide on %s is headed "%s"', (name, width, os, title) => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height: 600, scale: 1, fontScale: 1 });
  device.os = os;
  const titleFor = (params: object) => ArticleListScreen.navigationOptions({ route: { params } }).title;
  expect(titleFor({ stream: { name, type: StreamType.CATEGORY } })).toBe(title);
  // With a bare path the heading comes from `name`, not from the path.
  expect(titleFor({ stream: '/zentora/news/', name })).toBe(title);
});

test('the articles of a keyword are asked for with the tap, and once', async () => {
  network.answer('POST /v2/search', { data: { items: articles('1') } });
  const { store } = await startApp({ config: { inFocusStream: { name: '', type: 'none' } } });
  for (let taps = 0; taps < 2; taps += 1) {
    store.dispatch(RouteActions.Keyword({ group: 'Places', keyword: 'Saldervlei' }));
    await wait();
  }
  // The list must match in length too: the second tap finds the stream known and adds no request.
  expect(network.requests).toMatchObject([{ body: { keywordGroup: 'Places', keywords: ['Saldervlei'] } }]);
});
