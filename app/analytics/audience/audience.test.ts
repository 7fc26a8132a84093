/*
 * Starts the app on a faked network and checks when the audience service is asked and what its
 * answers do to the stored segments. The network handler notes each address and returns the shared
 * `answer`, which a test may replace before it triggers a fetch. Fetches are triggered by the
 * ready-for-display action or by a return from the background.
 */
import { device } from '../../../platform/device';
import { tracking } from '../../../platform/tracking';
import { network, startApp, wait } from '../../../start/testing';
import { READY_FOR_DISPLAY, updateAppState } from '../../core';
import { ConfigActions, type ConfigDocument } from '../../core/config';
import { defaultAdId, receiveAdvertisingId } from '../../core/deviceInfo/slice';
import { AdManager } from '../ads/adManager';
import { setAudienceSegmentsAction } from './actions';
import { logPageView } from './LotameClient';
import { selectAudienceSegments } from './slice';

const asked: string[] = [];
let answer: unknown;
beforeEach(() => {
  device.os = 'android';
  asked.length = 0;
  answer = { Profile: { Audiences: { Audience: [{ id: 'b' }, null, { id: 'a' }] } } };
  network.answer(/\/5\//, ({ call }) => {
    // The greedy pattern cuts everything up to the last "/5/", so the tests compare only the
    // parameters.
    asked.push(call.replace(/^.*\/5\//, ''));
    return { data: answer };
  });
});

/**
 * Stores the segment "old" first, so that a test can tell segments that were kept from those that
 * were emptied or replaced.
 */
const start = async (advertisingId?: string) => {
  jest.spyOn(tracking, 'advertisingInfo').mockResolvedValue({ id: advertisingId ?? '', isAdTrackingLimited: false });
  const { store } = await startApp();
  store.dispatch(setAudienceSegmentsAction({ Audience: [{ id: 'old' }] }));
  if (advertisingId) store.dispatch(receiveAdvertisingId({ id: advertisingId }));
  return store;
};

test('segments are fetched at the start and on the return to the app, and go into every request for a banner', async () => {
  const store = await start('id-1');
  store.dispatch({ type: READY_FOR_DISPLAY });
  await wait();
  expect(asked).toEqual(['c=14001/e=app/ua=sha-1/uid=id-1/act=session_start', 'c=14002/ua=sha-1/uid=id-1/pe=y']);
  expect(selectAudienceSegments(store.getState())).toEqual(['b', 'a']);
  expect(AdManager.getKeywords()).toContainEqual(['lotame', ['b', 'a']]);

  asked.length = 0;
  // Coming back from "inactive" fetches nothing and coming back from "background" does, so the two
  // actions together leave one address.
  store.dispatch(updateAppState({ previous: 'inactive', current: 'active' }));
  store.dispatch(updateAppState({ previous: 'background', current: 'active' }));
  await wait();
  expect(asked).toHaveLength(1);
});

test.each([
  ['never came', undefined, 'live'],
  ['stands for none', defaultAdId, 'live'],
  ['is there, in a beta', 'id-1', 'beta'],
])('nothing is asked when the advertising id %s', async (_, id, env) => {
  const store = await start(id);
  // Set only after the start, since the environment is looked at when a request is about to be
  // made.
  __APP__.env = env;
  store.dispatch({ type: READY_FOR_DISPLAY });
  await logPageView('news', id);
  await wait();
  // Put back before the expectations, so that a failing one can't leave the beta environment to
  // later tests.
  __APP__.env = 'live';
  expect(asked).toEqual([]);
  // The refused fetch still yields an empty record, which replaces "old".
  expect(selectAudienceSegments(store.getState())).toEqual([]);
});

test('a configuration without the service’s addresses asks for nothing and breaks nothing', async () => {
  const store = await start('id-1');
  // With an empty section the address check fails before any template is read, so there is neither
  // a request nor a reported error.
  store.dispatch(ConfigActions.configFetchedFulfilled({ lotame: {} } as ConfigDocument));
  const reported = jest.spyOn(console, 'error').mockImplementation(() => {});
  store.dispatch({ type: READY_FOR_DISPLAY });
  await wait();
  expect(asked).toEqual([]);
  expect(reported).not.toHaveBeenCalled();
});

// A missing list and a null one are both valid answers meaning no segments, unlike the broken
// answers below.
test.each([{}, { Audience: null }])('the audience record %j empties the segments', async (Audiences) => {
  const store = await start('id-1');
  answer = { Profile: { Audiences } };
  store.dispatch({ type: READY_FOR_DISPLAY });
  await wait();
  expect(selectAudienceSegments(store.getState())).toEqual([]);
});

// The first two answers throw when a property of undefined is read, the third at the check for a
// list. None of them reaches the store, so "old" stays.
test.each([{}, { Profile: {} }, { Profile: { Audiences: { Audience: 'news' } } }])(
  'the answer %j keeps the segments, and the next one counts',
  async (broken) => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    const store = await start('id-1');
    answer = broken;
    store.dispatch({ type: READY_FOR_DISPLAY });
    await wait();
    expect(selectAudienceSegments(store.getState())).toEqual(['old']);
    answer = { Profile: { Audiences: { Audience: [{ id: 'new' }] } } };
    // A second fetch shows that the earlier error didn't end the effect that listens for these
    // actions.
    store.dispatch(updateAppState({ previous: 'background', current: 'active' }));
    await wait();
    expect(selectAudienceSegments(store.getState())).toEqual(['new']);
    report.mockRestore();
  },
);
