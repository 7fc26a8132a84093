// npm run journeys -- [files and options of Playwright]: journeys on a fresh export of the app.
//   --keep  on the export that is there already
import { join } from 'node:path';
import { installMissing } from './install.mjs';
import { root, run } from './processes.mjs';

await installMissing();
const { browserPath } = await import('./browser.mjs');
const { exportForBrowser } = await import('./stack.mjs');

const given = process.argv.slice(2);
if (!given.includes('--keep')) await exportForBrowser();
const args = ['test', ...given.filter((argument) => argument !== '--keep')];
process.exit(await run(join(root, 'node_modules', '.bin', 'playwright'), args, { CHROMIUM: await browserPath() }));
