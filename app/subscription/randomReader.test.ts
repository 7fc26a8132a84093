// A reader who pays at random must not break the rule: what is sent is what they saw when they agreed, who has paid can't
// pay again, a screen that waits has something to wait for, and nothing of one reader's payment reaches the next.
//
// `RUNS=500 SEED=7000 npx jest randomReader` plays others than the fixed few.
import { startReader } from './testing/randomReader';

afterEach(() => jest.restoreAllMocks());

const RUNS = Number(process.env.RUNS ?? 10);
const FIRST = Number(process.env.SEED ?? 1);
const STEPS = 30;

/** Numbers from 0 to 1, the same for the same seed. */
const diceOf = (seed: number) => {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
};

type Reader = Awaited<ReturnType<typeof startReader>>;

/** Plays what `next` names, until it names nothing or the rule is broken. */
const play = async (seed: number, next: (reader: Reader, taken: string[]) => string | undefined) => {
  const reader = await startReader();
  await reader.begin(seed % 2 ? 'plan-monthly' : 'plan-yearly');
  const taken: string[] = [];
  while (!reader.faults.length) {
    const step = next(reader, taken);
    if (step === undefined) break;
    if (await reader.take(step)) taken.push(step);
  }
  if (!reader.faults.length) await reader.end();
  return { taken, faults: reader.faults };
};

const playAtRandom = (seed: number) => {
  const roll = diceOf(seed);
  return play(seed, ({ names }, taken) =>
    taken.length < STEPS ? names[Math.floor(roll() * names.length)] : undefined,
  );
};

const replay = (seed: number, steps: string[]) => {
  const left = [...steps];
  return play(seed, () => left.shift());
};

/** Leaves out steps, many at first, for as long as the rule is still broken. */
const shorten = async (seed: number, steps: string[]) => {
  let shortest = steps;
  for (let size = Math.ceil(steps.length / 2); size >= 1; size = size > 1 ? Math.ceil(size / 2) : 0) {
    for (let at = 0; at < shortest.length; ) {
      const { taken, faults } = await replay(seed, shortest.toSpliced(at, size));
      if (faults.length && taken.length < shortest.length) shortest = taken;
      else at += size;
    }
  }
  return shortest;
};

test(
  `whatever a reader does, the rule holds (${RUNS} runs from ${FIRST})`,
  async () => {
    const broken: string[] = [];
    for (let seed = FIRST; seed < FIRST + RUNS; seed++) {
      const { taken, faults } = await playAtRandom(seed);
      if (!faults.length) continue;
      const shortest = await shorten(seed, taken);
      const { faults: last } = await replay(seed, shortest);
      broken.push(`Run ${seed}: ${last.join('; ')}\n  ${shortest.join('\n  ')}`);
    }
    expect(broken.join('\n\n')).toBe('');
  },
  60_000 + RUNS * 60_000,
);

test('a form that an earlier choice has left beneath serves no later one', async () => {
  const steps = [
    'the services become slow',
    'chooses a card',
    'follows a link with a code',
    'the services answer',
    'follows a link without a code',
    'types a code',
    'taps "Subscribe using email"',
    'chooses a card',
    'enters a card',
    'the card is checked',
  ];
  expect(await replay(0, steps)).toEqual({ taken: steps, faults: [] });
});

test('a debit order whose reader was told that it failed is not booked once the connection is back', async () => {
  const steps = [
    'chooses a debit order',
    'agrees to a debit order',
    'the connection goes',
    'the answer is lost',
    'agrees to a debit order',
    'ten seconds pass',
    'ten seconds pass',
    'the connection returns',
    'ten seconds pass',
  ];
  expect(await replay(0, steps)).toEqual({ taken: steps, faults: [] });
});
