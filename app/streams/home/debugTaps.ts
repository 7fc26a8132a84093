const WINDOW = 10_000;
const ENOUGH = 10;

let openedAt: number | null = null;
let taps = 0;

/** Counts taps on any logo: true for the tenth within ten seconds of the first. */
export const countDebugTap = (now = Date.now()): boolean => {
  if (openedAt === null) {
    openedAt = now;
    taps = 0;
  }
  taps += 1;
  const isLate = now - openedAt > WINDOW;
  const isEnough = !isLate && taps >= ENOUGH;
  if (isLate || isEnough) openedAt = null;
  return isEnough;
};
