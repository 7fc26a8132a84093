// Drawing 1,000 of the app's touch areas with text against 1,000 bare ones, in a real browser.
//   node bench/controls.bench.mjs [ADDRESS of a running app]
import { reportRatio } from './browser.mjs';

await reportRatio('controls', 'bench-controls', 2);
