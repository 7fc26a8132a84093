/*
 * Draws an article in a started app with a faked network and counts the requests for
 * recommendations. One helper opens the article, one ends a scroll at a given distance from the
 * bottom and returns the count so far, and one reports a new widget height. The counts add up
 * within a test, so the order of its steps matters.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { device } from '../../../platform/device';
import { type Answer, network, startApp, wait } from '../../../start/testing';
import { defaultAdId } from '../../core';
import { outbrainV2 } from '../../core/config/product/partners';
import { receiveAdvertisingId } from '../../core/deviceInfo/slice';
import { ArticleScrollView } from '../page/ArticleScrollView';

const ASK = 'GET /recommendations';
const story = (title: string) => ({
  title,
  url: `https://a.test/${title}`,
  picture: 'https://a.test/p',
  source: 'News',
});

/**
 * Counts up across the tests, so no two of them open the same address.
 */
let articles = 0;
const openArticle = async (change = {}, answer?: Answer) => {
  // Each page holds one proper story and the number 7, which is no story. Three pages therefore
  // have to end in three recommendations, not six.
  network.answer(
    ASK,
    answer ?? (({ query }) => ({ data: { items: [story(`story-${query.page}`), 7], hasMore: true } })),
  );
  const app = await startApp({
    config: { outbrainV2: { ...outbrainV2, firstLoadPixels: 800, loadMorePixels: 400, ...change } },
  });
  // Without an advertising id the component draws nothing, whatever the scroll position.
  app.dispatch(receiveAdvertisingId({ id: defaultAdId }));
  const address = `https://a.test/article-${++articles}`;
  app.renderScreen(() => (
    <ArticleScrollView articleURL={address} siteId={1}>
      <Text>The article</Text>
    </ArticleScrollView>
  ));
  await wait();
};

/**
 * With 800 visible of 5000, an offset of 4200 is the very end. Resting at 801 gives an offset of
 * 3399 and a lower edge at 4199, one short of the 4200 where the first load begins.
 */
const restAt = async (fromEnd: number) => {
  fireEvent(screen.UNSAFE_getByType(ScrollView), 'momentumScrollEnd', {
    nativeEvent: {
      layoutMeasurement: { height: 800 },
      contentOffset: { y: 4200 - fromEnd },
      contentSize: { height: 5000 },
    },
  });
  await wait();
  return network.calls(ASK).length;
};
const growTo = (height: number) =>
  fireEvent(screen.getByTestId('recommendations'), 'layout', { nativeEvent: { layout: { height } } });

afterEach(() => jest.restoreAllMocks());

test('they load near the end, and once more for each growth', async () => {
  await openArticle();
  expect([await restAt(801), await restAt(0)]).toEqual([0, 1]);
  // So low a widget counts as empty, and reaching the end asks for nothing more.
  growTo(100);
  expect(await restAt(0)).toBe(1);
  growTo(600);
  // 401 is one pixel too far for a further load, 400 asks for it, and the rest at 0 adds nothing
  // because the height is still the same.
  expect([await restAt(401), await restAt(400), await restAt(0)]).toEqual([1, 2, 2]);
  growTo(1200);
  expect(await restAt(0)).toBe(3);
  expect(screen.getAllByTestId('recommendation')).toHaveLength(3);
});

test('on Android they wait until the screen has stood still for a second', async () => {
  jest.replaceProperty(device, 'os', 'android');
  await openArticle();
  expect(await restAt(0)).toBe(0);
  await wait(2000);
  expect(network.requests.find(({ call }) => call === ASK)?.query).toMatchObject({
    widgetId: 'MB_10',
    user: defaultAdId,
  });
});

// Each of these is enough alone: the article's own site 1 in the list, the platform switched off,
// or no key.
test.each([{ disabledSites: [1] }, { enabledByOS: { android: true, ios: false } }, { appKeyByOS: undefined }])(
  'there are none with %j',
  async (change) => {
    await openArticle(change);
    expect(await restAt(0)).toBe(0);
  },
);

test.each<Answer>(['no connection', { status: 500 }, { data: { items: 'many' } }])(
  '%j leaves the article standing',
  async (answer) => {
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    await openArticle({}, answer);
    // The first request gets no usable answer, and resting at the end again doesn't repeat it.
    expect([await restAt(0), await restAt(0)]).toEqual([1, 1]);
    expect(screen.getByText('The article')).toBeTruthy();
    expect(screen.queryByText('Recommended for you')).toBeNull();
  },
);
