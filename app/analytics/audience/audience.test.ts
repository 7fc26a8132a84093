import AsyncStorage from '@react-native-async-storage/async-storage';
import { device } from '../../../platform/device';
import { tracking } from '../../../platform/tracking';
import { READY_FOR_DISPLAY, updateAppState } from '../../core';
import { ConfigActions, type ConfigDocument } from '../../core/config';
import { answerWith } from '../../core/config/testStore';
import { defaultAdId, receiveAdvertisingId } from '../../core/deviceInfo/slice';
import { AdManager } from '../ads/adManager';
import { startStore } from '../testStore';
import { setAudienceSegmentsAction } from './actions';
import { logPageView } from './client';
import { selectAudienceSegments } from './slice';

const settle = () => new Promise((resolve) => setTimeout(resolve, 0));
const asked: string[] = [];
let answer: unknown;
beforeEach(async () => {
  await AsyncStorage.clear();
  device.os = 'android';
  asked.length = 0;
  answer = { Profile: { Audiences: { Audience: [{ id: 'b' }, { id: 'a' }] } } };
  answerWith(({ url = '' }) => {
    if (!url.includes('/5/')) return [];
    asked.push(url.replace(/^.*\/5\//, ''));
    if (answer instanceof Error) throw answer;
    return answer;
  });
});

const start = (advertisingId?: string) => {
  jest.spyOn(tracking, 'advertisingInfo').mockResolvedValue({ id: advertisingId ?? '', isAdTrackingLimited: false });
  const { store } = startStore();
  store.dispatch(setAudienceSegmentsAction({ Audience: [{ id: 'old' }] }));
  if (advertisingId) store.dispatch(receiveAdvertisingId({ id: advertisingId }));
  return store;
};

test('segments are fetched at the start and on the return to the app, and go into every request for a banner', async () => {
  const store = start('id-1');
  store.dispatch({ type: READY_FOR_DISPLAY });
  await settle();
  expect(asked).toEqual(['c=14001/e=app/ua=sha-1/uid=id-1/act=session_start', 'c=14002/ua=sha-1/uid=id-1/pe=y']);
  expect(selectAudienceSegments(store.getState())).toEqual(['b', 'a']);
  expect(AdManager.getKeywords()).toContainEqual(['lotame', ['b', 'a']]);

  asked.length = 0;
  store.dispatch(updateAppState({ previous: 'inactive', current: 'active' }));
  store.dispatch(updateAppState({ previous: 'background', current: 'active' }));
  await settle();
  expect(asked).toHaveLength(1);
});

test.each([
  ['never came', undefined, 'live'],
  ['stands for none', defaultAdId, 'live'],
  ['is there, in a beta', 'id-1', 'beta'],
])('nothing is asked when the advertising id %s', async (_, id, env) => {
  const store = start(id);
  __APP__.env = env;
  store.dispatch({ type: READY_FOR_DISPLAY });
  await logPageView('news', id);
  await settle();
  __APP__.env = 'live';
  expect(asked).toEqual([]);
  expect(selectAudienceSegments(store.getState())).toEqual([]);
});

test('a configuration without the service’s addresses asks for nothing and breaks nothing', async () => {
  const store = start('id-1');
  store.dispatch(ConfigActions.configFetchedFulfilled({ lotame: {} } as ConfigDocument));
  const reported = jest.spyOn(console, 'error').mockImplementation(() => {});
  store.dispatch({ type: READY_FOR_DISPLAY });
  await settle();
  expect(asked).toEqual([]);
  expect(reported).not.toHaveBeenCalled();
});

test.each([{}, { Profile: {} }, { Profile: { Audiences: { Audience: 'news' } } }])(
  'the answer %j keeps the segments, and the next one counts',
  async (broken) => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    const store = start('id-1');
    answer = broken;
    store.dispatch({ type: READY_FOR_DISPLAY });
    await settle();
    expect(selectAudienceSegments(store.getState())).toEqual(['old']);
    answer = { Profile: { Audiences: { Audience: [{ id: 'new' }] } } };
    store.dispatch(updateAppState({ previous: 'background', current: 'active' }));
    await settle();
    expect(selectAudienceSegments(store.getState())).toEqual(['new']);
    report.mockRestore();
  },
);
