import { Dimensions } from 'react-native';
import { device } from '../../../platform/device';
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
