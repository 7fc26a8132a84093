// From the service's answer to the first paragraph that can be read, of an article of 200 paragraphs and 20 embeds,
// on a processor four times slower.
//   node bench/article.bench.mjs [ADDRESS of a running app]
import { chromium } from '@playwright/test';
import { browserPath } from '../tools/browser.mjs';

const MOST_MS = 800;
const ROUNDS = 5;
const FIRST = 'The very first words of a long article.';
const app = process.argv[2] ?? 'http://localhost:8100';

const sentence = 'The council met at <b>seven</b> and read <a href="https://example.org/minutes">the minutes</a>. ';
const embeds = [
  '<div data-embedqd="Blockquote"><div class="text">Read it first.</div><div class="citation">A clerk</div></div>',
  '<blockquote class="twitter-tweet"><p>It is closed.</p></blockquote>',
  '<table><tr><th>Place</th><th>Rain</th></tr><tr><td>Harbour</td><td>21</td></tr></table>',
  '<div data-embedqd="InfoBlock"><div class="heading">If you go</div><div class="text"><p>Take a coat.</p></div></div>',
];
const paragraphs = Array.from({ length: 200 }, (_, index) => {
  const embed = index % 10 === 9 ? embeds[((index - 9) / 10) % embeds.length] : '';
  return `<p>${index === 0 ? FIRST : ''} ${sentence.repeat(4)}</p>${embed}`;
});

const browser = await chromium.launch({ executablePath: await browserPath() });

const measure = async () => {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.route('**/articles/**', async (route) => {
    const response = await route.fetch();
    const answer = await response.json().catch(() => undefined);
    if (typeof answer?.body !== 'string') return route.fulfill({ response });
    return route.fulfill({ response, json: { ...answer, body: paragraphs.join('\n') } });
  });
  await page.addInitScript((first) => {
    const send = XMLHttpRequest.prototype.send;
    XMLHttpRequest.prototype.send = function (...body) {
      this.addEventListener('load', () => {
        if (!String(this.response).includes(first)) return;
        const answered = performance.now();
        const look = () => {
          const words = document.evaluate(`//*[contains(text(), "${first}")]`, document).iterateNext();
          if (words?.getBoundingClientRect().height) window.untilRead = performance.now() - answered;
          else requestAnimationFrame(look);
        };
        look();
      });
      return send.apply(this, body);
    };
  }, FIRST);
  await page.goto(`${app}/?full`);
  const card = page.getByText('Water bill passes').first();
  await card.waitFor({ timeout: 60_000 });
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await card.click();
  const time = await (await page.waitForFunction(() => window.untilRead, undefined, { timeout: 60_000 })).jsonValue();
  await page.close();
  return time;
};

const times = [];
for (let round = 0; round < ROUNDS; round += 1) times.push(await measure());
await browser.close();

const median = times.sort((one, other) => one - other)[times.length >> 1];
console.log(`article: first paragraph ${median.toFixed(0)} ms after the answer (under ${MOST_MS})`);
process.exitCode = median < MOST_MS ? 0 : 1;
