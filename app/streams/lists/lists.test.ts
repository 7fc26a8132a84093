import { Dimensions } from 'react-native';
import { device } from '../../../platform/device';
import { ArticleApi } from '../../framework';
import { RouteActions } from '../../navigation';
import { articles, startStore } from '../testStore';
import { StreamType } from '../types';
import { ArticleListScreen } from './ArticleListScreen';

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
  expect(titleFor({ stream: '/zentora/news/', name })).toBe(title);
});

test('the articles of a keyword are asked for with the tap, and once', async () => {
  const ask = jest.spyOn(ArticleApi, 'articlesByKeyword').mockResolvedValue(articles('1'));
  const { store } = startStore({ inFocusStream: { name: '', type: 'none' } });
  for (let taps = 0; taps < 2; taps += 1) {
    store.dispatch(RouteActions.Keyword({ group: 'Places', keyword: 'Saldervlei' }));
    await new Promise((resolve) => setTimeout(resolve));
  }
  expect(ask.mock.calls.map(([group, keyword]) => [group, keyword])).toEqual([['Places', 'Saldervlei']]);
});
