/*
 * Drives the weather feature through a started app: actions, presses and typed text go in, and the
 * checks read the store, the drawn texts, the snackbars and the requests that were sent.
 * `network.answer` sets a standing reply for a route, while `network.hold` gathers the requests to
 * it, so that a test can answer them late, out of order or not at all. Either must be set before
 * the step whose request it is meant for. Time matters as much as order: `wait` lets requests go
 * out, and its longer values let pauses and time limits run out.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import * as Location from 'expo-location';
import { network, startApp, type TestApp, wait } from '../../../start/testing';
import { signOut } from '../../auth';
import { connectionChanged, updateAppState } from '../../core';
import { appReadyForDisplay } from '../../core/loading/actions';
import type { Action } from '../../core/types';
import { ArticleStreamActions, StreamType } from '../../streams';
import { WeatherActions as Actions } from './actions';
import { WeatherDetailScreen } from './detail/WeatherDetailScreen';
import { SubscriptionAwareWeatherButton } from './header/WeatherButton';
import { WeatherScreen } from './locations/WeatherScreen';
import { WeatherAddLocationScreen } from './search/WeatherAddLocationScreen';
import { getWeatherData, getWeatherPrimaryLocation, weatherCards } from './selectors';

// Jest lifts this call above the imports, so the screens already get the fake module when they
// load. The two bare mocks give no position until a test sets them.
jest.mock('expo-location', () => ({
  Accuracy: {},
  requestForegroundPermissionsAsync: jest.fn(),
  // With no last known position, a fix can only come from `getCurrentPositionAsync`.
  getLastKnownPositionAsync: async () => null,
  getCurrentPositionAsync: jest.fn(),
}));

const LIST = 'GET /v1/weather';
const ADD = 'POST /v1/weather';
const REMOVE = 'DELETE /v1/weather/1';
const PIN = 'POST /v1/weather/setprimary/1';
const CURRENT = 'GET /v1/weather/current';
const FORECAST = 'GET /v1/weather/forecast';
const SEARCH = 'GET /v1/weather/search';
const FAILED = 'An error occurred, try again later';

/**
 * The halves in 21.5 here and 24.5 below make rounding visible: the texts looked for are 22 and
 * 25.
 */
const now = { weatherIconNumber: 1, isDayTime: true, temperature: 21.5, temperatureUnit: 'C', weatherText: 'Sunny' };
/**
 * The detail test looks for the weekday of this date. There is only this one day, so a view of the
 * next day has nothing to show.
 */
const monday = {
  date: '2027-01-04T07:00:00',
  maxTemp: 24.5,
  tempUnit: 'C',
  dayShortPhrase: 'Hot',
  nightShortPhrase: 'Cool',
};
/**
 * Takes ids of any type, so that a list can also carry numbers, a missing id or an awkward key
 * such as `__proto__`.
 */
const listed = (...ids: unknown[]) => ({ data: ids.map((id) => ({ locationId: id, locationName: `Town ${id}` })) });
const add = (app: TestApp, id: string) => app.dispatch(Actions.addWeatherLocation({ id, name: `Town ${id}` }));
const saved = (app: TestApp) => weatherCards(app.getState()).map(({ id }) => id);
/**
 * The two seconds let whatever the sign-out sets off come to its end before the test goes on.
 */
const leave = async (app: TestApp) => {
  app.dispatch(signOut());
  await wait(2000);
};

// These replies suit a service that works. The list has no reply here, so a test that depends on
// its content sets one itself.
beforeEach(() => {
  network.answer(CURRENT, { data: now });
  network.answer(FORECAST, { data: { dailyForecasts: [monday] } });
  network.answer(ADD, {});
});

describe('the saved places', () => {
  // Ids come out as text, and an entry without one is dropped. No entry is marked as primary: of
  // 20 and 3 it is 3, of `x1` and `x0` it is `x1`, which matches the order of keys in a JavaScript
  // object, where whole numbers come first and ascend. The cards keep the order of the list. A
  // reply that is no list leaves the places alone.
  test.each([
    ['whole numbers', listed(20, '3'), ['20', '3'], '3'],
    ['other keys', listed('x1', undefined, '__proto__', 'x0'), ['x1', '__proto__', 'x0'], 'x1'],
    ['no list', { data: { locationId: 4 } }, ['7'], '7'],
  ])('a sign-in brings a list of %s', async (_, answer, cards, primary) => {
    // Place 7 is saved before the sign-in, to show that a proper list replaces it and an unusable
    // one does not.
    const app = await startApp();
    add(app, '7');
    network.answer(LIST, answer);
    await app.signIn();
    expect([saved(app), getWeatherPrimaryLocation(app.getState())?.id]).toEqual([cards, primary]);
  });

  test('a launch asks for them once, and a sign-in once more', async () => {
    network.answer(LIST, listed(1));
    const app = await startApp();
    app.dispatch(appReadyForDisplay());
    await app.signIn();
    // Two lists bring the same place, but its weather is asked for once, because the second list
    // finds it there already.
    expect([network.calls(LIST).length, network.calls(CURRENT).length]).toEqual([2, 1]);
    await leave(app);
    expect(saved(app)).toEqual([]);
    await app.signIn();
    expect(network.calls(LIST)).toHaveLength(3);
  });

  test('a list that answers after the sign-out is dropped', async () => {
    const lists = network.hold(LIST);
    const app = await startApp({ reader: 'registered' });
    await leave(app);
    for (const list of lists) await list.answer(listed(1));
    // The check on the length keeps the test from passing when no list was ever held.
    expect([lists.length > 0, saved(app)]).toEqual([true, []]);
  });

  // A removal or a sign-out outlasts the late answer, so the place must not come back. The empty
  // list in the last case knows nothing of the pending add, so there the place has to be saved in
  // the end.
  test.each([
    ['removed', async (app: TestApp) => app.dispatch(Actions.removeWeatherLocation('1')), []],
    ['signed out', leave, []],
    ['lost to a list', async (app: TestApp) => app.dispatch(Actions.loadWeatherLocationsFromServerSuccess({})), ['1']],
  ])('the answer to an add, when the place was %s meanwhile', async (_, meanwhile, expected) => {
    const app = await startApp({ reader: 'registered' });
    const adds = network.hold(ADD);
    add(app, '1');
    // The add must be on its way before anything happens to its place; otherwise the case would
    // not be about a late answer.
    await wait();
    await meanwhile(app);
    await adds[0]?.answer({});
    expect(saved(app)).toEqual(expected);
  });

  test('one place’s changes reach the service in turn, are told at once, and the last one counts', async () => {
    const app = await startApp({ reader: 'registered' });
    const held = network.hold(/^(POST|DELETE) \/v1\/weather/);
    const calls = () => held.map(({ call }) => call);
    // Empties the array in place, so that the five texts counted below come from the five changes
    // alone.
    app.snackbars.length = 0;
    for (let turn = 0; turn < 2; turn += 1) {
      add(app, '1');
      app.dispatch(Actions.removeWeatherLocation('1'));
    }
    // Place 2 waits for nobody: its request goes out beside the first one for place 1.
    add(app, '2');
    await wait();
    expect([calls(), app.snackbars.length]).toEqual([[ADD, ADD], 5]);
    // Request 0 adds place 1, and its answer releases the removal as request 2. That answer
    // releases the second add as request 3, whose answer releases the last removal as request 4.
    // Request 1, for place 2, is never answered, and still the place stays saved.
    for (const at of [0, 2, 3]) await held[at]?.answer({});
    expect([calls(), saved(app)]).toEqual([[ADD, ADD, REMOVE, ADD, REMOVE], ['2']]);
  });

  // An add that gets no answer blocks the later changes to its place for half a minute at most;
  // then they follow in their order. A sign-out drops them instead.
  test.each([
    ['half a minute', () => wait(30_100), [ADD, PIN, REMOVE]],
    ['a sign-out', leave, [ADD]],
  ])('unanswered changes end after %s', async (_, until, sent) => {
    const app = await startApp({ reader: 'registered' });
    // Nobody keeps the held requests, so the add stays unanswered for the whole test.
    network.hold(ADD);
    network.requests.length = 0;
    add(app, '1');
    app.dispatch(Actions.setWeatherLocationAsPrimary('1'));
    app.dispatch(Actions.removeWeatherLocation('1'));
    await wait();
    expect(network.calls(/^(POST|DELETE) \/v1\/weather/)).toEqual([ADD]);
    await until(app);
    // After a sign-out this second wait proves that the pin and the removal are gone, and not
    // merely late.
    await wait(30_100);
    expect(network.calls(/^(POST|DELETE) \/v1\/weather/)).toEqual(sent);
  });

  test('a list that was asked for before a pin does not take the pin away', async () => {
    network.answer(LIST, listed('1', '2'));
    const app = await startApp({ reader: 'registered' });
    const lists = network.hold(LIST);
    network.answer(PIN, {});
    await app.signIn();
    app.dispatch(Actions.setWeatherLocationAsPrimary('1'));
    await wait();
    // Marks exactly one place as primary, so the two replies below differ only in which one the
    // service names.
    const pinned = (id: string) => ({
      data: listed('2', '1').data.map((each) => ({ ...each, primary: each.locationId === id })),
    });
    // The newest request held is answered first and names place 1. The oldest, which was sent
    // before the pin, comes after it and names place 2; it must not win by being last.
    await lists.at(-1)?.answer(pinned('1'));
    await lists[0]?.answer(pinned('2'));
    expect(getWeatherPrimaryLocation(app.getState())?.id).toBe('1');
  });

  test('a removal that is answered after a list takes its place out of it', async () => {
    network.answer(LIST, listed('1', '2'));
    const app = await startApp({ reader: 'registered' });
    const removals = network.hold(REMOVE);
    app.dispatch(Actions.removeWeatherLocation('1'));
    // This list still contains place 1, because the service has not answered the removal yet. The
    // removal has to be applied to the list once its own answer comes.
    await app.signIn();
    await removals[0]?.answer({});
    expect(saved(app)).toEqual(['2']);
  });

  test('a list asks for the weather that it lacks, after every sign-in', async () => {
    const places = () => getWeatherData(app.getState()).data.map(({ locationId }) => locationId);
    network.answer(LIST, listed(1));
    const app = await startApp({ reader: 'registered' });
    // The sign-out makes the next list start without weather, so both of its places have to be
    // asked for, the known one too.
    await leave(app);
    network.answer(LIST, listed(1, 2));
    await app.signIn();
    expect(places()).toEqual(['1', '2']);
    await leave(app);
    network.answer(LIST, listed(3));
    const held = network.hold(CURRENT);
    // There is no wait between this add and the sign-in. The one request expected belongs to place
    // 3 from the list, and place 9 leaves no weather behind.
    add(app, '9');
    await app.signIn();
    expect(held).toHaveLength(1);
    for (const each of held) await each.answer({ data: now });
    expect(places()).toEqual(['3']);
  });

  // Success is told at once, before the service answers, so a signed-in reader hears of the
  // failure afterwards. A signed-out reader hears only the success.
  test.each([
    ['registered', [FAILED]],
    [undefined, []],
  ] as const)('a refusal is told to the reader %s: %j', async (reader, told) => {
    const app = await startApp({ reader });
    network.answer(/^(POST|DELETE) \/v1\/weather/, { status: 500 });
    app.snackbars.length = 0;
    add(app, '1');
    // Without this pause the removal's text could come before the failure of the add, and the
    // order checked below would not hold.
    await wait();
    app.dispatch(Actions.removeWeatherLocation('1'));
    await wait();
    expect(app.snackbars).toEqual([
      'Your weather location was added',
      ...told,
      'Your weather location was removed',
      ...told,
    ]);
  });
});

test('only the newest load counts, and one failure leaves the former data and asks for no forecast', async () => {
  const app = await startApp();
  add(app, '1');
  await wait();
  // Held only now, so the first load of place 1 has succeeded and counts as the former data. The
  // request action then sends request 0; adding place 2 starts a newer load with requests 1 and 2.
  const held = network.hold(CURRENT);
  app.dispatch(Actions.weatherDataRequested());
  add(app, '2');
  await wait();
  // The 99 degrees belong to the older load: they are ignored and do not end the loading state
  // either.
  await held[0]?.answer({ data: { temperature: 99 } });
  expect(getWeatherData(app.getState()).loading).toBe(true);
  const forecasts = network.calls(FORECAST).length;
  await held[1]?.answer({ data: now });
  // One of two places fails, so the new load is discarded as a whole: the data still has one
  // entry, from before, and the number of forecast requests has not moved.
  await held[2]?.answer({ status: 500 });
  expect(getWeatherData(app.getState())).toMatchObject({
    loading: false,
    error: {},
    data: [{ currentConditions: now }],
  });
  expect(network.calls(FORECAST)).toHaveLength(forecasts);
});

describe('the header', () => {
  /** Only a launch's first sign-in asks for data by itself. */
  const signInAgain = async () => {
    // The first sign-in brings an empty list, so the button has no place to show. Only the second
    // one, after the sign-out, brings place 1, and the button has to notice it while it is already
    // on screen.
    network.answer(LIST, listed());
    const app = await startApp({ reader: 'registered', gates: { showWeatherHeaderButtonText: true } });
    app.render(<SubscriptionAwareWeatherButton />);
    await leave(app);
    expect(screen.getByText('Add location')).toBeTruthy();
    network.answer(LIST, listed(1));
    await app.signIn();
  };

  // Halves round upwards, so 21.5 gives 22 but -3.5 gives -3, and -0.4 gives 0 without a minus
  // sign. A missing temperature counts as 0, as does a record that cannot be turned into a number.
  // The odd icon numbers must not keep the button from drawing.
  test.each([
    [{ temperature: 21.5 }, '22℃'],
    [{ temperature: -3.5, weatherIconNumber: 99 }, '-3℃'],
    [{ temperature: -0.4, weatherIconNumber: 0 }, '0℃'],
    [{}, '0℃'],
    [{ temperature: { toString: 1 } }, '0℃'],
  ])('shows %j as %s, for a place that a list brings later', async (data, text) => {
    network.answer(CURRENT, { data });
    await signInAgain();
    await wait();
    expect(screen.getByText(text)).toBeTruthy();
  });

  test('asks only once for a place that fails', async () => {
    network.answer(CURRENT, { status: 500 });
    await signInAgain();
    // Three separate waits give the button several chances to ask again, which it must not take.
    for (let turn = 0; turn < 3; turn += 1) await wait(1000);
    expect(screen.getByText('Loading...')).toBeTruthy();
    expect(network.calls(CURRENT)).toHaveLength(1);
  });

  test('after a start behind a login page, "Retry" and a return to the app each ask once, until it is there', async () => {
    // A page of text with a successful status is what a hotel network may send in place of data.
    // It must count as no weather, so the button keeps loading.
    network.answer(CURRENT, { data: '<html>Welcome to our hotel</html>' });
    const app = await startApp({ gates: { showWeatherHeaderButtonText: true } });
    app.render(<SubscriptionAwareWeatherButton />);
    add(app, '1');
    await wait();
    expect(screen.getByText('Loading...')).toBeTruthy();

    // Sends the actions in one go and returns how many weather requests follow within 90 seconds.
    // Three retries together therefore measure whether they are merged into one.
    const askedBy = async (...actions: Action[]) => {
      const before = network.calls(CURRENT).length;
      act(() => actions.forEach((action) => void app.dispatch(action)));
      await wait(90_000);
      return network.calls(CURRENT).length - before;
    };
    const retry = ArticleStreamActions.streamRefreshRequested({ name: '', type: StreamType.CATEGORY });
    const leaving = updateAppState({ previous: 'active', current: 'background' });
    const returning = updateAppState({ previous: 'background', current: 'active' });
    expect([await askedBy(retry, retry, retry), await askedBy(leaving)]).toEqual([1, 0]);
    network.answer(CURRENT, { data: now });
    // After this long the return refreshes the stories, too.
    expect(await askedBy(returning)).toBe(1);
    expect(screen.getByText('22℃')).toBeTruthy();
    // Nothing is missing any more, and no time passes between leaving and returning, so neither
    // the retry nor the return has a reason to ask.
    expect(await askedBy(retry, leaving, returning)).toBe(0);
  });
});

describe('after an absence', () => {
  // The time passes while the app is in the background; the short wait at the end lets the return
  // send its requests.
  const leaveFor = async (app: TestApp, time: number) => {
    act(() => void app.dispatch(updateAppState({ previous: 'active', current: 'background' })));
    await wait(time);
    act(() => void app.dispatch(updateAppState({ previous: 'background', current: 'active' })));
    await wait();
  };
  const begin = async () => {
    const app = await startApp();
    add(app, '1');
    app.renderScreen(WeatherScreen);
    await wait();
    // The anchors leave out longer texts such as "high 25°C". With no matching card the result is
    // undefined.
    const shown = () => screen.queryAllByText(/^\d+°C$/)[0]?.props.children;
    // Holding starts after the first weather has been drawn, so index 0 is the first request that
    // an absence causes.
    return { app, shown, asked: network.hold(CURRENT) };
  };

  test('the weather is asked for anew, once, and what is there stands until the new one has come', async () => {
    const { app, shown, asked } = await begin();
    await leaveFor(app, 1000);
    expect(asked).toHaveLength(0);
    // One second away asks for nothing and a minute does. While that request is open, the card
    // still shows 22.
    await leaveFor(app, 60_000);
    expect([shown(), asked.length]).toEqual(['22°C', 1]);
    await asked[0]?.answer({ data: { ...now, temperature: 9 } });
    expect(shown()).toBe('9°C');
  });

  test('a request that is still on its way when the connection is back is sent anew', async () => {
    const { app, shown, asked } = await begin();
    await leaveFor(app, 60_000);
    act(() => void app.dispatch(connectionChanged(false)));
    act(() => void app.dispatch(connectionChanged(true)));
    await wait();
    // The first request fails only after the second has been sent. That late failure must neither
    // send a third nor keep the 9 degrees of the second from being shown.
    await asked[0]?.answer('no connection');
    await asked[1]?.answer({ data: { ...now, temperature: 9 } });
    expect([shown(), asked.length]).toEqual(['9°C', 2]);
  });

  test('a failure leaves it too, and it is asked for once more when the connection is back', async () => {
    const { app, shown, asked } = await begin();
    await leaveFor(app, 60_000);
    await asked[0]?.answer('no connection');
    // Losing the connection sends nothing; only its return does. That second request fails with a
    // status, and the next long absence then brings the third.
    act(() => void app.dispatch(connectionChanged(false)));
    expect([shown(), asked.length]).toEqual(['22°C', 1]);
    act(() => void app.dispatch(connectionChanged(true)));
    await wait();
    expect([shown(), asked.length]).toEqual(['22°C', 2]);
    await asked[1]?.answer({ status: 500 });
    await leaveFor(app, 60_000);
    expect([shown(), asked.length]).toEqual(['22°C', 3]);
    await asked[2]?.answer({ data: { ...now, temperature: 9 } });
    expect(shown()).toBe('9°C');
  });
});

describe('my locations', () => {
  // Without a usable day, be it an empty list or a text in its place, the card still shows the
  // current weather and only the high is left out.
  test.each([
    [{ dailyForecasts: [monday] }, 1],
    [{ dailyForecasts: [] }, 0],
    [{ dailyForecasts: 'none' }, 0],
  ])('a card for the forecast %j', async (data, highs) => {
    network.answer(FORECAST, { data });
    const app = await startApp();
    add(app, '1');
    app.renderScreen(WeatherScreen);
    await wait();
    expect(screen.getByText('22°C')).toBeTruthy();
    expect(screen.queryAllByText('high 25°C')).toHaveLength(highs);
  });

  const CRIKEY = /^There was an error getting your location/;

  test('a failure takes no card away, and ends when the connection is back', async () => {
    const app = await startApp();
    add(app, '1');
    await wait();
    network.answer(CURRENT, 'no connection');
    app.renderScreen(WeatherScreen);
    await wait();
    // The screen shows no error here, because the weather of the saved place was loaded before the
    // service began to fail.
    expect([screen.getByText('22°C'), screen.queryByText(CRIKEY)]).toEqual([expect.anything(), null]);
    // The new place lacks its weather, so this request does fail: one card stays and the message
    // joins it.
    act(() => void add(app, '2'));
    await wait();
    expect(screen.getAllByText('22°C')).toHaveLength(1);
    expect(screen.getByText(CRIKEY)).toBeTruthy();

    act(() => void app.dispatch(connectionChanged(false)));
    // The reply has to change before the connection comes back, since the return itself sends the
    // request.
    network.answer(CURRENT, { data: now });
    act(() => void app.dispatch(connectionChanged(true)));
    await wait();
    expect([screen.getAllByText('22°C').length, screen.queryByText(CRIKEY)]).toEqual([2, null]);
  });

  const ERROR = 'Error. Check your location settings or try again later';
  const here = async () => ({ coords: { latitude: 1, longitude: 2 } });
  // A denial is told twice, first as such and then with the general text. A position that never
  // comes ends in the general text alone. A place without a key cannot be saved, and its text
  // differs from the general one by the final full stop, which shows where it failed.
  test.each([
    ['is found', true, here, { key: 12, localizedName: 'Here' }, ['Your weather location was added'], ['12']],
    ['is denied', false, here, {}, [expect.stringMatching(/^You have denied/), ERROR], []],
    ['never comes', true, () => new Promise(() => {}), {}, [ERROR], []],
    ['has no key', true, here, { localizedName: 'Here' }, [`${ERROR}.`], []],
  ])('the position %s', async (_, granted, fix, data, told, places) => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    jest.mocked(Location.requestForegroundPermissionsAsync).mockResolvedValue({ granted, status: 'denied' } as never);
    jest.mocked(Location.getCurrentPositionAsync).mockImplementation(fix as never);
    network.answer(`${SEARCH}/geo`, { data });
    const app = await startApp();
    app.renderScreen(WeatherScreen);
    await wait();
    fireEvent.press(screen.getByText('Add your current location'));
    // The button gives up its text while the position is sought, and must have it back once the
    // attempt has ended, whatever the result.
    expect(screen.queryByText(/^Add /)).toBeNull();
    // Has to outlast the time limit on the position, or the case that never settles would still be
    // waiting.
    await wait(20_000);
    expect([app.snackbars, saved(app)]).toEqual([told, places]);
    expect(screen.getByText(/^Add (additional )?locations/)).toBeTruthy();
  });
});

describe('the detail', () => {
  const open = async () => {
    const app = await startApp();
    // The place is handed to the screen and was never saved, so the detail loads its weather by
    // itself.
    app.renderScreen(WeatherDetailScreen, { location: { id: '1', name: 'Town' } });
    await wait();
    return app;
  };

  test('at night it shows the night, and a tab without its day stays empty', async () => {
    // A missing day flag counts as night, hence "Cool" and not "Hot". None of the given numbers
    // makes "0°c", so a missing one is drawn as 0.
    network.answer(CURRENT, { data: { ...now, isDayTime: undefined } });
    await open();
    for (const text of ['Monday', 'Cool', '25°', '0°c']) expect(screen.getByText(text)).toBeTruthy();
    fireEvent.press(screen.getByText('TOMORROW'));
    expect(screen.queryByText('Weather Conditions')).toBeNull();
    fireEvent.press(screen.getByText('5 DAYS'));
    // This finds exactly one open row, since the query fails on several. Pressing it has to close
    // it.
    fireEvent.press(screen.getByRole('button', { expanded: true }));
    expect(screen.queryByText('Rain')).toBeNull();
  });

  test('a failure shows its message alone', async () => {
    network.answer(CURRENT, { status: 500 });
    await open();
    expect(screen.getByText(/500/)).toBeTruthy();
    // No forecast was requested during the whole test: it is asked for only after the current
    // weather has come.
    expect([screen.queryByRole('button'), network.calls(FORECAST)]).toEqual([null, []]);
  });

  test('what failed without a connection is asked for again when it is back', async () => {
    network.answer(CURRENT, 'no connection');
    const app = await open();
    app.dispatch(connectionChanged(false));
    network.answer(CURRENT, { data: now });
    app.dispatch(connectionChanged(true));
    await wait();
    expect(screen.getByText('Monday')).toBeTruthy();
  });
});

describe('the search', () => {
  const found = (...keys: unknown[]) => ({
    data: keys.map((key) => ({ key, localizedName: `Town ${key}`, countryName: 'Here' })),
  });
  // The default of 500 ms is long enough for the search to be sent after the last change; a
  // shorter time leaves it waiting.
  const type = async (text: string, time = 500) => {
    fireEvent.changeText(screen.getByLabelText('search input'), text);
    await wait(time);
  };

  test('only the newest counts, and none after a clear or a close', async () => {
    const searches = network.hold(SEARCH);
    (await startApp()).renderScreen(WeatherAddLocationScreen);
    // Replaced after 400 ms, this text never becomes a request. The next one goes out without its
    // outer spaces, as "%/?#".
    await type('%', 400);
    await type(' %/?# ');
    await type('b'.repeat(2000));
    // The newer search is answered first and shows Town 2; the older answer then comes too late to
    // replace it.
    await searches[1]?.answer(found(2));
    await searches[0]?.answer(found(1));
    expect(screen.getByText(/^Town/)).toHaveTextContent('Town 2, Here');

    await type('running');
    // "running" is already on its way and "waiting" is not when the search is cancelled. The first
    // must have its answer dropped, and the second must never be sent.
    await type('waiting', 100);
    fireEvent.press(screen.getByLabelText('cancel search'));
    await searches[2]?.answer(found(3));
    await wait(500);
    expect(screen.queryByText(/^Town|No results/)).toBeNull();
    await type('closed', 100);
    screen.unmount();
    await wait(500);
    expect(searches.map(({ query }) => query.query)).toEqual(['%/?#', 'b'.repeat(2000), 'running']);
  });

  // Both a failed status and a record in place of a list offer another try. "No results found" is
  // kept for a list that really is empty.
  test.each([[{ status: 500 }], [{ data: { key: 1 } }]])(
    'the answer %j is no result, and can be tried again',
    async (answer) => {
      network.answer(SEARCH, answer);
      (await startApp()).renderScreen(WeatherAddLocationScreen);
      await type('town');
      expect(screen.queryByText('No results found')).toBeNull();
      // Held only after the first search has been answered, so request 0 is the retry, and it must
      // repeat the same text.
      const searches = network.hold(SEARCH);
      fireEvent.press(screen.getByText('Please try again'));
      await wait();
      expect(screen.queryByText('Please try again')).toBeNull();
      await searches[0]?.answer(found());
      expect([searches[0]?.query, screen.getByText('No results found')]).toEqual([
        { query: 'town' },
        expect.anything(),
      ]);
    },
  );

  test('a signed-out reader switches one place on, and is asked to sign up for the second', async () => {
    network.answer(SEARCH, found(1, 2, undefined));
    const app = await startApp();
    app.renderScreen(WeatherAddLocationScreen);
    await type('town');
    // The entry without a key is pressed first and must neither be saved nor use up the one place
    // allowed. Town 1 is then saved, and Town 2 leads to the single sign-up request.
    for (const key of [undefined, 1, 2]) fireEvent.press(screen.getByLabelText(`remove Town ${key}`));
    await wait();
    expect(saved(app)).toEqual(['1']);
    expect(app.seen.filter(({ type }) => type === 'auth/SHOW_AUTH')).toMatchObject([{ feature: 'WEATHER' }]);
    fireEvent.press(screen.getByLabelText('add Town 1'));
    expect(saved(app)).toEqual([]);
  });
});
