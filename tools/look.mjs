// npm run look -- SCREEN: a picture of a screen at phone size, in .run/SCREEN.png.
// SCREEN is a link into the app (an address, or a path of the site: "/sport/"), "home", or "controls" for the catalogue.
//   --lang af  --text 1.5 (larger text)  --tablet  --full (the whole page)  --wait 2000  --tap "visible words"
//   --app ADDRESS of an app that runs already (default: the one of npm start)
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { installMissing } from './install.mjs';
import { fail, root } from './processes.mjs';

await installMissing();
const { chromium } = await import('@playwright/test');
const { browserPath } = await import('./browser.mjs');

const text = { type: 'string' };
const { values: option, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    lang: text,
    text,
    tablet: { type: 'boolean' },
    full: { type: 'boolean' },
    wait: { ...text, default: '1500' },
    tap: { ...text, multiple: true, default: [] },
    app: { ...text, default: 'http://localhost:8100' },
    out: text,
  },
});
const { app } = option;
const [screen = 'home'] = positionals;
const size = option.tablet ? { width: 820, height: 1180 } : { width: 390, height: 844 };

const query = new URLSearchParams({ full: '' });
if (option.lang) query.set('lang', option.lang);
if (screen === 'controls' || screen.startsWith('bench')) query.set('look', screen);
else if (screen !== 'home') query.set('link', screen);

const browser = await chromium.launch({ executablePath: await browserPath() });
const page = await browser.newPage({ viewport: size, deviceScaleFactor: 2, hasTouch: true });
page.on('console', (message) => {
  if (['error', 'warning'].includes(message.type())) console.log(`[${message.type()}] ${message.text().slice(0, 400)}`);
});
page.on('pageerror', (error) => console.log(`[page error] ${error.message}`));
await page.goto(`${app}/?${query}`).catch(() => fail(`No app at ${app}: run npm start first, or give --app=ADDRESS.`));
await page
  .locator('[role="tablist"], [role="heading"], [data-look="ready"]')
  .first()
  .waitFor({ timeout: 30_000 })
  .catch(() => console.log('The screen did not come within 30 seconds; this is what there is.'));
for (const words of option.tap) {
  await page.getByText(words, { exact: false }).last().click();
  await page.waitForTimeout(800);
}
await page.waitForTimeout(Number(option.wait));
// The browser has no text size of the system's, so the drawn text is enlarged as a phone would lay it out.
if (option.text) {
  await page.evaluate((factor) => {
    for (const element of document.querySelectorAll('[dir="auto"]')) {
      const { fontFamily, fontSize, lineHeight } = getComputedStyle(element);
      if (/icon|korvane/i.test(fontFamily)) continue;
      element.style.fontSize = `${Number.parseFloat(fontSize) * factor}px`;
      if (lineHeight !== 'normal') element.style.lineHeight = `${Number.parseFloat(lineHeight) * factor}px`;
    }
  }, Number(option.text));
  await page.waitForTimeout(300);
}
const name = option.out ?? `${screen.replace(/[^\w-]+/g, '-')}${option.lang ? `-${option.lang}` : ''}.png`;
await page.screenshot({ path: join(root, '.run', name), fullPage: option.full });
await browser.close();
console.log(`.run/${name}`);
