// On a processor four times slower: from the summary's answer to the billing cards, and with 200 invoices from
// "INVOICES" to the first rows and from a tap to its tick.
//   npm run bench -- my-subscription, or node bench/my-subscription.bench.mjs [ADDRESS of a running app]
import { inApp, median, pressToDrawn, report, slowed } from './browser.mjs';

await inApp({ as: 'subscriber', link: '/profile' }, async (page) => {
  await page.route('**/getaccountsummary/*', async (request) => {
    const response = await request.fetch();
    const summary = await response.json();
    const invoices = Array.from({ length: 200 }, (_, index) => ({ ...summary.invoices[index % 3], id: `${index}` }));
    // The page has slid in by then.
    await page.waitForTimeout(1500);
    await request.fulfill({ response, json: { ...summary, invoices } });
  });
  const openPage = () => page.getByText('My Zentora Subscription').first().click();
  const tab = (name) => page.getByRole('tab', { name });

  const billingCards = async () => {
    const time = await slowed(page, async () => {
      await page.evaluate(() => performance.clearResourceTimings());
      await openPage();
      return page.evaluate(async () => {
        while (!document.querySelector('[data-testid$="billingAmount"]')) await new Promise(requestAnimationFrame);
        await new Promise((painted) => setTimeout(painted));
        const answer = performance.getEntriesByType('resource').findLast(({ name }) => /getaccountsummary/.test(name));
        return performance.now() - answer.responseEnd;
      });
    });
    await page.goBack();
    await page.waitForTimeout(700);
    return time;
  };
  report('billing cards', await median(billingCards), { unit: 'ms after the answer', under: 200 });

  await openPage();
  await page.getByText('Payment Method').waitFor();
  const firstRows = async () => {
    await tab('BILLING').click();
    await page.waitForTimeout(700);
    return slowed(page, () => pressToDrawn(tab('INVOICES'), '[role="checkbox"]'));
  };
  report('first of 200 invoices', await median(firstRows), { unit: 'ms after the tap', under: 300 });

  const tick = async () => {
    await page.waitForTimeout(700);
    const row = page.getByRole('checkbox', { checked: false }).first();
    return slowed(page, () => pressToDrawn(row, '[data-testid$="invoice_checked_true"]'));
  };
  report('tick', await median(tick), { unit: 'ms after the tap', under: 50 });
});
