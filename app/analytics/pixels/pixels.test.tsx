/*
 * Checks the addresses that are built and the requests that follow when the component is rendered
 * in a started app. The network is a fake whose calls can be counted, so a pixel that is built but
 * held back can be told from one that was never built.
 */
import { network, startApp, wait } from '../../../start/testing';
import { defaultAdId } from '../../core';
import { receiveAdvertisingId } from '../../core/deviceInfo/slice';
import { TRACKING_PIXEL_ACTION } from './actions';
import { getMultipleTrackingPixels, type PixelOptions } from './getTrackingPixel';
import { TrackingPixel } from './TrackingPixel';

/**
 * Has capitals on purpose of the comparison: the expected base is lowered, while the id AB-1 is
 * not.
 */
const URL = 'https://ads.test/activity;dc_iu=/1/DFPAudiencePixel';
const BASE = URL.toLowerCase();

afterEach(() => jest.restoreAllMocks());

test.each<[PixelOptions, string]>([
  [{ baseUrl: URL, adId: 'AB-1' }, `${BASE};ord=250000000;dc_lat=0;dc_rdid=AB-1`],
  [{ baseUrl: URL, adId: defaultAdId }, `${BASE};ord=250000000;dc_lat=1;dc_rdid=${defaultAdId}`],
  [{ baseUrl: URL }, `${BASE};ord=250000000;dc_lat=1;dc_rdid=`],
  [{ baseUrl: `${URL};`, adId: 'AB-1', includeAdId: false }, `${BASE};ord=250000000`],
])('the address of %j', async (options, url) => {
  // Fixes `ord` at a quarter of 1,000,000,000, the 250000000 in the rows above.
  jest.spyOn(Math, 'random').mockReturnValue(0.25);
  expect(await getMultipleTrackingPixels([options])).toEqual([{ type: TRACKING_PIXEL_ACTION, payload: { url } }]);
});

test('a pixel is sent once without our headers, and again with a late advertising id, also after a failure', async () => {
  const app = await startApp({ reader: 'subscriber' });
  // The first request fails, and the epic has to live on to send the second.
  network.answer(/activity/, 'no connection');
  const { rerender } = app.render(<TrackingPixel url={URL} />);
  await wait();
  // Differs in case alone, which the component treats as the same address, so no new request may
  // follow.
  rerender(<TrackingPixel url={URL.toUpperCase()} />);
  await wait();
  expect(network.calls(/activity/)).toHaveLength(1);

  // The properties are unchanged; the new id comes from the store and makes the pixel be built
  // again.
  app.dispatch(receiveAdvertisingId({ id: 'AB-1' }));
  await wait();
  expect(network.calls(/activity/)[1]).toMatch(/;dc_lat=0;dc_rdid=AB-1$/);
  expect(network.requests.find(({ call }) => call.includes('activity'))?.headers).not.toHaveProperty('qduat');
});

// The number is how many pixel actions are expected. In the first two rows an action is made and
// the epic drops it; for the 7 lowering the address throws, so there is none.
test.each([
  ['a beta build', 'beta', URL, 1],
  ['an empty address', 'live', '', 1],
  ['an address that is no text', 'live', 7, 0],
])('%s sends nothing', async (_, env, url, actions) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const app = await startApp();
  jest.replaceProperty(__APP__, 'env', env as never);
  // Compared with the calls afterwards, so requests made by the start don't matter.
  const before = network.calls();
  app.render(<TrackingPixel url={url as string} />);
  await wait();
  expect(app.payloadsOf(TRACKING_PIXEL_ACTION)).toHaveLength(actions);
  expect(network.calls()).toEqual(before);
});
