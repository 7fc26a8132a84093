/*
 * Two readers go through the questions and answers: one searches, shares an answer and submits a
 * question, the other filters an expert's answers and ends at an advice column. Each journey
 * chooses its scene before it opens the app, because a new scene forgets faults and recorded
 * requests. The services are used in both directions: a fault makes one request fail so that the
 * retry can be tried, and the recorded requests show what the app really asked. The steps lean on
 * the state that earlier ones left, so their order matters.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { atRest, cards, drag, inReach, says, scrollBy, scrollTo, tab, words } from './reading';

/**
 * A string matches any accessible name that contains it, in upper or lower case; pass an anchored
 * expression where the name must begin with a word.
 */
const button = (page: Page, name: string | RegExp) => inReach(page.getByRole('button', { name }));
const questions = (page: Page) => inReach(page.getByTestId('expertQuestion'));

test('a reader searches the answers, shares one and asks a question of her own', async ({
  open,
  page,
  services,
  picture,
}) => {
  await services.scene('ordinary-day');
  // An init script runs before the page's own scripts, so it must be added before `open`. The
  // replacement resolves like a completed share and leaves the address in the session storage,
  // where the test reads it later.
  await page.addInitScript(() => {
    navigator.share = async (shared) => sessionStorage.setItem('shared', shared?.url ?? '');
  });
  await open({ link: '/vitorin/' });
  await page.getByRole('tab', { name: 'ASK THE EXPERTS' }).click();
  await expect(words(page, "See all Q&A's").first()).toBeVisible();
  await picture('experts-listing');

  const search = page.getByPlaceholder('Search health advice');
  await search.fill('slee');
  // Waits for the first term's answers, so that the longer term has a filled list to replace.
  await expect(questions(page)).not.toHaveCount(0);
  await search.fill('sleep');
  await picture('experts-search');
  // The index counts from zero: this is the 21st question, far enough down to make the list ask
  // for further pages.
  await scrollTo(questions(page).nth(20));
  // The answers to "slee" may have gone on to a second page, too.
  const further = (await services.requests('v1SearchSearchTermGet')).filter(({ path }) => path.endsWith('/sleep'));
  // Pages 2 and 3 must be asked once each and in order; a repeated page 2 would show here. The
  // slice allows for a fourth page that is already on its way.
  expect(further.map(({ query }) => query).slice(0, 2)).toEqual([{ pageNumber: '2' }, { pageNumber: '3' }]);

  // A list that still moves keeps the touch.
  await atRest(questions(page).nth(20));
  await drag(page, [340, 500], [40, 500]);
  await expect(page.getByRole('tab', { name: 'ARTICLES' })).toHaveAttribute('aria-selected', 'true');
  await atRest(cards(page).first());
  // A ratio of 1 asks for the whole search field, which has to stay in view when the tab changes.
  await expect(search).toBeInViewport({ ratio: 1 });
  await picture('experts-articles');
  await page.getByRole('tab', { name: 'EXPERTS', exact: true }).click();

  // Set before the field is filled, since typing sets off the request. It fails once only, so the
  // retry gets a real answer.
  await services.fault({ operation: 'v1SearchDomainDomainNameSearchTermGet', status: 500, times: 1 });
  await search.fill('last cup');
  await expect(button(page, 'Please try again')).toBeInViewport({ ratio: 1 });
  await button(page, 'Please try again').click();
  await button(page, /When should I have my last cup/).click();
  await expect(words(page, /Half of the caffeine/)).toBeVisible();
  await button(page, 'Share').click();
  const shared = await page.evaluate(() => sessionStorage.getItem('shared') ?? '');
  expect(shared).toMatch(/\/vitorin\/experts\/Sleep\/The-Last-Coffee$/);
  // This fetch runs in the test's process and not in the browser, so the answer's text must be in
  // the server's response itself, without any script of the page.
  expect(await (await fetch(shared)).text()).toContain('Half of the caffeine');
  await page.goBack();

  await button(page, 'cancel search').click();
  await button(page, 'Ask a question').first().click();
  const form = page.getByRole('dialog');
  await atRest(form);
  // Submitted while still empty, to see the missing subject named.
  await button(page, 'Submit').click();
  await expect(words(page, 'Please enter a subject.')).toBeVisible();
  await picture('experts-ask');
  await form.getByLabel('Subject').fill('Owls');
  await form.getByLabel('Enter your question').fill('Can I become a morning person?');
  // The link covers the form with a web page. Going back must bring the form back with both fields
  // filled, which the body of the sent question proves further down.
  await form.getByRole('link').click();
  await expect(inReach(page.locator('iframe'))).toBeInViewport();
  await page.goBack();
  await services.fault({ operation: 'v1QuestionSubmitPost', status: 500, times: 1 });
  await button(page, 'Submit').click();
  await says(page, 'Oops, something went wrong. Please try again.');
  // The double click must send one question. With the failed attempt before it that makes [500,
  // 200]; a second sending would add a third entry.
  await button(page, 'Submit').dblclick();
  await expect(form).toHaveCount(0);
  await says(page, 'You have successfully submitted your question.');
  const sent = await services.requests('v1QuestionSubmitPost');
  expect(sent.map(({ status }) => status)).toEqual([500, 200]);
  expect(sent[1]?.body).toEqual({
    title: 'Owls',
    question: 'Can I become a morning person?',
    expertId: 'expert-1',
    expertPermatitle: 'dr-ayanda-khuzwayo',
  });
});

test('a reader goes from Discover through all of an expert’s answers, filters them and finds the advice column', async ({
  open,
  page,
  services,
  picture,
}) => {
  await services.scene('ordinary-day');
  await open();
  await tab(page, 'Discover');
  await scrollTo(button(page, /Annelise Brandt/));
  await expect(button(page, /Hester Louw/)).toHaveCount(0);
  await picture('experts-discover');
  await button(page, /Annelise Brandt/).click();
  await atRest(button(page, 'Filter answers'));
  await picture('expert-answers');

  // Found by its count of views, this text tells whether the expert's card is on the screen.
  const card = words(page, '36904 views');
  await scrollTo(button(page, /good for the heart/));
  await expect(card).not.toBeInViewport();
  // Three pages arrive and the 404 ends the list. The exact comparison also fails if the app goes
  // on asking after the 404.
  await expect
    .poll(async () => (await services.requests('v1QuestionExpertPermatitlePermatitleGet')).map(({ status }) => status))
    .toEqual([200, 200, 200, 404]);
  // A negative distance scrolls up. A short way up brings the card back while the filter button,
  // higher on the page, stays out of view; scrolling down hides the card again.
  await scrollBy(page, -400);
  await expect(card).toBeInViewport();
  await expect(button(page, 'Filter answers')).not.toBeInViewport();
  await picture('expert-docked');
  await scrollBy(page, 300);
  await expect(card).not.toBeInViewport();

  await scrollBy(page, -5000);
  await button(page, 'Filter answers').click();
  await button(page, 'More under Health').click();
  await picture('experts-filter');
  await services.fault({ operation: 'v1QuestionCategoryPermatitleCategoryGet', status: 500, times: 1 });
  await button(page, /^Iron/).click();
  await button(page, 'Please try again').click();
  await expect(questions(page)).toHaveCount(2);
  await expect(button(page, 'Filtered')).toBeVisible();
  await button(page, /I am 24/).click();
  await expect(words(page, 'lentils or beans every day')).toBeVisible();
  await picture('expert-question');
  await page.goBack();
  // The button's name carries the state: "Filter answers" without a filter, "Filtered" with one.
  await button(page, 'Filtered').click();
  await button(page, 'REMOVE').click();
  await expect(words(page, 'No filter')).toBeVisible();
  await button(page, 'Close').click();

  // The link goes to the app that is already running, so this also tries a change of site without
  // a restart.
  await services.openLink('/brisel/');
  await page.getByRole('tab', { name: 'ASK MARIKE' }).click();
  await expect(words(page, 'Marike du Toit', { exact: true })).toBeInViewport();
  await expect(button(page, /rearranges my cupboards/)).toBeAttached();
  await picture('advice-column');
});
