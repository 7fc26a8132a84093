// What checking the configuration and the stored slices adds to a start.
import { inApp, report } from './browser.mjs';

await inApp({ look: 'bench-checks' }, async (page) => {
  const cost = Number(await page.locator('[data-look="ready"]').innerText());
  report('the checks of configuration and stored slices', cost, { digits: 1, under: 10 });
});
