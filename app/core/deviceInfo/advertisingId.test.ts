/*
 * Checks, in an app started as a whole, what a return to the foreground sets off: a look-up of the
 * advertising id and, depending on platform and permission, the question about tracking. Each test
 * puts its own answers in place of the device's, starts the app, dispatches the return and then
 * reads the state and the actions seen so far.
 */
import { device } from '../../../platform/device';
import { type TrackingAnswer, tracking } from '../../../platform/tracking';
import { startApp, wait } from '../../../start/testing';
import { updateAppState } from '../appState/slice';
import { defaultAdId, selectAdvertisingId } from './slice';

const SEGMENTS = 'lotame/SET_AUDIENCE_SEGMENTS';
const PROMPT = 'profile/SET_HAS_SEEN_ATT_MODAL';

const start = async () => {
  const { store, seen } = await startApp();
  const comeToFront = () => store.dispatch(updateAppState({ previous: 'inactive', current: 'active' }));
  const timesOf = (type: string) => seen.filter((action) => action.type === type).length;
  return { comeToFront, timesOf, advertisingId: () => selectAdvertisingId(store.getState()) };
};

// The failed look-up in the first test makes `getAdvertisingInfo` warn.
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

test('the id asked for last is the one that counts; without one the audience segments are emptied', async () => {
  // The first look-up takes 300 ms and the second 100, so the older answer would arrive last. 'id
  // 1' remains only because `switchMap` drops the first look-up when the second begins.
  const answers = [300, 100].map((time, index) => () => {
    const info = { id: `id ${index}`, isAdTrackingLimited: false };
    return new Promise<typeof info>((resolve) => setTimeout(() => resolve(info), time));
  });
  // Each call takes the next answer from the list. The third finds it empty and fails.
  const ask = jest.fn(async () => answers.shift()?.() ?? fail());
  // The framework also asks, for a slice of its own. Its calls are the ones with an argument.
  const forTheFramework = { id: 'not this one', isAdTrackingLimited: false };
  jest
    .spyOn(tracking, 'advertisingInfo')
    .mockImplementation(async (asksHuawei) => (asksHuawei === undefined ? ask() : forTheFramework));
  const fail = () => Promise.reject(new Error('no id'));
  const { comeToFront, advertisingId, timesOf } = await start();
  comeToFront();
  comeToFront();
  // Longer than the slower answer, so a late 'id 0' would show.
  await wait(400);
  expect(ask).toHaveBeenCalledTimes(2);
  expect([advertisingId(), timesOf(SEGMENTS)]).toEqual(['id 1', 0]);

  // The failure turns into `defaultAdId`, and receiving that id empties the segments once.
  comeToFront();
  await wait(0);
  expect([advertisingId(), timesOf(SEGMENTS)]).toEqual([defaultAdId, 1]);
});

test.each<[typeof device.os, TrackingAnswer, number]>([
  ['ios', 'denied', 1],
  ['ios', 'granted', 0],
  ['android', 'denied', 0],
])('on %s with the answer "%s" the reader is asked %i times about tracking', async (os, answer, times) => {
  jest.replaceProperty(device, 'os', os);
  jest.spyOn(tracking, 'advertisingInfo').mockResolvedValue({ id: 'id', isAdTrackingLimited: false });
  jest.spyOn(tracking, 'permission').mockResolvedValue(answer);
  const ask = jest.spyOn(tracking, 'askPermission').mockResolvedValue(answer);
  const { comeToFront, timesOf } = await start();
  comeToFront();
  // The two waits enclose the moment of the question: not yet after 1,990 ms, but settled by
  // 2,010.
  await wait(1_990);
  expect(ask).not.toHaveBeenCalled();
  await wait(20);
  expect([ask.mock.calls.length, timesOf(PROMPT)]).toEqual([times, times]);
});
