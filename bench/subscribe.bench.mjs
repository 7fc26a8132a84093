// On a processor four times slower: from "Subscribe" to the plans, from the signature's answer to a card form that can
// be used, and from a key in the debit-order form to its character.
//   npm run bench -- subscribe, or node bench/subscribe.bench.mjs [ADDRESS of a running app]
import { inApp, median, report, slowed, timePress } from './browser.mjs';

const button = (page, name) => page.getByRole('button', { name, exact: true }).last();

await timePress('plans', { press: (page) => button(page, 'Subscribe'), drawn: '[role="radio"]', under: 300 });

await inApp({ as: 'registered' }, async (page) => {
  for (const name of ['Subscribe', 'Subscribe now', 'Subscribe using email']) await button(page, name).click();

  const cardForm = async () => {
    const time = await slowed(page, async () => {
      const signed = page.waitForResponse((answer) => /getrsasignature/.test(answer.url()));
      await button(page, 'Credit / Debit Card').click();
      await signed;
      const start = performance.now();
      const form = page.frameLocator('iframe[title="Credit / Debit Card"]').frameLocator('iframe');
      await form.getByLabel('Card number').focus();
      await form.getByLabel('Card number').evaluate(async (field) => {
        while (!field.offsetHeight || !innerHeight) await new Promise((next) => setTimeout(next, 5));
      });
      return performance.now() - start;
    });
    await page.goBack();
    await page.waitForTimeout(700);
    return time;
  };
  report('card form', await median(cardForm), { unit: 'ms after the signature', under: 2000 });

  await button(page, 'Debit Order').click();
  const field = page.getByPlaceholder('Account Number');
  await field.click();
  await page.waitForTimeout(1000);
  const key = async () => {
    await field.evaluate((input) => {
      window.typed = new Promise((done) => {
        const painted = ({ timeStamp }) =>
          requestAnimationFrame(() => setTimeout(() => done(performance.now() - timeStamp)));
        input.addEventListener('keydown', painted, { once: true });
      });
    });
    await page.keyboard.press('1');
    return page.evaluate(() => window.typed);
  };
  report('character in the debit-order form', await slowed(page, () => median(key, 11)), {
    unit: 'ms after the key',
    under: 50,
  });
});
