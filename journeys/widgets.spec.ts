/*
 * Uses the widgets that stand among the news: a timer that can be hidden, a strip of election
 * areas that turns by itself, and the matric page with its newsletter form and school search.
 * Links and searches end in an iframe, where the test reads the page that was opened.
 */
import { expect, test } from './journey';
import { atRest, drag, inReach, scrollTo, words } from './reading';

test('a reader closes the timer, follows the election and looks up matric results', async ({
  open,
  page,
  services,
  picture,
}) => {
  const button = (name: string) => inReach(page.getByRole('button', { name, exact: true }));
  const label = (name: string) => inReach(page.getByRole('tab', { name }));
  const shownPage = () => page.frameLocator('iframe[src*="/zentora/"]');
  await open();
  await atRest(button('Hide Matric results'));
  await picture('widgets-timer');
  await button('Hide Matric results').click();
  await expect(words(page, 'MATRIC RESULTS', { exact: true })).toHaveCount(0);

  await label('Politics').click();
  const strip = page.getByTestId('electionStrip');
  // The whole name has to be inside the viewport, because the neighbouring areas may exist beside
  // the strip's visible part. A minute leaves time for the strip to turn by itself.
  const turnsTo = (area: string) => expect(strip.getByText(area)).toBeInViewport({ ratio: 1, timeout: 60_000 });
  // The strip's top edge is taken once it has stopped moving; the drag below starts 28 pixels
  // under it, so that it lands on the strip.
  const { y = 0 } = (await atRest(strip)) ?? {};
  await picture('widgets-elections');
  // By itself it only goes forwards, so the last area comes soon by no other way.
  await turnsTo('Nelson Mandela Bay');
  await button('Previous area').click();
  await turnsTo('Cape Town');
  await drag(page, [60, y + 28], [340, y + 28]);
  await turnsTo('eThekwini');
  // The drag to the right goes back one area, and must not be taken for a swipe to the
  // neighbouring tab.
  await expect(label('Politics')).toHaveAttribute('aria-selected', 'true');
  await strip.getByText('eThekwini').click();
  await expect(shownPage().getByRole('heading', { name: 'How KwaZulu-Natal voted' })).toBeVisible();

  await services.openLink('/zentora/news/education/');
  // The status is 200 and only the body reports the failure, so an app that looked at the status
  // alone would announce success. It happens once, and the second sign-up goes through.
  await services.fault({
    operation: 'v1NewsletterSubscribenoauthGroupPost',
    status: 200,
    body: { success: false },
    times: 1,
  });
  // Expects the button to be disabled before it fills the field. Called again after the failure,
  // it thereby also checks that the form has been emptied.
  const signUp = async () => {
    await expect(button('Sign up')).toBeDisabled();
    await inReach(page.getByPlaceholder('Email address')).fill('lerato@readers.test');
    await button('Sign up').click();
  };
  await signUp();
  await expect(words(page, 'Unfortunately we could not sign you up.')).toBeVisible();
  await picture('widgets-matric');
  await signUp();
  await expect(words(page, /We will send an email to lerato@readers.test/)).toBeVisible();
  expect((await services.requests('v1NewsletterSubscribenoauthGroupPost')).at(-1)?.body).toEqual({
    list_id: { 5375: 0 },
    email: 'lerato@readers.test',
  });

  const search = page.getByPlaceholder('Start typing here');
  await scrollTo(search);
  await search.fill('Hoërskool Doornspruit');
  await picture('widgets-matric-search');
  await button('Search').click();
  await expect(shownPage().getByText('You searched for “Hoërskool Doornspruit”')).toBeVisible();
  // The search opens its result elsewhere and leaves an empty field behind.
  await expect(search).toHaveValue('');
});
