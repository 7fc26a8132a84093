/*
 * Starts stores on small made-up modules and checks what survives from one start to the next, and
 * how effects see actions and failures. The storage tests put a record in place or dispatch a
 * `/SET` action, let the write finish, start again with `restored`, and compare the state or the
 * raw record. Storage and keychain outlive a store, so two stores in one test act as two starts of
 * the app; `beforeEach` empties both. The effect tests don't wait for restoring and dispatch at
 * once.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Persistor } from 'redux-persist';
import { catchError, filter, map, throwError } from 'rxjs';
import * as keychain from '../../../start/testing/keychain';
import { everythingStored, storeLikeAndroid } from '../../../start/testing/storage';
import type { Action, AppStore, Effect, PersistRule, ReduxModule } from '../types';
import { unhandledError } from '../unhandledError';
import { createStore } from './createStore';
import { _ModuleManager } from './ModuleManager';
import { createModuleWithThirdLevelPersistence } from './thirdLevel';

type Anything = Record<string, unknown>;

// The store's own workings, on modules made up for it. start/keeping.test.ts has the app's.
const part = (given: Partial<ReduxModule>): ReduxModule => ({
  epics: {},
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
  ...given,
});

/**
 * The payload of `<name>/SET` replaces the whole slice, so a test decides exactly what is written.
 * The slice is stored unless `more` brings other `persistedStateKeys`.
 */
const slice = (name: string, initial: unknown, more: Partial<ReduxModule> = {}) =>
  part({
    reducers: { [name]: (state = initial, action: Action) => (action.type === `${name}/SET` ? action.payload : state) },
    persistedStateKeys: [name],
    ...more,
  });

const effectsOnly = (epics: Record<string, Effect>) => part({ epics });

/**
 * Resolves once the stored record has been laid over the state. The added slice `last` is there
 * for its `onRehydrate` and shows up in the state too, so tests match a part of the state or look
 * at one slice.
 */
const restored = (modules: ReduxModule[]) =>
  new Promise<{ state: Anything; store: AppStore; persistor: Persistor }>((resolve) => {
    const onRehydrate = (store: AppStore) =>
      // The persistor's callback comes before its own flag is set.
      setTimeout(() => resolve({ state: store.getState() as unknown as Anything, store, persistor }));
    const { persistor } = createStore(new _ModuleManager([...modules, { ...slice('last', 0), onRehydrate }]));
  });

/**
 * Writes a record in redux-persist's two layers: each slice is JSON text inside the outer JSON. A
 * `markets` of 'kept' is therefore stored with its own quotes, and `_persist` carries the version
 * that decides which migrations run.
 */
const storeRecord = (key: string, slices: Anything, version?: number) => {
  const entries = Object.entries(slices).map(([name, value]) => [name, JSON.stringify(value)]);
  const persist = JSON.stringify({ ...(version !== undefined && { version }), rehydrated: true });
  return AsyncStorage.setItem(`persist:${key}`, JSON.stringify({ ...Object.fromEntries(entries), _persist: persist }));
};

/**
 * Reads the raw root record past the store. A missing record and a missing slice both give
 * undefined.
 */
const storedSlice = async (name: string) => {
  const record = JSON.parse((await AsyncStorage.getItem('persist:root')) ?? '{}');
  return record[name] === undefined ? undefined : JSON.parse(record[name]);
};

/**
 * The persistor writes from timers a little after a dispatch. This waits in real time, so it can't
 * be awaited while fake timers are on.
 */
const untilWritten = () => new Promise((resolve) => setTimeout(resolve, 50));

beforeEach(async () => {
  // The last test's store may still be writing.
  await untilWritten();
  // Has to come after the wait: a late write would otherwise put the last test's record back into
  // the emptied storage.
  await AsyncStorage.clear();
  keychain.reset();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

describe('what was stored', () => {
  test('an earlier version is brought up to date, slice by slice', async () => {
    // Version 8 makes 9 and 10 run: 9 replaces `subs`, 10 moves the bookmarks under
    // `savedBookmarks`, and `markets` passes through. The two slices start from an empty object,
    // so `layOver` has no kind to compare their members with and takes them all.
    await storeRecord('root', { bookmarks: { 7: { title: 'Rain' } }, subs: { old: true }, markets: 'kept' }, 8);
    const { state } = await restored([slice('bookmarks', {}), slice('subs', {}), slice('markets', '')]);
    expect(state).toMatchObject({
      bookmarks: { savedBookmarks: { 7: { title: 'Rain' } } },
      subs: { bankInformation: {}, isEditingSubs: false },
      markets: 'kept',
    });
  });

  test.each([
    ['without bookmarks', { markets: 'kept' }],
    ['with bookmarks that can not be read', { bookmarks: null }],
  ])('a record %s leaves the slice as it starts', async (_, record) => {
    // At version 9 only the last migration runs. It drops the unreadable slice from the record,
    // and `restore` then keeps what the reducer started with.
    await storeRecord('root', record, 9);
    const { state } = await restored([slice('bookmarks', { savedBookmarks: {} })]);
    expect(state.bookmarks).toEqual({ savedBookmarks: {} });
  });

  // The first two rows break different layers. Text cut in the outer JSON loses the whole record,
  // while in the second row the outer JSON is whole and only `markets` fails to parse. Neither has
  // a version, so a record that can still be read goes through all migrations.
  test.each([
    ['a record cut in half', () => AsyncStorage.setItem('persist:root', '{"markets":"\\"ol'), { markets: 'start' }],
    [
      'a slice cut in half',
      () => AsyncStorage.setItem('persist:root', '{"markets":"{\\"a","bookmarks":"{}"}'),
      { markets: 'start' },
    ],
    ['a slice of another shape', () => storeRecord('root', { markets: { a: 1 } }, 10), { markets: 'start' }],
    ['a slice of nothing', () => storeRecord('root', { markets: null }, 10), { markets: 'start' }],
    ['a record from a later app', () => storeRecord('root', { markets: 'later' }, 11), { markets: 'later' }],
    ['nothing', async () => {}, { markets: 'start' }],
  ])('%s never stops the start', async (_, store, expected) => {
    await store();
    expect((await restored([slice('markets', 'start')])).state).toMatchObject(expected);
  });

  test('a record that takes too long does not hold up the start, and is there at the next one', async () => {
    await storeRecord('root', { markets: 'kept' }, 10);
    jest.useFakeTimers();
    // Made under fake timers, so its 20 seconds pass within the 35 that the test advances. The
    // reading gives up after 5, and the late answer must then change nothing.
    const late = new Promise<string>((resolve) => setTimeout(() => resolve('{}'), 20_000));
    jest.mocked(AsyncStorage.getItem).mockReturnValueOnce(late);
    const start = restored([slice('markets', 'start')]);
    await jest.advanceTimersByTimeAsync(5_010);
    const { state, store } = await start;
    store.dispatch({ type: 'markets/SET', payload: 'new' });
    await jest.advanceTimersByTimeAsync(30_000);
    jest.useRealTimers();
    expect(state.markets).toBe('start');
    // Reads the stored text after 'new' was dispatched: the record given up on takes no writes
    // during that run, so the next start still finds 'kept'.
    expect(await storedSlice('markets')).toBe('kept');
  });

  test('a slice with a record of its own keeps only the parts it may', async () => {
    const parts = () =>
      createModuleWithThirdLevelPersistence({
        ...slice('unused', 0),
        stateKey: 'auth',
        reducers: { ...slice('user', 'nobody').reducers, ...slice('signIn', 'idle').reducers },
        thirdLevelBlackListedPersistKeys: ['signIn'],
      });
    const { store } = await restored([parts()]);
    store.dispatch({ type: 'user/SET', payload: 'Anna' });
    store.dispatch({ type: 'signIn/SET', payload: 'secret' });
    await untilWritten();
    expect(await AsyncStorage.getItem('persist:auth')).not.toContain('secret');
    // `signIn` was changed too, but it isn't stored, so the second start gives it its initial
    // value while `user` comes back.
    expect((await restored([parts()])).state.auth).toMatchObject({ user: 'Anna', signIn: 'idle' });
  });
});

test('on Android a record of any length comes back, and gives its room back', async () => {
  storeLikeAndroid();
  const start = () => restored([slice('markets', '')]);
  // With rows of at most 500,000 characters the first text needs two rows, the second three (each
  // emoji counts as two characters) and the third two again, which blanks the third row. The short
  // one stands under the record's own name and blanks the other two. The leading x shifts every
  // emoji by one character, since a cut must not fall inside one.
  const texts = ['€'.repeat(900_000), `x${'🌧'.repeat(700_000)}`, '€'.repeat(600_000), 'short'];
  for (const text of texts) {
    const { store, persistor } = await start();
    store.dispatch({ type: 'markets/SET', payload: text });
    await persistor.flush();
    const again = await start();
    // Jest would print both.
    expect(again.state.markets === text).toBe(true);
    // This store writes too, and has to be done before the next round starts another on the same
    // record.
    await again.persistor.flush();
  }
  expect((await everythingStored()).length).toBeLessThan(1000);
});

test('a write that Android refuses leaves what was there, and is told', async () => {
  storeLikeAndroid();
  const { store, persistor } = await restored([slice('markets', 'start')]);
  // Each payload is flushed by itself, so 'kept' is stored before the second write is tried. That
  // one needs 15 rows, all set in one call, so its failure leaves the earlier text in place.
  for (const payload of ['kept', 'x'.repeat(7_000_000)]) {
    store.dispatch({ type: 'markets/SET', payload });
    await persistor.flush();
  }
  expect(console.warn).toHaveBeenCalledWith(
    'The record root could not be written',
    expect.objectContaining({ message: 'database or disk is full' }),
  );
  expect((await restored([slice('markets', 'start')])).state.markets).toBe('kept');
});

// A read is tried once and then repeated up to three times, 300 ms apart. Three failures still
// leave a fourth try that succeeds; after four the record counts as missing.
test.each([
  [3, 'kept'],
  [4, 'start'],
])('after %i reads that fail the record is "%s"', async (failures, expected) => {
  await storeRecord('root', { markets: 'kept' }, 10);
  for (let read = 0; read < failures; read++)
    jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('Database Error'));
  expect((await restored([slice('markets', 'start')])).state.markets).toBe(expected);
});

describe('a stored slice is laid over its initial state', () => {
  const initial = { list: [], record: { a: 1 }, text: 'start', open: null };

  // Only the first level is merged: a stored `record` of `{ b: 2 }` replaces the initial one, and
  // `a` is not filled in. Null may take the place of a text but not of a record, and a member that
  // the initial state doesn't know is kept.
  test.each<[string, Anything, Anything]>([
    ['missing members are filled', { text: 'kept' }, { text: 'kept' }],
    ['members of the wrong kind are dropped', { list: {}, record: null, text: [] }, {}],
    ['a member is taken whole', { record: { b: 2 }, text: null }, { record: { b: 2 }, text: null }],
    ['null and nothing take any kind', { open: [1], more: {} }, { open: [1], more: {} }],
  ])('%s', async (_, stored, changes) => {
    await storeRecord('root', { markets: stored }, 10);
    expect((await restored([slice('markets', initial)])).state.markets).toEqual({ ...initial, ...changes });
  });

  test('one that is no longer kept is neither restored nor written again', async () => {
    await storeRecord('root', { 'component-info': { old: true } }, 10);
    const { state } = await restored([slice('component-info', { fresh: true }, { persistedStateKeys: [] })]);
    // The first write after the start builds the record from the kept slices alone, which is how
    // the old one disappears from storage.
    await untilWritten();
    expect([state['component-info'], await storedSlice('component-info')]).toEqual([{ fresh: true }, undefined]);
  });
});

describe('members that the plain record must not hold', () => {
  const persistRules: Record<string, PersistRule> = {
    account: { leaveOut: ['user.token', 'draft'], protect: ['apiKey'] },
  };
  const start = () => restored([slice('account', { user: null, draft: '' }, { persistRules })]);
  const account = { user: { name: 'Anna', token: 'hush' }, draft: 'hush', apiKey: 'hush-key' };
  const plain = { user: { name: 'Anna' } };
  const set = async (store: AppStore, payload: Anything) => {
    store.dispatch({ type: 'account/SET', payload });
    await untilWritten();
  };

  test('are left out, or come back from protected storage until they are gone', async () => {
    const { store } = await start();
    await set(store, account);
    // The token is checked on the dispatched object as well: taking members out for storage must
    // work on a copy, or the running app would lose them.
    expect([await storedSlice('account'), account.user.token]).toEqual([plain, 'hush']);
    const again = await start();
    expect(again.state.account).toEqual({ ...plain, draft: '', apiKey: 'hush-key' });
    // Without an `apiKey` in the slice, the next write removes the protected entry.
    await set(again.store, { user: null });
    expect(keychain.entries.size).toBe(0);
  });

  test('leave an old record at the first start', async () => {
    await storeRecord('root', { account }, 10);
    // In the first round the key still comes from the plain record, and the write after it moves
    // it to protected storage. The second round shows that it is read back from there.
    for (const _ of ['first', 'second']) {
      expect((await start()).state.account).toEqual({ ...plain, draft: '', apiKey: 'hush-key' });
      await untilWritten();
      expect(await storedSlice('account')).toEqual({ ...plain });
    }
  });

  test('count as missing while protected storage refuses, and never fall back to the plain record', async () => {
    await set((await start()).store, account);
    // Comes after the first write, so the old key is stored but can't be read. The new key can't
    // be written either, and must still not show up in the plain record.
    keychain.refuseAfter(0);
    const { state, store } = await start();
    expect(state.account).toEqual({ ...plain, draft: '' });
    await set(store, { ...account, apiKey: 'hush-new' });
    expect(await storedSlice('account')).toEqual(plain);
  });
});

describe('effects', () => {
  const only = (...types: string[]) => filter(({ type }: Action) => types.includes(type));
  const answering =
    (on: string, answer: string): Effect =>
    (actions) =>
      actions.pipe(
        only(on),
        map(() => ({ type: answer })),
      );

  test('all see an action in the order of the list before any answer is dispatched', () => {
    const seen: string[] = [];
    const noting =
      (name: string): Effect =>
      (actions) =>
        actions.pipe(
          only('ask', 'answer'),
          map(({ type }) => {
            seen.push(`${name} ${type}`);
            // Only the first effect turns 'ask' into 'answer'. Everything else becomes 'done',
            // which neither listens to, so the chain ends.
            return { type: type === 'ask' && name === 'first' ? 'answer' : 'done' };
          }),
        );
    const { store } = createStore(new _ModuleManager([effectsOnly({ a: noting('first'), b: noting('second') })]));
    store.dispatch({ type: 'ask' });
    // If answers were dispatched at once, 'first answer' would stand before 'second ask'.
    expect(seen).toEqual(['first ask', 'second ask', 'first answer', 'second answer']);
  });

  test('one that fails starts again in its own place; one that fails at its start stays away', () => {
    const answers: string[] = [];
    const failing: Effect = (actions) =>
      actions.pipe(
        only('ask', 'break'),
        map(({ type }) => {
          if (type === 'break') throw new Error('broken');
          return { type: 'first' };
        }),
      );
    const hopeless = jest.fn(() => throwError(() => new Error('never starts')));
    const noting: Effect = (actions) =>
      actions.pipe(
        only('first', 'second'),
        map(({ type }) => {
          answers.push(type);
          return { type: 'noted' };
        }),
      );
    const effects = effectsOnly({ failing, hopeless, second: answering('ask', 'second'), noting });
    const { store } = createStore(new _ModuleManager([effects]));
    // The action that breaks the effect is not given to it again; the restarted effect answers
    // from the next one on.
    store.dispatch({ type: 'break' });
    store.dispatch({ type: 'ask' });
    // 'first' coming before 'second' shows that the restarted effect kept its place in the list
    // instead of moving to the end.
    expect(answers).toEqual(['first', 'second']);
    expect(hopeless).toHaveBeenCalledTimes(1);
  });

  test('the shared handler announces the error and goes on with the next action', () => {
    const types: string[] = [];
    const guarded: Effect = (actions) =>
      actions.pipe(
        only('ask'),
        map(({ payload }) => {
          if (!payload) throw new Error('no payload');
          return { type: 'answer' };
        }),
        catchError(unhandledError),
      );
    const noting: Effect = (actions) =>
      actions.pipe(
        only('answer', 'app/UNHANDLED_ERROR'),
        map(({ type }) => ({ type: `${types.push(type)}` })),
      );
    const { store } = createStore(new _ModuleManager([effectsOnly({ guarded, noting })]));
    store.dispatch({ type: 'ask' });
    store.dispatch({ type: 'ask', payload: 1 });
    expect(types).toEqual(['app/UNHANDLED_ERROR', 'answer']);
  });
});
