/*
 * Leads a reader from an empty weather page to a pinned place in the header: adding the current
 * location, signing in for more places, searching, and reading the forecast. Along the way it
 * checks two savings, that a card at the screen's edge isn't animated and that an icon font is
 * fetched only when the detail page needs it. The places build on each other, so the steps can't
 * change their order.
 */
import { expect, test } from './journey';
import { atRest, back, inReach, says, signIn, words } from './reading';

test('a reader adds the place where they are, signs in for more, and pins one to the header', async ({
  open,
  page,
  context,
  services,
  picture,
}) => {
  const button = (name: string | RegExp) => inReach(page.getByRole('button', { name, exact: true }));
  const header = inReach(page.getByTestId(/weatherIcon$/));
  const cards = inReach(page.getByTestId(/locationCard$/));
  const fonts: string[] = [];
  // Listens from before the start, so that a font fetched by the first screen or the list of
  // places would be noticed too.
  page.on('request', (request) => request.url().includes('MaterialCommunity') && fonts.push(request.url()));
  await context.grantPermissions(['geolocation']);
  // Position and permission have to be in place before the button is pressed, since the app asks
  // the browser for them then.
  await context.setGeolocation({ latitude: -32.6, longitude: 18 });

  await open({ config: { infoModals: [] } });
  await picture('weather-header-empty');
  await header.click();
  await atRest(button('Add your current location'));
  await picture('weather-empty');
  await button('Add your current location').click();
  await expect(cards).toContainText(['Saldervlei']);

  // One place is all that a signed-out reader keeps.
  await button('Add additional locations').click();
  await page.getByRole('dialog').getByText('Sign in', { exact: true }).click();
  await signIn(page, services.reader('subscriber'));
  await expect(cards).toContainText(['Cape Town', 'Johannesburg']);

  await button('Add additional locations').click();
  // Fails one search. The button "Please try again" then has to repeat it with the text that is
  // still in the field.
  await services.fault({ operation: 'v1WeatherSearchGet', status: 500, times: 1 });
  await inReach(page.getByLabel('search input')).fill('sa');
  await button('Please try again').click();
  await page.getByRole('switch', { name: 'remove Saldervlei' }).click();
  await expect(page.getByRole('switch', { name: 'add Saldervlei' })).toBeChecked();
  await picture('weather-search');
  await back(page);
  await expect(cards).toHaveCount(3);

  // Of three cards, the one that the screen's edge cuts stands still.
  const moves = (at: number) =>
    cards.nth(at).evaluate(async (card) => {
      // The drawing is compared with itself six frames later: an animation rewrites the SVG's
      // markup, and a card that stands still leaves it as it was.
      const before = card.querySelector('svg')?.innerHTML;
      for (let frame = 0; frame < 6; frame += 1) await new Promise(requestAnimationFrame);
      return card.querySelector('svg')?.innerHTML !== before;
    });
  await expect.poll(() => moves(0)).toBe(true);
  // Read once, and only after the first card was seen moving; a still picture before that could
  // just mean that no animation had begun.
  expect(await moves(2)).toBe(false);
  await picture('weather-locations');
  await cards.nth(2).scrollIntoViewIfNeeded();
  await expect.poll(() => moves(2)).toBe(true);

  expect(fonts).toEqual([]);
  await cards.nth(2).click();
  await atRest(words(page, '84 km/h (NW)'));
  await expect.poll(() => fonts.length).toBeGreaterThan(0);
  await picture('weather-detail');
  await page.getByRole('tab', { name: '5 DAYS' }).click();
  await atRest(words(page, '84km/h(NW)'));
  await picture('weather-week');
  await button('Pin this location to my top bar').click();
  await says(page, 'Pinned location successfully');

  await back(page);
  await button('remove weather card').first().click();
  await expect(cards).toContainText(['Johannesburg', 'Saldervlei']);
  await back(page);
  // The third card was the one opened and pinned. Removing the first place must not move the pin
  // to another.
  await expect(header).toContainText(/Saldervlei\d+℃/);
  await picture('weather-header');
});
