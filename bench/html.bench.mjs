// Reading an article's HTML into the app's elements against the bare parsing library on the same text.
//   npm run bench -- html, or node bench/html.bench.mjs [ADDRESS of a running app]
import { reportRatio } from './browser.mjs';

await reportRatio('html', 'bench-html', 4);
