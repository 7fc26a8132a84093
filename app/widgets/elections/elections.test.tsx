/*
 * Runs the widget inside the started app against canned answers of the network. The tests cover
 * how areas get their names, how the strip turns, what survives a restart or the end of an
 * election, and when new stories cause new requests. They share the answers set up before each
 * test and replace them where a failure is wanted.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { network, restartApp, startApp, wait } from '../../../start/testing';
import { connectionChanged } from '../../core';
import { ArticleStreamActions, StreamType } from '../../streams';
import { articles } from '../../streams/testing';
import { ArticleStreamContext } from '../../streams/ui';
import { ElectionsActions } from './actions';
import { toAreaList } from './areas';
import { ElectionResultWidget } from './ElectionResultWidget';

/**
 * The lookahead leaves out paths that go on with "item".
 */
const COMPONENT = /^GET \/v2\/components\/(?!item)/;
const RESULTS = /electiondetail\/nationalprovincial\/PNPE\/2024/i;
const party = (provinceID: number) => ({
  provinceID,
  partyAbbreviation: 'BWP',
  votePercentage: 40,
  partyColour: '#123456',
});

// The component names the election and the results follow from it. The five summaries make three
// pages: Gauteng and KwaZulu-Natal with two parties each, and Western Cape with one.
beforeEach(() => {
  network.answer(COMPONENT, {
    data: { items: [{ name: 'ElectionMetroResults', property1: 'PNPE', property2: '2024' }] },
  });
  network.answer(RESULTS, { data: { summaries: [3, 3, 4, 4, 9].map(party) } });
});

/**
 * Pages that are off screen are `aria-hidden`, and the query passes over them. It would throw if
 * more than one name matched.
 */
const area = () => screen.queryByText(/Gauteng|KwaZulu-Natal|Western Cape/)?.props.children;
/**
 * The results are asked for only after the component has answered, hence more than one wait.
 */
const open = async () => {
  const app = await startApp();
  app.render(<ElectionResultWidget />);
  await wait();
  await wait();
  return app;
};

// The third case keeps the space that follows the hyphen; the last has neither an id nor a
// description to take a name from.
test.each([
  ['PNPE', {}, 'National', 0],
  ['LGE', { municipalityID: 3003, provinceID: 3 }, 'Johannesburg', 3],
  ['LGE', { municipalityID: 7, summaryDescription: 'Results - Steenkop' }, ' Steenkop', 0],
  ['LGE', {}, '', 0],
])('in a %s election %j is named "%s"', (type, summary, areaName, areaId) => {
  expect(toAreaList([summary, {}], type)).toMatchObject([{ areaName, areaId }]);
});

test('the strip turns by itself, by its arrows and by a swipe, and opens the map of the area on screen', async () => {
  const app = await open();
  await wait(4000);
  // The press comes 4 seconds into the wait and goes from page 0 round to page 2. That page must
  // then stay for a full 5 seconds; had the old timer run on, it would have gone after one.
  fireEvent.press(screen.getByLabelText('Previous area'));
  await wait(4999);
  expect(area()).toBe('Western Cape');
  await wait(1);
  expect(area()).toBe('Gauteng');

  const strip = screen.getByTestId('electionStrip');
  fireEvent(strip, 'layout', { nativeEvent: { layout: { width: 390 } } });
  // Slightly past the boundary of 390, which must still count as page 1, KwaZulu-Natal, whose
  // province is 4.
  fireEvent(strip, 'momentumScrollEnd', { nativeEvent: { contentOffset: { x: 390.4 } } });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  fireEvent.press(screen.getByText('KwaZulu-Natal'));
  await wait();
  expect(JSON.stringify(app.seen)).toContain('/elections/map/PNPE?year=2024&level=prov&provid=4');
});

test('it is there at once after a restart, and results that come after the end of the election are dropped', async () => {
  await open();
  await wait(1000);
  screen.unmount();
  // The results are held back and the component fails with 500, so the name on screen can only
  // come from storage. A failure of this kind must not clear it.
  const results = network.hold(RESULTS);
  network.answer(COMPONENT, { status: 500 });
  const app = await restartApp();
  app.render(<ElectionResultWidget />);
  expect(area()).toBe('Gauteng');
  await wait();
  expect(area()).toBe('Gauteng');

  // A 404 does end the election. The request still under way is answered after that, and its
  // results must not bring the state back.
  network.answer(COMPONENT, { status: 404 });
  app.dispatch(ElectionsActions.electionComponentFetch());
  await wait();
  expect(results).toHaveLength(1);
  await results[0]?.answer({ data: { summaries: [party(3), party(3)] } });
  expect(app.getState().elections).toEqual({});
});

test('under stories that come after an absence the results are new, also when the line was dead meanwhile', async () => {
  const strip = (
    <ArticleStreamContext value={{ name: 'news', type: StreamType.CATEGORY }}>
      <ElectionResultWidget />
    </ArticleStreamContext>
  );
  const app = await startApp();
  // Gives the number of requests so far, first for the component and then for the results.
  const asked = async () => {
    await wait(20);
    return [network.calls(COMPONENT).length, network.calls(RESULTS).length];
  };
  app.dispatch(ArticleStreamActions.streamLoadReceived('news', articles(1)));
  app.render(strip);
  expect(await asked()).toEqual([1, 1]);
  // Outdated stories alone ask for nothing; the requests go out when the new ones arrive.
  app.dispatch(ArticleStreamActions.streamsOutdated());
  expect(await asked()).toEqual([1, 1]);
  app.dispatch(ArticleStreamActions.streamRefreshReceived('news', articles(2)));
  expect(await asked()).toEqual([2, 2]);

  // The list draws its rows again when the new stories have failed.
  app.dispatch(ArticleStreamActions.streamsOutdated());
  screen.unmount();
  app.render(strip);
  expect(await asked()).toEqual([3, 3]);
  // The line drops and returns before the stories come, and that must add one request of each
  // kind, not two.
  for (const isConnected of [false, true]) app.dispatch(connectionChanged(isConnected));
  app.dispatch(ArticleStreamActions.streamRefreshReceived('news', articles(3)));
  expect(await asked()).toEqual([4, 4]);
});
