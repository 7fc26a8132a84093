/*
 * A reader who isn't signed in asks for a newsletter from an article, and the request has to
 * survive signing in and paying before it is sent. The same reader then manages the newsletters
 * with switches, where a failed change must be undone on screen.
 */
import { expect, test } from './journey';
import { buySubscription } from './paying';
import { atRest, inReach, scrollTo, signIn, tab, words } from './reading';

const CHANGE = 'v1NewsletterSubscribeGroupPost';

test('a reader signs in and pays for a newsletter from an article, and then manages them all', async ({
  open,
  page,
  services,
  picture,
}) => {
  const button = (name: string) => inReach(page.getByRole('button', { name, exact: true }));
  await open();
  await tab(page, 'Search');
  await page.getByTestId(/search.*input/i).fill('How we checked a ledger');
  await page.keyboard.press('Enter');
  await words(page, 'How we checked a ledger that').click();
  await scrollTo(words(page, 'Behind the Investigation'));
  await picture('newsletter-card');
  await button('Sign up').click();
  await signIn(page, services.reader('registered'));
  await buySubscription(page);
  await atRest(words(page, 'Thank you for subscribing!'));
  await picture('newsletter-result');
  await words(page, 'Manage all your newsletters').click();
  // Exactly one request must have gone out, though the button was pressed before the sign-in and
  // the purchase.
  expect((await services.requests(CHANGE)).map(({ body }) => body)).toEqual([{ list_id: { 104: 0 } }]);
  await expect(page.getByRole('switch', { name: 'Behind the Investigation' })).toBeChecked();

  const breaking = page.getByRole('switch', { name: 'Breaking News' });
  // The answer comes a second late and is an error. The message is awaited first, so the switch is
  // checked after the failure is known, when it must be off.
  await services.fault({ operation: CHANGE, status: 500, delay: 1000, times: 1 });
  await breaking.click();
  await expect(page.getByText('Failed to subscribe to Breaking News newsletter.')).toBeVisible();
  await expect(breaking).not.toBeChecked();
  await button('DISMISS').click();
  await picture('newsletters');

  // The part after # names a section, and the page must scroll until that section's newsletter is
  // in view.
  await services.openLink('/profile/newsletters#ForSubscribers');
  await expect(words(page, 'The Long Read')).toBeInViewport();
});
