/*
 * Runs the identity port on the real Firebase libraries, with made-up network answers, through
 * restarts, races and failures. A start throws away the library's apps and loads the port afresh,
 * while the libraries and the storage stay, so a reader who is still there afterwards was read
 * back from storage. The tests share that storage and therefore sign out at their end wherever
 * somebody may still be signed in.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { entries } from '../../start/testing/keychain';

/** The real library, as a new process has it. */
const start = async () => {
  const { deleteApp, getApps } = require('@firebase/app');
  // The signed-in user hangs on its app in memory. Left there, it would pass for one remembered
  // across starts.
  await Promise.all(getApps().map(deleteApp));
  let port = {} as typeof import('.');
  const libraries = ['@firebase/app', '@firebase/auth', 'expo-secure-store'].map((name) => [name, require(name)]);
  // A fresh registry runs the port's module code again, yet hands it the library copies loaded
  // above. With copies of its own, the next start would find none of its apps to delete.
  jest.isolateModules(() => {
    for (const [name, loaded] of libraries) jest.doMock(name, () => loaded);
    jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
    port = jest.requireActual('.');
  });
  await port.identity.ready();
  return port.identity;
};

test('a reader outlives the process in protected storage alone, however long the token, until signing out', async () => {
  // The padding makes the claims alone about 4,060 characters long once encoded: 3,044 characters
  // of JSON, and four for every three.
  const claims = btoa(JSON.stringify({ sub: 'anna', iat: 1, exp: 3601, plans: 'x'.repeat(3000) }));
  const answer = { localId: 'anna', idToken: `e30.${claims}.`, refreshToken: 'hush', expiresIn: '3600' };
  // One answer serves both requests of a sign-in: the first reads the fields at the top, the
  // account lookup reads the list of users.
  globalThis.fetch = jest.fn().mockResolvedValue({ ok: true, json: async () => ({ ...answer, users: [answer] }) });

  await (await start()).signInWithEmailAndPassword('anna@readers.test', 'a password');
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
  // Joined, so that a secret split over several entries is still found.
  expect([...entries.values()].join('')).toContain('hush');

  const again = await start();
  expect(again.currentUser()?.uid).toBe('anna');
  await again.signOut();
  expect([...entries.keys()]).toEqual([]);
});

describe('a sign-in that is answered late', () => {
  const release: Record<string, () => void> = {};
  const asking = (port: Awaited<ReturnType<typeof start>>, ...names: string[]) =>
    names.map((name) => port.signInWithEmailAndPassword(name, 'a password'));
  // Until a request has reached fetch there is nothing in release, and letting it go would do
  // nothing and leave the test hanging.
  const later = (ms = 50) => new Promise((done) => setTimeout(done, ms));

  beforeEach(() => {
    globalThis.fetch = jest.fn().mockImplementation(async (_, request: RequestInit) => {
      const { email, idToken } = JSON.parse(String(request.body));
      // A lookup carries no email, only the token of the sign-in before it, so its reader is taken
      // from the sub claim. It isn't held back.
      const uid = email ?? JSON.parse(atob(idToken.split('.')[1])).sub;
      if (email) await new Promise<void>((done) => Object.assign(release, { [email]: done }));
      const answer = { localId: uid, idToken: `e30.${btoa(JSON.stringify({ sub: uid, iat: 1, exp: 3601 }))}.` };
      return { ok: true, json: async () => ({ ...answer, refreshToken: 'hush', expiresIn: '3600', users: [answer] }) };
    });
  });

  test('doesn’t take a later one’s place', async () => {
    const port = await start();
    const [anna, ben] = asking(port, 'anna', 'ben');
    await later();
    release.ben?.();
    expect((await ben)?.user.uid).toBe('ben');
    release.anna?.();
    await expect(anna).rejects.toMatchObject({ code: 'auth/user-cancelled' });
    expect(port.currentUser()?.uid).toBe('ben');
    await port.signOut();
  });

  test('brings nobody back who has left in another tab', async () => {
    const port = await start();
    const [anna, ben] = asking(port, 'anna', 'ben');
    await later();
    release.ben?.();
    await ben;
    const { getAuth, signOut } = require('@firebase/auth');
    // Signs out behind the port's back. The library is the same copy that the port was given, so
    // getAuth finds the port's own auth.
    await signOut(getAuth());
    release.anna?.();
    await expect(anna).rejects.toMatchObject({ code: 'auth/user-cancelled' });
    expect(port.currentUser()).toBeNull();
  });

  test('doesn’t come back after a sign-out, and one that was asked for since goes through', async () => {
    const port = await start();
    const [anna] = asking(port, 'anna');
    await later();
    await port.signOut();
    const [ben] = asking(port, 'ben');
    await later();
    release.anna?.();
    await expect(anna).rejects.toMatchObject({ code: 'auth/user-cancelled' });
    expect(port.currentUser()).toBeNull();
    release.ben?.();
    expect((await ben)?.user.uid).toBe('ben');
    expect(port.currentUser()?.uid).toBe('ben');
    await port.signOut();
  });

  test('takes nobody’s place who is let in at the same moment', async () => {
    const port = await start();
    const [anna] = asking(port, 'anna');
    await later();
    await port.signOut();
    const [ben] = asking(port, 'ben');
    await later();
    release.anna?.();
    release.ben?.();
    // Listens before the first await: anna may be refused while ben is still awaited, and a
    // rejection without a listener could fail the run.
    const refusal = expect(anna).rejects.toMatchObject({ code: 'auth/user-cancelled' });
    await ben;
    expect(port.currentUser()?.uid).toBe('ben');
    await refusal;
    expect(port.currentUser()?.uid).toBe('ben');
    await port.signOut();
  });
});

// A token that lasts 3600 seconds is still good at the next start, which then only looks the
// account up. One that lasts 0 has to be renewed first, so the token request is met.
describe.each([
  ['lookup', '3600'],
  ['token', '0'],
])('a start whose request "%s"', (operation, expiresIn) => {
  test.each([
    ['keeps', 503, 'The service is currently unavailable.'],
    ['keeps', 429, 'RESOURCE_EXHAUSTED'],
    ['keeps', 400, 'TOO_MANY_ATTEMPTS_TRY_LATER : Try again later.'],
    ['drops', 400, 'USER_DISABLED'],
    ['drops', 400, 'USER_NOT_FOUND'],
    ['drops', 400, 'TOKEN_EXPIRED'],
    ['drops', 400, 'INVALID_REFRESH_TOKEN'],
  ])('%s the reader when the answer is %i "%s"', async (outcome, status, message) => {
    const idToken = `e30.${btoa(JSON.stringify({ sub: 'anna', iat: 1, exp: 3601 }))}.`;
    const answer = { localId: 'anna', idToken, refreshToken: 'hush', expiresIn };
    const renewed = { access_token: idToken, refresh_token: 'hush', expires_in: expiresIn };
    let failing = '';
    globalThis.fetch = jest.fn().mockImplementation(async (address: string) => {
      if (failing && address.includes(failing))
        return new Response(JSON.stringify({ error: { code: status, message } }), { status });
      // A new Response each time, since a body can be read only once. It has the fields of the
      // sign-in, the lookup and the renewal side by side.
      return new Response(JSON.stringify({ ...renewed, ...answer, users: [answer] }));
    });
    await (await start()).signInWithEmailAndPassword('anna', 'a password');

    failing = operation;
    // The failing start isn't judged itself. The one after it, with good answers again, shows
    // whether the reader was still stored.
    await start();
    failing = '';
    const port = await start();
    expect(port.currentUser()?.uid).toBe(outcome === 'keeps' ? 'anna' : undefined);
    await port.signOut();
  });
});

test.each([
  [503, 'The service is currently unavailable.', 'auth/network-request-failed'],
  [400, 'TOO_MANY_ATTEMPTS_TRY_LATER', 'auth/too-many-requests'],
])('a form whose request is answered with %i "%s" hears of %s', async (status, message, code) => {
  globalThis.fetch = jest.fn().mockResolvedValue(new Response(JSON.stringify({ error: { message } }), { status }));
  await expect((await start()).signInWithEmailAndPassword('anna', 'a password')).rejects.toMatchObject({ code });
});

test('a lost connection is told in words, beside its code', async () => {
  globalThis.fetch = jest.fn().mockRejectedValue(new TypeError('Failed to fetch'));
  const port = await start();
  // The library leaves its own time limit running.
  jest.useFakeTimers();
  await expect(port.checkActionCode('a code')).rejects.toMatchObject({
    code: 'auth/network-request-failed',
    message: 'The server could not be reached. Please check your connection.',
  });
  jest.useRealTimers();
});
