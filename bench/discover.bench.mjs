// From a tap to the drawn dialog of sections, and from an article's keywords to their lists, on a processor four times
// slower.
//   npm run bench -- discover, or node bench/discover.bench.mjs [ADDRESS of a running app]
import { CARD, timePress } from './browser.mjs';

await timePress('dialog of sections', {
  press: async (page) => {
    await page.getByRole('tab', { name: 'Discover' }).click();
    return page.getByRole('button', { name: /^View more/ });
  },
  drawn: '[role="dialog"] [role="link"]',
  back: (page) => page.keyboard.press('Escape'),
  under: 200,
});

await timePress("keyword's list", {
  press: async (page) => {
    await page.getByText('Water bill passes').first().click();
    return page.getByTestId(/keyword/i);
  },
  drawn: CARD,
  under: 300,
});
