/*
 * Starts the app against a faked network and checks what a reader or the service would notice: the
 * calls made, the areas saved, the push topics and the messages. The first group drives it by
 * actions, the second through the screen, the third through the form alone. Where order matters,
 * `network.hold` keeps requests open, and the test answers them by index in the order it wants.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { network, startApp, type TestApp, wait } from '../../start/testing';
import { getPushPreferences } from '../analytics';
import { signOut } from '../auth';
import { connectionChanged } from '../core';
import { PullToRefresh } from '../ui/ui';
import { TrafficActions as Actions } from './actions';
import { TrafficForm } from './form/TrafficForm';
import { glyphOf } from './incidents/glyphs';
import { getLocations } from './selectors';
import { TrafficScreen } from './TrafficScreen';

/**
 * The same strings set the faked answers and are compared with the recorded calls.
 */
const LIST = 'GET /v1/traffic';
const ADD = 'POST /v1/traffic';
const REMOVE = 'DELETE /v1/traffic/11';
const REGIONS = 'GET /v2/traffic/regions';
const INCIDENTS = 'GET /v2/traffic/incidents/region/11';
const FAILED = 'An error occurred, try again later';
const ON = 'Your traffic alerts have been switched on';
const REMOVED = 'Your traffic location was removed';

/**
 * Area 11 has a topic of its own, while area 1 carries the one for the whole country, which a
 * sign-out leaves on.
 */
const regions = {
  data: [
    { id: '11', name: 'Cape Town', pushtopic: 'cape' },
    { id: '1', name: 'Everywhere', pushtopic: 'topic_traffic_all' },
  ],
};
/**
 * The ids are `unknown` so that a test can pass a number or nothing at all, as a service might.
 */
const listed = (...ids: unknown[]) => ({
  data: ids.map((regionId) => ({ regionId, regionName: 'Area', sendAlerts: true })),
});
const area = { id: '11', name: 'Cape Town', alerts: true, persistedToServer: false };
const saved = (app: TestApp) => getLocations(app.getState()).map(({ id }) => id);
const topics = (app: TestApp) => getPushPreferences(app.getState());
const leave = async (app: TestApp) => {
  app.dispatch(signOut());
  await wait(2000);
};

/** Signed in, with these areas on the profile, and nothing asked or told yet. */
const startWith = async (...ids: unknown[]) => {
  // Set before the start, because the sign-in asks for the list at once. Both records are emptied
  // afterwards, so that a test counts only its own calls and messages.
  network.answer(LIST, listed(...ids));
  const app = await startApp({ reader: 'registered' });
  network.requests.length = 0;
  app.snackbars.length = 0;
  return app;
};

// Renewed for each test, so an answer replaced in one does not carry over to the next.
beforeEach(() => {
  network.answer(REGIONS, regions);
  network.answer(ADD, {});
  network.answer(REMOVE, {});
});

describe('areas and their alerts', () => {
  test('a sign-in brings them; a sign-out clears them and leaves only the country’s topic', async () => {
    const app = await startWith('fake2', 11, undefined, '1');
    // The number 11 has become text, the record without an id is gone, and whole-number ids come
    // before "fake2". That one matches no region, so it adds no topic.
    expect([saved(app), topics(app)]).toEqual([['1', '11', 'fake2'], { cape: true, topic_traffic_all: true }]);
    await leave(app);
    expect([saved(app), topics(app)]).toEqual([[], { cape: false, topic_traffic_all: true }]);
    // The sign-out clears the app only; the areas on the reader's profile must not be deleted.
    expect(network.calls(/v1\/traffic/)).toEqual([]);
  });

  test('an answer that is no list leaves them', async () => {
    network.answer(LIST, { data: { regionId: '3' } });
    // The good area has to outlive both the unusable answer and the broken entries stored beside
    // it.
    const stored = { root: { traffic: { locations: { 11: area, broken: null }, provinces: { 1: 7 } } } };
    expect(saved(await startApp({ stored, reader: 'registered' }))).toEqual(['11']);
  });

  // Each row holds the removal's status, the statuses of the adds in turn, and the messages. A
  // failed removal does not stop the add, and a failed add is tried once more before the reader is
  // told.
  test.each([
    [404, [200], [ON]],
    [500, [200], [ON]],
    [200, [500, 200], [ON]],
    [200, [500, 500], [FAILED]],
  ])('an update whose removal answers %i and whose adds answer %j', async (status, adds, told) => {
    const app = await startWith();
    const left = [...adds];
    network.answer(REMOVE, { status });
    // Each add takes the next status. The copy keeps the row itself whole for the comparison
    // below.
    network.answer(ADD, () => ({ status: left.shift() }));
    app.dispatch(Actions.updateLocation(area));
    await wait();
    // An update is a removal followed by an add, and the regions are asked for last to find the
    // topic. The topic is switched on even when both adds fail.
    expect(network.calls(/traffic/)).toEqual([REMOVE, ...adds.map(() => ADD), REGIONS]);
    expect([app.snackbars, topics(app)]).toEqual([told, { cape: true }]);
  });

  // The area leaves the app in each case. A 404 counts as removed, as the profile no longer has
  // it; after a 500 the topic stays on.
  test.each([
    [200, REMOVED, false],
    [404, REMOVED, false],
    [500, FAILED, true],
  ])('a removal that answers %i', async (status, told, cape) => {
    const app = await startWith('11');
    network.answer(REMOVE, { status });
    app.dispatch(Actions.deleteLocation('11'));
    await wait();
    expect([saved(app), app.snackbars, topics(app)]).toEqual([[], [told], { cape }]);
  });

  test('the changes of one area wait their turn', async () => {
    const app = await startWith('11');
    const adds = network.hold(ADD);
    app.dispatch(Actions.updateLocation(area));
    app.dispatch(Actions.deleteLocation('11'));
    await wait();
    // Both calls belong to the update. The deletion sends its own removal only once the add is
    // answered.
    expect(network.calls(/v1\/traffic/)).toEqual([REMOVE, ADD]);
    await adds[0]?.answer({});
    expect([network.calls(/v1\/traffic/), topics(app)]).toEqual([[REMOVE, ADD, REMOVE], { cape: false }]);
  });

  test('those that still wait at a sign-out never reach the next reader’s profile', async () => {
    const app = await startWith('11');
    // Holds the update at its first step, with its add and the whole deletion still to come.
    const removals = network.hold(REMOVE);
    app.dispatch(Actions.updateLocation(area));
    app.dispatch(Actions.deleteLocation('11'));
    await leave(app);
    await app.signIn();
    await removals[0]?.answer({});
    // Answering the old removal under the new reader must set off neither the add nor the waiting
    // deletion.
    expect(network.calls(/^(POST|DELETE) \/v1\/traffic/)).toEqual([REMOVE]);
    app.dispatch(Actions.deleteLocation('11'));
    await wait();
    // A fresh deletion still gets through, so the dropped changes do not block the queue.
    expect(removals).toHaveLength(2);
  });

  test.each([
    [LIST, listed('11')],
    [REGIONS, regions],
  ])('%s answers a sign-in after the sign-out', async (call, answer) => {
    // Needed for the row that holds the regions, where the list itself has to be answered.
    network.answer(LIST, listed('11'));
    const held = network.hold(call);
    const app = await startApp({ reader: 'registered' });
    await leave(app);
    await held[0]?.answer(answer);
    // The first value proves that the call was really held; without it the test could pass with
    // nothing asked. A topic that was never set counts as off.
    expect([held.length > 0, saved(app), topics(app).cape ?? false]).toEqual([true, [], false]);
  });

  test('alerts that outlived a sign-out end with the next list, unless an area uses their topic', async () => {
    const district = (id: string, pushtopic: string) => ({ id, name: pushtopic, pushtopic });
    // Area 12 shares its topic with area 11, while 13 and 14 have topics of their own.
    const wide = { data: [...regions.data, district('12', 'cape'), district('13', 'karoo'), district('14', 'coast')] };
    network.answer(REGIONS, wide);
    const app = await startWith('11', '13', '1', '14');
    // Without the regions the sign-out cannot tell which topics to end, so they all stay on.
    network.answer(REGIONS, 'no connection');
    await leave(app);
    expect(topics(app)).toEqual({ cape: true, karoo: true, coast: true, topic_traffic_all: true });

    network.answer(LIST, listed('12'));
    const held = network.hold(REGIONS);
    await app.signIn();
    // Switches on area 14, which the new list lacks, while the regions for that list are still on
    // their way.
    app.dispatch(Actions.updateLocation({ ...area, id: '14' }));
    await held[0]?.answer(wide);
    // Only "karoo" ends: "cape" is used by area 12 from the list, and "coast" by area 14 from the
    // update.
    expect(topics(app)).toEqual({ cape: true, karoo: false, coast: true, topic_traffic_all: true });
  });

  test('alerts switched off while the regions of a list are on their way stay off', async () => {
    const app = await startWith('11');
    const held = network.hold(REGIONS);
    await app.signIn();
    app.dispatch(Actions.updateLocation({ ...area, alerts: false }));
    await wait();
    // The update's request is answered first and the older one of the list last, so the stale
    // answer has its chance to switch the topic on again.
    await held[1]?.answer(regions);
    await held[0]?.answer(regions);
    expect(topics(app)).toEqual({ cape: false });
  });

  test('an update whose removal is never answered adds nothing, for the removal may still arrive', async () => {
    const app = await startWith('11');
    network.hold(REMOVE);
    app.dispatch(Actions.updateLocation(area));
    // Just past the 30 seconds after which an unanswered call is given up.
    await wait(30_100);
    expect([network.calls(/v1\/traffic/), app.snackbars]).toEqual([[REMOVE], [FAILED]]);
  });

  test.each([[REMOVE], [ADD]])('a change whose %s is never answered makes way for the next', async (call) => {
    const app = await startWith();
    const held = network.hold(call);
    app.dispatch(Actions.updateLocation(area));
    app.dispatch(Actions.deleteLocation('11'));
    // One second short of the limit the deletion must still wait; the 1100 ms below carry it over.
    await wait(29_000);
    expect(network.calls(REMOVE)).toHaveLength(1);
    await wait(1100);
    // With the removal held, both removals are among the held calls. With the add held there is
    // one add, and the removals before and after it are answered.
    expect([held.length, network.calls(REMOVE)]).toEqual([call === REMOVE ? 2 : 1, [REMOVE, REMOVE]]);
  });

  test('the switch-off of a sign-out spares the next sign-in', async () => {
    const app = await startWith('11');
    const held = network.hold(REGIONS);
    await leave(app);
    network.answer(REGIONS, regions);
    await app.signIn();
    // The late answer belongs to the sign-out, and must not end the topic that the new sign-in
    // uses.
    await held[0]?.answer(regions);
    expect(topics(app)).toEqual({ cape: true });
  });
});

describe('the screen', () => {
  // Calls the handler directly instead of imitating the gesture. The wait gives the sections time
  // to see the flag and start loading.
  const pull = async () => {
    act(() => screen.UNSAFE_getByType(PullToRefresh).props.onRefresh());
    await wait();
  };
  // Gives the roads in the order they stand on the screen.
  const roads = () => screen.queryAllByText(/^road /).map(({ props }) => props.children);

  test('incidents stand newest first, whatever they lack, and a long list is drawn to its end', async () => {
    const at = (road: string, lastUpdated?: string) => ({ road: `road ${road}`, lastUpdated });
    // "soon" is no date and counts as the oldest, "b" and "c" share a time and keep their order,
    // and the null is dropped.
    const first = [at('undated', 'soon'), at('b', '2026-01-01'), null, at('c', '2026-01-01'), at('a', '2026-01-02')];
    const province = 'GET /v2/traffic/incidents/province/2';
    // Four usable records and 46 more make 50. The object given as town checks that a field which
    // is no text does not break the card.
    network.answer(province, { data: [...first, ...Array(46).fill({ road: 'road more', town: {} })] });
    (await startWith('fake2')).renderScreen(TrafficScreen);
    await wait();
    expect(roads().slice(0, 4)).toEqual(['road a', 'road b', 'road c', 'road undated']);
    // A whole province offers no alerts, so there is no switch.
    expect(screen.queryByRole('switch')).toBeNull();
    // Cards are drawn 20 at a time, 50 ms apart: 20 at first, then 40, then all 50.
    for (let turn = 0; turn < 2; turn += 1) await wait(50);
    expect(roads()).toHaveLength(50);
  });

  test('a pull loads once, the newest load wins, and a good one clears the error', async () => {
    const loads = network.hold(INCIDENTS);
    (await startWith('11')).renderScreen(TrafficScreen);
    await pull();
    // The first load came from showing the screen, this one from the pull. The newer one fails,
    // and the older good answer after it must be ignored.
    await loads[1]?.answer({ data: 'no list' });
    await loads[0]?.answer({ data: [{ road: 'road old' }] });
    expect(screen.getByText(FAILED)).toBeTruthy();
    await pull();
    await loads[2]?.answer({ data: [{ road: 'road new' }] });
    // One load for the first showing and one for each of the two pulls.
    expect([screen.queryByText(FAILED), roads(), loads.length]).toEqual([null, ['road new'], 3]);

    await pull();
    // The old incidents stay while a load is running.
    expect(roads()).toEqual(['road new']);
    // An empty list is a good answer, unlike the text above, and does replace what was shown.
    await loads[3]?.answer({ data: [] });
    expect([roads(), screen.queryByText(/^Currently no/)]).toEqual([[], expect.anything()]);
  });

  test('a failure takes no incident away, and is made good when the connection is back', async () => {
    network.answer(INCIDENTS, { data: [{ road: 'road old' }] });
    const app = await startWith('11');
    app.renderScreen(TrafficScreen);
    await wait();
    network.answer(INCIDENTS, 'no connection');
    await pull();
    expect([screen.getByText(FAILED), roads()]).toEqual([expect.anything(), ['road old']]);
    network.answer(INCIDENTS, { data: [{ road: 'road new' }] });
    // The connection must first be lost and then return, as the return is what repeats a failed
    // load. `void` keeps the dispatch result from `act`, which would wait for a promise.
    for (const isConnected of [false, true]) act(() => void app.dispatch(connectionChanged(isConnected)));
    await wait();
    expect([screen.queryByText(FAILED), roads()]).toEqual([null, ['road new']]);
  });

  test('the news shows without a banner in the configuration', async () => {
    // The cast lets an incomplete configuration past the type check.
    const app = await startApp({ reader: 'registered', config: { ads: { enabled: true } as never } });
    app.renderScreen(TrafficScreen);
    fireEvent.press(screen.getByText('NEWS'));
    await wait(1000);
    expect(app.payloadsOf('article-stream/ACTIVATE_STREAM')).toMatchObject([
      { stream: 'profile/traffic', type: 'keyword' },
    ]);
    expect(network.requests.map(({ body }) => body)).toContainEqual(
      expect.objectContaining({ keywordGroup: 'Topics', keywords: ['traffic'] }),
    );
  });

  // The second row lacks the final blank of the first and so falls back. "constructor" would find
  // something in a plain object.
  test.each([
    ['Stationary Bus ', 'icon_traffic_stationary_truck'],
    ['Stationary Bus', 'icon_traffic_other'],
    ['Roadworks - Stop / Go controls', 'icon_traffic_roadworks'],
    ['constructor', 'icon_traffic_other'],
  ])('"%s" has the glyph %s', (type, glyph) => expect(glyphOf(type)).toBe(glyph));
});

describe('the form', () => {
  const provinces = ['1', '2'].map((id) => ({ province_id: id, province: `Province ${id}` }));
  const all = (id: string) => ({ data: [{ id: `fake${id}`, name: 'ALL' }] });
  // Text is looked up as a label and a pattern as a test id. The wait after each press lets a
  // picker open before the next name is sought.
  const press = async (...names: (string | RegExp)[]) => {
    for (const name of names) {
      fireEvent.press(typeof name === 'string' ? screen.getByText(name) : screen.getByTestId(name));
      await wait();
    }
  };
  // The calls for a province's areas are held, so `asked` lists them in the order of the picks. An
  // empty `known` makes the form ask for the provinces itself.
  const open = async (known = provinces) => {
    const app = await startApp();
    const updateLocation = jest.fn();
    app.render(<TrafficForm onSave={() => {}} provinces={known} updateLocation={updateLocation} />);
    await wait();
    return { app, updateLocation, asked: network.hold(/regions\/\d/) };
  };

  test('only the last pick’s areas count, and "ALL" is saved under the province’s name', async () => {
    const { updateLocation, asked } = await open();
    await press(/SelectProvince/, 'Province 1', /SelectProvince/, 'Province 2');
    // Answered in reverse, so that the first province's areas arrive last and would replace the
    // right ones if they counted.
    await asked[1]?.answer(all('2'));
    await asked[0]?.answer(all('1'));
    await press(/SelectArea/, 'ALL', /AlertSwitch$/, 'Save location');
    expect(updateLocation.mock.calls).toEqual([[{ ...area, id: 'fake2', name: 'Province 2' }]]);
    // The form was given its provinces and has no reason to ask for them.
    expect(network.calls(/provinces/)).toEqual([]);
  });

  test('after a failed request the former province’s areas are gone', async () => {
    const { app, updateLocation, asked } = await open();
    await press(/SelectProvince/, 'Province 1');
    await asked[0]?.answer(all('1'));
    await press(/SelectArea/, 'ALL', /SelectProvince/, 'Province 2');
    await asked[1]?.answer({ status: 500 });
    // Opens the area picker again: "ALL" of the first province must be gone, and saving must be
    // refused.
    await press(/SelectArea/, 'Save location');
    expect([screen.queryByText('ALL'), updateLocation.mock.calls]).toEqual([null, []]);
    expect(app.snackbars).toEqual(['Unable to get region list by province', 'Please select a valid province and area']);
  });

  test('provinces that are no list are told, and not kept', async () => {
    network.answer('GET /v2/traffic/provinces', { data: {} });
    const { app } = await open([]);
    // Told once, and the store keeps its empty record instead of taking the bad answer.
    expect([app.snackbars, app.getState().traffic.provinces]).toEqual([['Unable to get province list'], {}]);
  });
});
