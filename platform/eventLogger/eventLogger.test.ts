/*
 * Drives the event logger with fake timers and a `fetch` that notes each request and gives the
 * next of `answers`, or else 200. The logger's queue outlives a test, so each one lets enough time
 * pass to empty it.
 */
import { eventLogger } from '.';

const sent: { names: string[]; keepalive?: boolean }[] = [];
let answers: (number | Error)[];
const log = (...names: string[]) => {
  for (const name of names) eventLogger.logEvent(name, {});
};
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

beforeAll(() => {
  jest.useFakeTimers();
  globalThis.fetch = (async (_: string, { body, keepalive }: RequestInit) => {
    const { events } = JSON.parse(String(body));
    sent.push({ names: events.map(({ name }: { name: string }) => name), keepalive });
    const answer = answers.shift() ?? 200;
    if (answer instanceof Error) throw answer;
    return { status: answer };
  }) as never;
  eventLogger.initialize('https://collector.test/', 'v1/batch', 30, 2);
});
beforeEach(() => {
  sent.length = 0;
  answers = [];
});

// `a` and `b` go at once as a full batch, while `c` waits for the timer. After an outage the batch
// returns to the front: `a` and `b` go again at 30 seconds, `c` at 60.
test.each<[string, number | Error, string[][]]>([
  ['can not be reached', new Error('Network Error'), [['a', 'b'], ['a', 'b'], ['c']]],
  ['is busy', 503, [['a', 'b'], ['a', 'b'], ['c']]],
  ['refuses what a batch holds', 400, [['a', 'b'], ['c']]],
])('when the collector %s, nothing else is lost or held up', async (_, answer, expected) => {
  answers = [answer];
  log('a', 'b', 'c');
  await pass(100);
  expect(sent.map(({ names }) => names)).toEqual(expected);
});

test('a long batch does not ask to outlive its page, which browsers refuse', async () => {
  // Longer than the limit of 50,000 characters by itself.
  eventLogger.logEvent('long', { text: 'x'.repeat(70_000) });
  await pass(30);
  log('short');
  await pass(30);
  expect(sent.map(({ keepalive }) => keepalive)).toEqual([false, true]);
});
