// On a processor four times slower: from the press on a notification to the article's first paragraph, and the long
// frames on the way through an article and five loads of recommendations, beside the same way without them.
import { CARD, inApp, median, pressToDrawn, report, slowed } from './browser.mjs';

const control = process.argv[3];
const FIRST_WORDS = 'Every household in the country will have a legal right';
const ROW = '[data-testid="recommendation"]';
const ROWS_OF_A_LOAD = 6;

const ask = async (address, body) => {
  const sent = body && { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) };
  return (await fetch(address, sent)).json();
};
const { services } = await ask(`${control}/settings`);
const top = `/v2/articles/category/${encodeURIComponent('/zentora/topstories/mobile')}?pageNumber=1&pageSize=12`;
const story = (await ask(services.content.live + top)).find(({ title }) => title.startsWith('Water bill'));

const opening = () =>
  inApp({}, async (page) => {
    await page.locator(CARD).first().waitFor();
    await page.waitForTimeout(2500);
    await ask(`${control}/push`, { title: 'Water', userdata: { notificationType: 'Article', articleId: story.id } });
    const whole = await slowed(page, () => pressToDrawn(page.locator('.tray .message'), { text: FIRST_WORDS }));
    const ofService = await page.evaluate(
      (id) => performance.getEntriesByType('resource').findLast(({ name }) => name.includes(id))?.duration ?? 0,
      story.id,
    );
    return whole - ofService;
  });

/** Scrolls to the end and rests there, five times over. */
const longOnes = (isOn) => {
  const appKeyByOS = { android: 'LOCALANDROIDRECOMMEND0001' };
  const outbrainV2 = { enabledByOS: { android: isOn }, widgetIDByOS: { android: 'MB_10' }, appKeyByOS };
  return inApp({ link: story.articleUrl, config: { outbrainV2 } }, async (page) => {
    await page.getByText(FIRST_WORDS).last().waitFor();
    await page.waitForTimeout(2500);
    return slowed(page, async () => {
      // Counted all along, since the frames of a load come after the scroll has ended.
      await page.evaluate(() => {
        globalThis.long = 0;
        const count = (last) => (now) => {
          if (now - last > 51) globalThis.long += 1;
          requestAnimationFrame(count(now));
        };
        requestAnimationFrame(count(Number.NaN));
      });
      for (let load = 1; load <= 5; load += 1) {
        await page.evaluate(scrollToEnd);
        if (isOn)
          await page.waitForFunction(
            ([row, rows]) => document.querySelectorAll(row).length >= rows,
            [ROW, load * ROWS_OF_A_LOAD],
          );
        await page.waitForTimeout(500);
      }
      return page.evaluate(() => globalThis.long);
    });
  });
};

const scrollToEnd = async () => {
  let list = document.elementFromPoint(8, 500);
  while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
  while (list.scrollTop + list.clientHeight < list.scrollHeight - 10) {
    list.scrollTop += 50;
    await new Promise(requestAnimationFrame);
  }
};

report('from a notification to the first paragraph', await median(opening, 3), { under: 800 });
const without = await median(() => longOnes(false), 3);
const withThem = await median(() => longOnes(true), 3);
report('long frames that recommendations add', withThem - without, {
  unit: 'frames',
  atMost: 3,
  note: `${withThem} against ${without}`,
});
