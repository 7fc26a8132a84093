/*
 * Gives auth tests a running store and replaces axios's default adapter, so that calls through it
 * are recorded and answered from a table instead of going out. Importing it is enough to install
 * the adapter. Starting a store empties both the table and the record, so a test has to set its
 * answers after that call.
 */
import '../../../product';
import axios, { type AxiosRequestConfig } from 'axios';
import { builtInConfig } from '../../../start/targetConfig';
import { ConfigActions } from '../../core/config';
import { ConfigReduxModule } from '../../core/config/module';
import { DO_NOT_USE_insertDeviceInfoAsync, reducer as deviceInfo } from '../../core/deviceInfo/slice';
import { NetworkReduxModule } from '../../core/network/module';
import { connectionChanged } from '../../core/network/slice';
import { part, storeOf } from '../../core/store/testing';
import type { ReduxModule } from '../../core/types';
import { LegacyAuthModule } from '../module';

type Answer = { status?: number; data?: unknown } | 'no connection';

/** What the profile service answers, by method and path; `{ data: { result: true } }` where a test says nothing. */
export const services: Record<string, Answer | (() => Promise<Answer>)> = {};
export const requests: { call: string; token?: string }[] = [];

axios.defaults.adapter = async (config) => {
  const call = `${config.method?.toUpperCase()} ${config.url}`;
  requests.push({ call, token: config.headers.qduat as string | undefined });
  // A function in the table is awaited, so a test can hold an answer back with a promise that it
  // settles later.
  const wished = services[call] ?? {};
  const answer = typeof wished === 'function' ? await wished() : wished;
  if (answer === 'no connection') throw new axios.AxiosError('Network Error', 'ERR_NETWORK', config);
  const { status = 200, data = { result: true } } = answer;
  const response = { status, data, statusText: '', headers: {}, config: config as AxiosRequestConfig as never };
  // Axios leaves the judging of the status to its adapter, so this one has to throw by itself. A
  // 404 rejects with a response attached, "no connection" rejects without one.
  if (status >= 400)
    throw new axios.AxiosError(`Request failed with status code ${status}`, '', config, null, response);
  return response;
};

/** The real auth slice and effects among the slices they read, and a list of all that was dispatched. */
export const startStore = (epics: ReduxModule['epics'] = {}, features: ReduxModule[] = []) => {
  // Emptied in place, because the tests hold these same exported objects.
  for (const call of Object.keys(services)) delete services[call];
  requests.length = 0;
  const { store, seen } = storeOf(
    part({ reducers: { 'device-info': deviceInfo } }),
    LegacyAuthModule,
    part({ epics }),
    ...features,
    part({ reducers: ConfigReduxModule.reducers }),
    NetworkReduxModule,
  );
  store.dispatch(ConfigActions.configFetchedFulfilled(builtInConfig));
  store.dispatch(connectionChanged(true));
  store.dispatch(DO_NOT_USE_insertDeviceInfoAsync({ manufacturer: '', uniqueID: 'this-phone', lowMemDevice: false }));
  // `splice(0)` also empties the list, so each call returns what came after the previous one.
  // `typesSince` draws on the same list: whichever is called first leaves nothing for the other.
  const since = () => seen.splice(0);
  return { store, since, typesSince: () => since().map(({ type }) => type) };
};
