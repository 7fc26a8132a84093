import { navigateTo, RouteActions } from '../../navigation';

const TAPS = 10;
const WITHIN = 10_000;

// For the whole process: leaving the tab interrupts nothing.
let firstTapAt = 0;
let taps = 0;

/** Ten taps within ten seconds open the debug screen. */
export const onDebugNavigation = () => {
  const now = Date.now();
  if (taps === 0 || now - firstTapAt > WITHIN) {
    firstTapAt = now;
    taps = 0;
  }
  taps = (taps + 1) % TAPS;
  if (taps === 0) navigateTo(RouteActions.DebugV2());
};
