// From the first press on the profile tab to its rows, to the details while the account summary takes five seconds,
// and from "Sign out" to the signed-out page, on a processor four times slower.
//   npm run bench -- profile, or node bench/profile.bench.mjs [ADDRESS of a running app]
import { inApp, pressToDrawn, report, slowed } from './browser.mjs';

await inApp({ as: 'subscriber' }, async (page) => {
  const time = async (what, pressed, drawn, under) => {
    await pressed.waitFor();
    await page.waitForTimeout(1500);
    report(what, await slowed(page, () => pressToDrawn(pressed, drawn)), { unit: 'ms after the tap', under });
  };
  await page.route(/getaccountsummary/, (route) => setTimeout(() => route.continue().catch(() => {}), 5000));
  await page.waitForFunction(() => performance.getEntriesByName('later piece').length > 0);

  const details = '[data-testid$="row_MyProfileDetails"]';
  await time('profile tab', page.getByRole('tab', { name: 'Profile' }), details, 250);
  await time('profile details', page.locator(details), '[data-testid$="profileDetailItemButton_Username"]', 300);
  await page.goBack();
  await time(
    'signed-out page',
    page.getByTestId(/signOutProfile$/),
    '[data-testid$="signUpCallToActionSignInLink"]',
    200,
  );
});
