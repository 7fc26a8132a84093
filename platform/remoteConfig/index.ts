import AsyncStorage from '@react-native-async-storage/async-storage';
import axios from 'axios';
import { deployment } from '../../deployments';
import { hasNoConnection } from '../connectivity/noConnection';
import type { RemoteConfigPort, RemoteValue } from './types';

// Stands in for the remote-configuration SDK: same operations, and fetched and active values outlive the process.
const STORAGE_KEY = 'remote-config';
const TIMEOUT = 60_000;

type Values = Record<string, string>;
interface Kept {
  fetched: Values;
  fetchTime: number;
  active: Values;
  /** The values fetched last are in force. */
  isActivated: boolean;
}

const nothing: Kept = { fetched: {}, fetchTime: 0, active: {}, isActivated: true };

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The service knows texts, numbers and booleans, and hands all of them back as texts. */
const toValues = (answer: unknown): Values => {
  if (!isRecord(answer)) throw new Error('The remote configuration is not a record');
  return Object.fromEntries(
    Object.entries(answer).map(([key, value]) => {
      if (typeof value === 'object') throw new Error(`The remote value "${key}" is not a text, number or boolean`);
      return [key, String(value)];
    }),
  );
};

const restore = async (): Promise<Kept> => {
  try {
    const kept = { ...nothing, ...JSON.parse((await AsyncStorage.getItem(STORAGE_KEY)) ?? '{}') };
    return { ...kept, fetched: toValues(kept.fetched), active: toValues(kept.active) };
  } catch (error) {
    console.warn('The kept remote configuration could not be read', String(error));
    return nothing;
  }
};

/** One handle on the service. */
export const remoteConfig = (): RemoteConfigPort => {
  let minimumFetchInterval = 12 * 60 * 60 * 1000;
  let defaults: Values = {};
  let kept = nothing;
  let status: RemoteConfigPort['lastFetchStatus'] = 'no_fetch_yet';
  const restored = restore().then((found) => {
    kept = found;
  });

  const keep = async (change: Partial<Kept>) => {
    kept = { ...kept, ...change };
    await AsyncStorage.setItem(STORAGE_KEY, JSON.stringify(kept)).catch((error) =>
      console.warn('The remote configuration could not be kept', String(error)),
    );
  };

  const remoteValue = (text: string): RemoteValue => ({ asString: () => text });

  let asking: Promise<void> | undefined;
  const ask = async () => {
    try {
      if (hasNoConnection()) throw new Error('Network Error');
      const { data } = await axios.get(deployment.addresses.remoteConfig, {
        timeout: TIMEOUT,
        responseType: 'json',
        transitional: { silentJSONParsing: false },
      });
      await keep({ fetched: toValues(data), fetchTime: Date.now(), isActivated: false });
      status = 'success';
    } catch (error) {
      status = 'failure';
      throw error;
    }
  };

  const service: RemoteConfigPort = {
    setConfigSettings: async ({ minimumFetchIntervalMillis }) => {
      minimumFetchInterval = minimumFetchIntervalMillis;
    },
    setDefaults: async (values) => {
      defaults = toValues(values);
    },
    fetch: async (expirationSeconds) => {
      await restored;
      const age = Date.now() - kept.fetchTime;
      const oldest = expirationSeconds === undefined ? minimumFetchInterval : expirationSeconds * 1000;
      // A clock that was set back must not silence the server for good.
      if (kept.fetchTime && age >= 0 && age < oldest) return;
      // Requests that overlap share one answer.
      asking ??= ask().finally(() => {
        asking = undefined;
      });
      await asking;
    },
    activate: async () => {
      await restored;
      if (kept.isActivated) return false;
      await keep({ active: kept.fetched, isActivated: true });
      return true;
    },
    fetchAndActivate: async () => {
      await service.fetch();
      return service.activate();
    },
    getAll: () =>
      Object.fromEntries(
        Object.entries({ ...defaults, ...kept.active }).map(([key, text]) => [key, remoteValue(text)]),
      ),
    getValue: (key) => service.getAll()[key] ?? remoteValue(''),
    get fetchTimeMillis() {
      return kept.fetchTime;
    },
    get lastFetchStatus() {
      return status;
    },
  };
  return service;
};
