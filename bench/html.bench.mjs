// Reading an article's HTML into the app's elements against the bare parsing library on the same text.
//   npm run bench -- html, or node bench/html.bench.mjs [ADDRESS of a running app]
import { app, onPage } from './browser.mjs';

const MOST = 4;

const { reference, ours, ratio } = await onPage(async (page) => {
  await page.goto(`${app}/?full&look=bench-html`);
  return JSON.parse(await page.locator('[data-look="ready"]').innerText({ timeout: 60_000 }));
});
console.log(
  `html: ${ours.toFixed(1)} ms against ${reference.toFixed(1)} ms bare, ratio ${ratio.toFixed(2)} (under ${MOST})`,
);
process.exitCode = ratio < MOST ? 0 : 1;
