/*
 * A reader looks at prices in three places: the grain futures, the markets page and the Markets
 * tab within a title. The test compares what is shown with the calls the markets service has
 * recorded, and lets one call fail to try the retry.
 */
import { expect, test } from './journey';
import { cards, inReach, tab, words } from './reading';

test('a reader goes through the markets and the farm prices, and finds them within a title', async ({
  open,
  page,
  services,
  picture,
}) => {
  const label = (name: string) => inReach(page.getByRole('tab', { name }));
  const asked = async () =>
    (await services.requests()).filter(({ service }) => service === 'markets').map(({ operation }) => operation);
  await open();
  await tab(page, 'Discover');
  await page.getByRole('button', { name: 'Grain futures' }).click();
  await label('Yellow maize').click();
  // One label for each contract month, in the form "JUL 25", and nine of them in all.
  await expect(words(page, /^[A-Z]{3} \d\d$/)).toHaveCount(9);
  await picture('markets-grain');
  await page.goBack();

  await page.getByRole('button', { name: 'Markets', exact: true }).click();
  await expect(words(page, 'Rand - Dollar')).toBeVisible();
  // Kept to compare with the first card after the change to Commodities, which shows that the
  // cards in front have really been replaced.
  const first = await cards(page).first().innerText();
  await picture('markets');
  await label('Commodities').click();
  await expect(words(page, 'Brent crude')).toBeVisible();
  expect(await cards(page).first().innerText()).not.toBe(first);
  // The whole list is compared, in order. A repeated call, or one made for a tab that hasn't been
  // opened, would fail here.
  expect(await asked()).toEqual(['v1CommoditiesAfgriGet', 'v1CurrenciesGet', 'v1CommoditiesGet']);

  // Only the first call fails, so "Please try again" gets a good answer.
  await services.fault({ operation: 'v1CommoditiesAmtGet', status: 500, times: 1 });
  await label('Meat prices').click();
  await words(page, 'Please try again').click();
  await expect(words(page, 'Lamb, class A')).toBeVisible();
  await picture('markets-meat');
  await page.goBack();

  await page.getByRole('button', { name: 'Ravelport', exact: true }).click();
  await label('Markets').click();
  await label('Equities').click();
  await expect(words(page, 'All Share')).toBeVisible();
  await label('Auction prices').click();
  await label('Steenkop').click();
  await expect(words(page, 'Last Thursday')).toBeVisible();
  // The tabs are nested three deep here, and choosing Steenkop must leave the outermost on
  // Markets.
  await expect(label('Markets')).toHaveAttribute('aria-selected', 'true');
  await picture('markets-within-a-title');
});
