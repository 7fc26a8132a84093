// npm run journeys -- [files and options of Playwright]: journeys on an export of the app as it is now.
//   --name NAME  of the run's folder in .run/ (default: after the first file)  --keep  on that folder's last export
import { basename, join } from 'node:path';
import { installMissing } from './install.mjs';
import { root, run } from './processes.mjs';
import { beginRun, runOptions } from './runs.mjs';

await installMissing();
const { browserPath } = await import('./browser.mjs');
const { exportForBrowser } = await import('./stack.mjs');

const { name, keep, rest } = runOptions(process.argv.slice(2));
const [first = ''] = rest;
beginRun(name ?? `journeys ${first.startsWith('-') ? '' : basename(first).replace(/\..*/, '')}`);
await exportForBrowser({ keep });
const playwright = join(root, 'node_modules', '.bin', 'playwright');
process.exit(await run(playwright, ['test', ...rest], { CHROMIUM: await browserPath() }));
