import AsyncStorage from '@react-native-async-storage/async-storage';
import { ApiConfigMap } from '../framework';
import { registerWithEmail, signInWithEmail, signOut } from './actions';
import * as identity from './testing/identity';
import { requests, services, startStore } from './testing/startStore';

jest.mock('./identity/authProvider', () => ({
  NativeFirebaseAuthProvider: jest.requireActual('./testing/identity').provider,
}));

const mockCookies: Record<string, string> = {};
jest.mock('../../platform/cookies', () => ({
  cookies: {
    set: async (site: string, { name, value }: { name: string; value: string }) => {
      mockCookies[`${name} ${site}`] = value;
    },
    remove: async () => true,
  },
}));

const ANNA = 'anna@readers.test';
const SESSION = 'GET /v1/session/this-phone';
const REGISTER = 'POST /v1/profile/register';
const wait = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
const headerNow = () => ApiConfigMap.profile.headers.qduat;

beforeEach(async () => {
  jest.useFakeTimers();
  for (const method of ['warn', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  identity.reset();
  identity.addAccount(ANNA);
  await AsyncStorage.clear();
});
afterEach(() => jest.useRealTimers());

const signedIn = async () => {
  const started = startStore();
  started.store.dispatch(signInWithEmail(ANNA, 'Secret-123'));
  await wait(2000);
  return started;
};

test('a sign-in stores the reader with a token in every request', async () => {
  const { store, typesSince } = await signedIn();
  expect(store.getState().auth.user?.email).toBe(ANNA);
  expect(headerNow()).toMatch(/^uid-anna/);
  expect(typesSince()).toEqual([]);
});
