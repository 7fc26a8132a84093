/*
 * Checks what the countdown strip shows and what of it outlives a restart. Cases about the drawn
 * strip go through one helper, which sets the answer, renders, collects the words and unmounts, so
 * an app can be asked again with another answer. After a restart there is no connection, so the
 * words can then come only from what was stored. The last test skips the drawing and reads the
 * store.
 */
import { screen } from '@testing-library/react-native';
import { type Answer, network, restartApp, startApp, type TestApp, wait } from '../../../start/testing';
import { StreamTicker } from './StreamTicker';
import { getStreamTickerData, streamTickerFetch } from './slice';

const COMPONENT = /GET \/v2\/components\//;
const HOUR = 3_600_000;

const countdown = (property1: string, text = 'Vote') => ({
  data: { items: [{ name: 'Other' }, { name: 'CountdownTimer', text, property1, property2: 'Where', url: '/map/' }] },
});
const ahead = (ms: number) => new Date(Date.now() + ms).toISOString();

/** The strip's words once this answer has come. */
const strip = async (app: TestApp, answer: Answer) => {
  network.answer(COMPONENT, answer);
  app.render(<StreamTicker />);
  await wait();
  // The pattern takes texts of a single word, so a strip that draws nothing gives the empty
  // string.
  const words = screen.queryAllByText(/^\w+$/).map(({ props }) => props.children);
  screen.unmount();
  return words.join(' ');
};

// 51.5 hours are 2 days, 3 hours and 30 minutes. The extra 59 seconds are dropped in the words and
// leave room for the time the test itself takes.
test.each([
  [51.5 * HOUR + 59_000, 'Vote 2 DAYS 3 HRS 30 MINS Where'],
  [59_000, 'Vote 0 DAYS 0 HRS 0 MINS Where'],
  [-HOUR, 'Vote 0 DAYS 0 HRS 0 MINS Where'],
])('%d ms ahead reads "%s", also after a restart without a connection', async (ms, words) => {
  const app = await startApp();
  expect(await strip(app, countdown(ahead(ms)))).toBe(words);
  await wait(2000);
  expect(await strip(await restartApp(), 'no connection')).toBe(words);
});

test.each<[string, Answer, boolean]>([
  ['a failing service', { status: 500 }, true],
  ['a component that is gone', { status: 404 }, false],
  ['a component without items', { data: {} }, false],
  ['a component without a countdown', { data: { items: [{ name: 'Other' }] } }, false],
  ['an unreadable date', countdown('next Tuesday'), false],
])('after %s (%j) the strip stays: %s, and so after a restart', async (_, answer, stays) => {
  const app = await startApp();
  expect(await strip(app, countdown(ahead(HOUR)))).toContain('Vote');
  expect((await strip(app, answer)) !== '').toBe(stays);
  await wait(2000);
  expect((await strip(await restartApp(), 'no connection')) !== '').toBe(stays);
});

test('the answer to an earlier request comes too late', async () => {
  const app = await startApp();
  const held = network.hold(COMPONENT);
  app.dispatch(streamTickerFetch());
  app.dispatch(streamTickerFetch());
  await wait();
  // Answered in reverse: the second request first, then the first, whose title must not win.
  await held[1]?.answer(countdown(ahead(HOUR), 'Later'));
  await held[0]?.answer(countdown(ahead(HOUR), 'Earlier'));
  await wait();
  expect(getStreamTickerData(app.getState())?.title).toBe('Later');
});
