// Reading an article's HTML into the app's elements against the bare parsing library on the same text.
//   node bench/html.bench.mjs [ADDRESS of a running app]
import { chromium } from '@playwright/test';
import { browserPath } from '../tools/browser.mjs';

const MOST = 4;
const app = process.argv[2] ?? 'http://localhost:8100';

const browser = await chromium.launch({ executablePath: await browserPath() });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
await page.goto(`${app}/?full&look=bench-html`);
const { reference, ours, ratio } = JSON.parse(await page.locator('[data-look="ready"]').innerText({ timeout: 60_000 }));
await browser.close();

console.log(
  `html: ${ours.toFixed(1)} ms against ${reference.toFixed(1)} ms bare, ratio ${ratio.toFixed(2)} (under ${MOST})`,
);
process.exitCode = ratio < MOST ? 0 : 1;
