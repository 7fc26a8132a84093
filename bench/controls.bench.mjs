// Drawing 1,000 of the app's touch areas with text against 1,000 bare ones, in a real browser.
//   node bench/controls.bench.mjs [ADDRESS of a running app]
import { chromium } from '@playwright/test';
import { browserPath } from '../tools/browser.mjs';

const MOST = 2;
const app = process.argv[2] ?? 'http://localhost:8100';

const browser = await chromium.launch({ executablePath: await browserPath() });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
await page.goto(`${app}/?full&look=bench-controls`);
const { reference, ours, ratio } = JSON.parse(await page.locator('[data-look="ready"]').innerText({ timeout: 60_000 }));
await browser.close();

console.log(
  `controls: ${ours.toFixed(1)} ms against ${reference.toFixed(1)} ms bare, ratio ${ratio.toFixed(2)} (under ${MOST})`,
);
process.exitCode = ratio < MOST ? 0 : 1;
