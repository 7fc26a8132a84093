/*
 * Puts the same cases to two saved lists, weather places and traffic areas, each described by a
 * record of its screen, request, sample answer, expected texts and actions. A test sets the
 * network's answer, starts the app for a registered reader, then holds or fails a later request
 * and compares screen, state or snackbars. The order counts: an answer set before the start serves
 * the first load, one set after it the next.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { expireUser, signOut } from '../app/auth';
import { WeatherActions } from '../app/components/Weather';
import { WeatherScreen } from '../app/components/Weather/locations/WeatherScreen';
import type { RootState } from '../app/core/types';
import { TrafficActions } from '../app/traffic';
import { TrafficScreen } from '../app/traffic/TrafficScreen';
import { network, startApp, wait } from './testing';

const places = {
  Screen: WeatherScreen,
  call: 'GET /v1/weather',
  one: { data: [{ locationId: 1, locationName: 'Town' }] },
  shown: '22°C',
  none: 'No weather location set yet',
  remove: WeatherActions.removeWeatherLocation('1'),
  add: WeatherActions.addWeatherLocation({ id: '3', name: 'Harbour' }),
  // Both selectors return an object keyed by id, which lets one test compare the keys of either
  // list.
  saved: ({ weather }: RootState) => weather.locationData.locations,
};
const areas = {
  Screen: TrafficScreen,
  call: 'GET /v1/traffic',
  one: { data: [{ regionId: 1, regionName: 'Area' }] },
  shown: /Area/,
  none: 'You have not set up your traffic incidents yet',
  remove: TrafficActions.deleteLocation('1'),
  add: TrafficActions.updateLocation({ id: '3', name: 'Harbour', persistedToServer: false }),
  saved: ({ traffic }: RootState) => traffic.locations,
};

/**
 * The 21.5 here is what the places' screen has to show rounded, as `22°C`.
 */
const weather = { temperature: 21.5, temperatureUnit: 'C', dailyForecasts: [] };
beforeEach(() => network.answer(/weather\/(current|forecast)/, { data: weather }));

describe.each([
  ['places', places],
  ['areas', areas],
])('the saved %s', (_, { Screen, call, one, shown, none, remove, add, saved }) => {
  test('a list that fails never reads as an empty one, and is asked for again', async () => {
    network.answer(call, { status: 500 });
    const app = await startApp({ reader: 'registered' });
    // Held from here on, so the request that the screen makes stays open until the test answers
    // it.
    const lists = network.hold(call);
    app.renderScreen(Screen);
    await wait();
    // One request is open and the empty text is absent: not knowing yet must not look like having
    // nothing.
    expect([lists.length, screen.queryByText(none)]).toEqual([1, null]);
    await lists[0]?.answer({ status: 500 });
    expect(screen.queryByText(none)).toBeNull();

    // Expired before the press, so that the retry has to renew the token before it asks for the
    // list again.
    app.dispatch(expireUser());
    fireEvent.press(screen.getByText('Please try again'));
    await wait(1000);
    expect(app.typesSeen()).toContain('auth/REFRESH_AUTH_TOKEN');
    // The second request has gone out, and while it is open neither the error nor the empty text
    // may stand.
    expect([lists.length, screen.queryByText(/try again/), screen.queryByText(none)]).toEqual([2, null, null]);
    await lists[1]?.answer(one);
    expect(screen.getByText(shown)).toBeTruthy();
    app.dispatch(remove);
    await wait();
    expect(screen.getByText(none)).toBeTruthy();
  });

  test('what the reader changes while a list is on its way counts over that list', async () => {
    network.answer(call, one);
    const app = await startApp({ reader: 'registered' });
    const lists = network.hold(call);
    await app.signIn();
    app.dispatch(remove);
    app.dispatch(add);
    await wait();
    // Carries both id fields, so that one row fits either list.
    const two = { locationId: 2, regionId: 2 };
    // The late answer still holds 1, removed meanwhile, and lacks 3, added meanwhile. Merged with
    // those changes, rows 1 and 2 become 2 and 3.
    await lists[0]?.answer({ data: [...one.data, two] });
    expect(Object.keys(saved(app.getState()))).toEqual(['2', '3']);
  });

  test('how a change has ended is told to nobody once its reader has pressed "Sign out"', async () => {
    network.answer(call, one);
    const app = await startApp({ reader: 'registered' });
    // For the places the first pattern reads `DELETE /v1/weather/1`. Holding it keeps the change
    // unfinished until after the sign-out.
    const [changes, farewell] = [network.hold(`${call.replace('GET', 'DELETE')}/1`), network.hold(/session/)];
    app.dispatch(remove);
    await wait();
    app.dispatch(signOut());
    // Drops earlier messages, so that only what follows the sign-out is counted.
    app.snackbars.length = 0;
    await changes[0]?.answer({ status: 500 });
    // The two counts prove that both requests went out; without them, no snackbar could simply
    // mean that no change was sent.
    expect([farewell.length, changes.length, app.snackbars]).toEqual([1, 1, []]);
  });

  test.each([
    ['what is held stays', false, one, shown],
    ['nobody who has left is told', true, { data: [] }, none],
  ])('after a failed list %s', async (__, leaves, held, text) => {
    network.answer(call, held);
    const app = await startApp({ reader: 'registered' });
    // Replaced only after the start, so that the failure meets the load that signing in sets off.
    network.answer(call, { status: 500 });
    await app.signIn();
    if (leaves) app.dispatch(signOut());
    await wait(2000);
    app.renderScreen(Screen);
    await wait();
    expect([screen.queryByText('Please try again'), screen.getByText(text)]).toEqual([null, expect.anything()]);
  });
});
