// From the service's answer to the first paragraph that can be read, of an article of 200 paragraphs and 20 embeds,
// on a processor four times slower.
//   npm run bench -- article, or node bench/article.bench.mjs [ADDRESS of a running app]
import { inApp, median, report, slowed } from './browser.mjs';

const MOST_MS = 800;
const FIRST = 'The very first words of a long article.';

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

/** Notes when an answer with the long article arrives, and how long it then takes until it can be read. */
const watch = `{
  const send = XMLHttpRequest.prototype.send;
  XMLHttpRequest.prototype.send = function (...body) {
    this.addEventListener('load', () => {
      if (!String(this.response).includes('${FIRST}')) return;
      const answered = performance.now();
      const look = () => {
        const words = document.evaluate('//*[contains(text(), "${FIRST}")]', document).iterateNext();
        if (words?.getBoundingClientRect().height) window.untilRead = performance.now() - answered;
        else requestAnimationFrame(look);
      };
      look();
    });
    return send.apply(this, body);
  };
}`;

const lengthen = async (route) => {
  const response = await route.fetch();
  const answer = await response.json().catch(() => undefined);
  const isArticle = typeof answer?.body === 'string';
  await route.fulfill(isArticle ? { response, json: { ...answer, body: paragraphs.join('\n') } } : { response });
};

const untilRead = () =>
  inApp({ init: watch }, async (page) => {
    // The first story of a visit waits for the pager to load, which takes longer than the answer.
    await page.getByText('Trawler with 11').first().click();
    await page.getByText('RELATED ARTICLES', { exact: false }).first().waitFor({ state: 'attached' });
    await page.goBack();
    await page.route('**/articles/**', lengthen);
    const card = page.getByText('Water bill passes').first();
    await card.waitFor();
    return slowed(page, async () => {
      await card.click();
      return (await page.waitForFunction(() => window.untilRead)).jsonValue();
    });
  });

report('article, first paragraph', await median(untilRead), { unit: 'ms after the answer', under: MOST_MS });
