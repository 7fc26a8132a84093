/*
 * Renders banner slots with a mocked native banner and checks how their height, requests and debug
 * text follow what that banner reports. The mock keeps the props it was last drawn with in a
 * shared array, and the helpers call the callbacks found there, so a report reaches the handlers
 * of the latest drawing. Heights are read from the style of the slot's view. The array, the height
 * cache and the platform are shared state, so they are set anew before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { device } from '../../../platform/device';
import type { BannerViewProps } from '../../../platform/mobileAds/types';
import { ANNA, startApp, type TestApp } from '../../../start/testing';
import { defaultAdId, receiveAdvertisingId } from '../../core/deviceInfo/slice';
import { ArticleStreamActions } from '../../streams';
import { AdContext } from './AdContext';
import { AdEntry } from './AdEntry';
import { ArticleAd } from './ArticleAd';
import { AdManager } from './adManager';
import { ComponentAd, StickyAd } from './pageAds';
import { AdContainer, StreamAd } from './StreamAd';
import { AdCache, HeightCache } from './slotHeights';
import type { AdEntryProps } from './types';

/** The banners that stand now, to let them report. */
const mockBanners: BannerViewProps[] = [];
// Jest lifts this call above the imports and lets its factory use outer variables only if their
// names begin with "mock". The array is read when a banner is drawn, by which time it exists.
jest.mock('../../../platform/mobileAds/BannerView', () => ({
  BannerView: (props: BannerViewProps) => {
    // Every drawing overwrites place 0, so the array holds one banner at most, and an empty array
    // means that none was drawn since it was last emptied.
    mockBanners[0] = props;
    return null;
  },
}));

let app: TestApp;
beforeEach(async () => {
  mockBanners.length = 0;
  HeightCache.clear();
  // On iOS a collapsed slot opens only after a delay, so Android is the ground on which heights
  // can be read right after a report.
  device.os = 'android';
  app = await startApp();
  // Without an advertising id no banner is drawn, and the helpers would have no callbacks to call.
  app.dispatch(receiveAdvertisingId({ id: 'ad-id' }));
});

const under = (children: ReactNode) => <View testID="screen">{children}</View>;
/**
 * The first size gives the starting height: "300x250" makes 250, unless the slot starts collapsed.
 */
const slot = (props: AdEntryProps = {}) =>
  under(<AdEntry cacheKey="sid:3" contentUrl="page" sizes={['300x250', '300x600']} unit="/unit/" {...props} />);
const heightNow = () => StyleSheet.flatten(screen.getByTestId(/ad_page$/).props.style).height;

/**
 * Gives back a function, so that the table below can list reports without sending them yet. Where
 * no banner was drawn, the optional chaining lets the report go nowhere.
 */
const comes = (width: number, height: number) => () => mockBanners[0]?.onAdLoaded({ width, height });
const fails = () => mockBanners[0]?.onAdFailedToLoad({ message: 'no fill' });
const isPixel = () => mockBanners[0]?.onAppEvent({ name: 'adtype', data: 'tracking_pixel' });

// The columns are the name, the props, the height before, the reports in order and the height
// after. For the collapsed pixel, the 1x1 banner first sets the height to 1 and the pixel event
// then brings it back to 0.
test.each<[string, AdEntryProps, number, (() => void)[], number]>([
  ['takes the size that came', {}, 250, [comes(300, 600)], 600],
  ['ignores a size without height', {}, 250, [comes(300, 0)], 250],
  ['closes when nothing comes', {}, 250, [fails], 0],
  ['fixed keeps its room when nothing comes', { fixed: true }, 250, [fails], 250],
  ['opens when something comes after all', { fixed: true }, 250, [fails, comes(300, 600)], 600],
  ['collapsed opens for a banner', { startsCollapsed: true }, 0, [comes(320, 50)], 50],
  ['collapsed stays so for a pixel', { startsCollapsed: true }, 0, [comes(1, 1), isPixel], 0],
  ['fixed keeps its room for a pixel', { fixed: true }, 250, [isPixel], 250],
  ['without sizes asks for nothing', { sizes: [], startsCollapsed: true }, 0, [comes(300, 250)], 0],
])('a slot %s', (_, props, before, reports, after) => {
  app.render(slot(props));
  expect(heightNow()).toBe(before);
  // Each report has its own act, so that the slot is drawn again and the mock holds fresh handlers
  // before the next one.
  for (const report of reports) act(report);
  expect(heightNow()).toBe(after);
});

test('a slot that comes back into the list has the height that it had, until its page goes', () => {
  const page = (isNear: boolean) =>
    under(
      <AdCache namespace="page-a">
        {isNear && <AdEntry cacheKey="sid:3" contentUrl="page" sizes={['300x250']} />}
      </AdCache>,
    );
  // An entry of another page, to show that the unmount removes only the keys that begin with
  // "page-a".
  HeightCache.set('page-b.sid:3', 70);
  const { rerender, unmount } = app.render(page(true));
  act(comes(300, 600));
  // The slot goes while its AdCache stays. The 600 read after its return can therefore come only
  // from the cache, as the slot's own state is lost.
  rerender(page(false));
  rerender(page(true));
  expect(heightNow()).toBe(600);
  unmount();
  expect([...HeightCache.keys()]).toEqual(['page-b.sid:3']);
});

test('on iOS a collapsed slot opens a moment later, to the latest size, and not at all once it is gone', () => {
  device.os = 'ios';
  const { unmount } = app.render(slot({ startsCollapsed: true }));
  act(comes(320, 50));
  expect(heightNow()).toBe(0);
  // The second report doesn't restart the timer that the first one set, but replaces the height
  // that it will apply: after 300 ms the slot opens to 100, not 50.
  act(comes(320, 100));
  act(() => void jest.advanceTimersByTime(300));
  expect(heightNow()).toBe(100);
  unmount();
  // The first slot left its 100 in the cache, which would give the next one a starting height and
  // spoil the count below.
  HeightCache.clear();
  const left = app.render(slot({ startsCollapsed: true }));
  act(comes(320, 50));
  // The unmount clears the waiting timer. Had it still fired, it would have written 50 into the
  // cache.
  left.unmount();
  jest.advanceTimersByTime(300);
  expect(HeightCache.size).toBe(0);
});

test('a slot that moves to its height closes at once', () => {
  app.render(slot({ animate: true, startsCollapsed: true }));
  act(comes(320, 50));
  // An animated slot reaches its height over time, so the timers run before the 50 is read. The 0
  // after the pixel is expected without any such wait.
  act(() => void jest.advanceTimersByTime(300));
  expect(heightNow()).toBe(50);
  act(isPixel);
  expect(heightNow()).toBe(0);
});

test('a pixel in the one slot over all sections keeps no other section from asking, nor its own when it is opened again', () => {
  const section = (unit: string) => slot({ startsCollapsed: true, unit });
  const { rerender } = app.render(section('/home/'));
  // Empties the array, moves the same slot to a unit and tells which unit a banner was drawn for,
  // or undefined when none was.
  const asked = (unit: string) => {
    mockBanners.length = 0;
    rerender(section(unit));
    return mockBanners[0]?.unit;
  };
  act(isPixel);
  expect(asked('/home/')).toBeUndefined();
  expect(asked('/sport/')).toBe('/sport/');
  act(comes(320, 50));
  // The array is evaluated from left to right, so the height is read after the slot has moved
  // back. The move to the other unit had ended the pixel's mark, so this one may ask again.
  expect([asked('/home/'), heightNow()]).toEqual(['/home/', 50]);
  act(isPixel);
  expect([asked('/home/'), heightNow()]).toEqual([undefined, 0]);
});

test('nothing is drawn or asked for without an advertising id, with adverts off, or beside the page that is shown', async () => {
  // The app started before each test already has an advertising id, so this test needs another.
  app = await startApp();
  const { toJSON, rerender } = app.render(slot());
  expect(mockBanners).toEqual([]);
  // The default id is enough for a banner to be asked for, but the reader's own id goes along only
  // after the sign-in.
  app.dispatch(receiveAdvertisingId({ id: defaultAdId }));
  expect(mockBanners[0]?.requestOptions.publisherProvidedId).toBeUndefined();
  await app.signIn();
  expect(mockBanners[0]?.requestOptions.publisherProvidedId).toBe(`uid-${ANNA}`);

  rerender(under(<AdContext value={{ disabled: true }}>{slot()}</AdContext>));
  expect(JSON.stringify(toJSON())).not.toContain('ad_page');
  AdManager.enabled = false;
  rerender(slot());
  expect(JSON.stringify(toJSON())).not.toContain('ad_page');
  // The switch lives in the shared manager and outlasts the test, so it is set back for those that
  // follow.
  AdManager.enabled = true;
});

test('the debug panel tells the whole story of a slot', () => {
  app.render(
    slot({
      debugMode: true,
      fixed: true,
      keywords: [
        ['b', 'x'],
        ['A', true],
      ],
    }),
  );
  act(fails);
  act(fails);
  act(comes(300, 250));
  act(comes(300, 600));
  // The second failure in a row adds nothing, and neither does the 300x600 banner, because the
  // status already ends in "received".
  expect(screen.getByText('Status: loading|failed(no fill)|size(300x250)|received')).toBeTruthy();
  fireEvent(screen.getByText('/unit/'), 'longPress');
  expect(screen.getByText(/A=true b=x$/)).toBeTruthy();
});

test('a stream’s banner stands while that stream is looked at, without its row being drawn again', () => {
  const item = { type: 'Ad', key: 'mrec1', stream: '/sport/', sizes: ['300x250'] } as never;
  const show = (stream: string) =>
    app.dispatch(ArticleStreamActions.activateStream({ source: '', stream, type: '', siteId: '' }));
  // The row is rendered once, and only the active stream in the store changes after that. The
  // banner must appear without a call to rerender.
  show('/news/');
  const { toJSON } = app.render(under(<AdContainer item={item} streamIndex={3} />));
  expect(JSON.stringify(toJSON())).not.toContain('ad_');
  show('/sport/');
  expect(mockBanners[0]).toMatchObject({ sizes: ['300x250'] });
  expect(mockBanners[0]?.requestOptions.keywords).toEqual(expect.arrayContaining(['adname=mrec1', 'section=/sport/']));
  expect([...HeightCache.keys()]).toEqual([]);
});

test.each([
  ['an article', <ArticleAd key="a" />],
  ['a stream', <StreamAd key="b" name="sticky" stream={{ url: '/news/', adZone: '/news/', contentUrl: '' }} />],
  ['a page’s top', <StickyAd adUnit="/unit/" key="c" name="top" />],
  ['a page', <ComponentAd adUnit="/unit/" key="d" name="mrec" section="experts" />],
])('a banner of %s that fails draws nothing and leaves its page standing', async (_, banner) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // A string has no filter method, so `getKeywords` throws once a banner collects its keywords,
  // and the error boundary has something to catch.
  app = await startApp({ config: { ads: { enabled: true, appKeywords: 'x' } as never } });
  app.render(under(banner));
  expect(screen.getByTestId('screen')).toBeEmptyElement();
  expect(console.error).toHaveBeenCalledWith('Error boundary Catch: Banner');
});
