/*
 * Plays the comments under an article from both sides: a subscriber who replies, reacts, edits and
 * gives an article away, and a server that refuses or sends hostile text. Tests act through the
 * page and then look at the cards, and where the wire matters, at the requests the services
 * recorded. Faults are set before the step that should meet them. Reopening the app, or moving to
 * another article and back, shows what was kept.
 */
import type { Page } from '@playwright/test';
import { button } from './dialogs';
import { expect, test } from './journey';
import { atRest, back, inReach, says, scrollTo, words } from './reading';

/**
 * Finds a card by any part of its text, writer and button labels included, so the words must fit
 * one loaded comment wherever a single card is needed.
 */
const comment = (page: Page, text: string) => inReach(page.getByTestId('comment')).filter({ hasText: text });

test('a subscriber joins the discussion, and finds it all again after a restart', async ({
  open,
  page,
  services,
  picture,
}) => {
  const field = page.getByRole('textbox', { name: 'Add a comment' });
  const toArticle = async () => {
    await words(page, 'Water bill passes').first().click();
    await expect(comment(page, 'I carried water')).toBeVisible();
    // Comments that arrive late can still push the button along, so the click waits for the first
    // of them and for the button to rest.
    await atRest(inReach(page.getByTestId(/goToComments/i)));
    await inReach(page.getByTestId(/goToComments/i)).click();
    await expect(comment(page, 'I carried water')).toBeInViewport();
  };
  await open({ as: 'subscriber' });
  await toArticle();
  await picture('comments-top');

  // A reply begun under the article goes on on the comments screen.
  await comment(page, 'I carried water')
    .getByRole('button', { name: /^Reply/ })
    .click();
  await expect(field).toBeFocused();
  await expect(words(page, 'Reply to nomsa_d as johanv.').last()).toBeVisible();
  await button(page, 'POST').click();
  await expect(words(page, 'Please enter your reply.')).toBeVisible();
  await field.fill('So did my mother.\nShe still <b>rinses</b> nothing twice, and waters the beans with what is left.');
  await picture('comments-reply');
  await button(page, 'POST').click();
  await expect(comment(page, 'nomsa_d So did my mother.')).toContainText('MY COMMENT');
  // A reply is followed by a single getComment, whereas the new comment further down is followed
  // by another getStory.
  await expect.poll(async () => (await services.requests('getComment')).length).toBe(1);
  // The typed line break has become a br element, and the b tags are gone while their word stays.
  expect((await services.requests('createReply'))[0]?.body).toMatchObject({
    variables: { input: { body: expect.stringContaining('<div>So did my mother.<br />She still rinses nothing') } },
  });

  const farmer = comment(page, 'I borrowed over 20 years');
  // The reader's own Respect counts at once or later, but after the restart it must read
  // 'Respected 97', one more than the 96 here.
  await farmer.getByRole('button', { name: 'Respect 96' }).click();
  await comment(page, 'R18.4 billion').getByRole('button', { name: 'Report' }).click();
  await button(page, 'Load more replies…').last().click();
  await expect(comment(page, 'More sense here')).toBeVisible();
  await button(page, 'Load more of this conversation…').last().click();
  const shown = await page.getByTestId('comment').count();
  await button(page, 'Load more…').click();
  // More than shown + 9 means that at least ten cards were added.
  await expect.poll(() => page.getByTestId('comment').count()).toBeGreaterThan(shown + 9);
  await expect(button(page, 'Load more…')).toBeEnabled();
  await picture('comments');

  // With the keyboard alone.
  const reloads = async () => (await services.requests('getStory')).length;
  // Opening the comments has already asked for the story, so the count is taken here and posting
  // must raise it by one.
  const before = await reloads();
  await field.fill('Sign it, Madam Presidnet.');
  // Tab has to lead from the field straight to the button that posts, which Enter then presses.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect.poll(reloads).toBe(before + 1);
  await expect(words(page, 'All comments (344)')).toBeVisible();
  await expect(comment(page, 'Presidnet')).toBeInViewport();
  await comment(page, 'Presidnet').getByRole('button', { name: 'EDIT' }).click();
  await expect(field).toBeHidden();
  // The exact name matters: without it 'Comment' would also match 'Add a comment'.
  await page.getByRole('textbox', { name: 'Comment', exact: true }).fill('Sign it, Madam President.');
  await picture('comments-edit');
  await button(page, 'UPDATE').click();
  await says(page, 'Your comment has been edited');

  await open();
  await toArticle();
  await button(page, 'View all comments').click();
  // farmer is a locator, looked up anew at each use, so it finds the card of the reopened app too.
  await expect(farmer.getByRole('button', { name: 'Respected 97' })).toBeVisible();
  await expect(comment(page, 'R18.4 billion').getByRole('button', { name: 'Reported' })).toBeDisabled();
  await expect(comment(page, 'Madam President.')).toContainText('MY COMMENT');

  await field.click();
  await inReach(page.getByRole('link', { name: 'Update your username?' })).click();
  await expect(inReach(page.getByRole('heading', { name: 'My Comments' }))).toBeVisible();
});

test('what the comment server refuses comes back to its writer, who may look at another article meanwhile', async ({
  open,
  page,
  services,
  picture,
}) => {
  const failure = words(page, 'There was an error contacting the comments server');
  const field = inReach(page.getByRole('textbox', { name: 'Add a comment' }));
  // The less-than sign and the line break must come through the detour and the refusal unchanged,
  // and the sign must not swallow the text after it as a tag would.
  const typed = 'Anything <R500 a month is fair.\nAsk Miriam.';
  await open({ as: 'subscriber' });
  await scrollTo(words(page, 'The ledger, the locksmith'));
  await words(page, 'The ledger, the locksmith').first().click();
  await scrollTo(button(page, 'View all comments'));
  await button(page, 'View all comments').click();

  await field.fill(typed);
  // Follows a link in someone's comment while the reader's own text is still unsent.
  await comment(page, '71 of 74 to the cent').getByRole('link').click();
  await expect(field).toBeHidden();
  await atRest(inReach(page.getByRole('heading', { name: /How we checked a ledger/ })).first());
  await scrollTo(button(page, 'View all comments'));
  await button(page, 'View all comments').click();
  await expect(words(page, 'All comments (21)')).toBeVisible();
  // Text belongs to its article: the field here is empty, while the first article's field has kept
  // what was typed.
  await expect(field).toHaveValue('');
  // The first step leaves this article's comments, the second leaves the article for the comments
  // it was opened from.
  await back(page);
  await back(page);
  await expect(comment(page, '71 of 74 to the cent')).toBeVisible();
  await expect(field).toHaveValue(typed);

  // An answer without data must count as a refusal even though its list of errors is empty. It is
  // given once, so the second POST goes through with the text still in the field.
  await services.fault({ operation: 'createComment', body: { errors: [] }, times: 1 });
  await button(page, 'POST').click();
  await expect(failure).toBeVisible();
  await expect(field).toHaveValue(typed);
  await picture('comments-refused');
  await field.click();
  await button(page, 'POST').click();
  await expect(comment(page, 'Anything <R500 a month is fair.')).toContainText('MY COMMENT');
  await says(page, 'Your comment has been submitted');
  await expect(field).toHaveValue('');

  await services.fault({ operation: 'editComment', body: { errors: [] }, times: 1 });
  const mine = comment(page, 'Anything <R500');
  await mine.getByRole('button', { name: 'EDIT' }).click();
  const editor = page.getByRole('textbox', { name: 'Comment', exact: true });
  await editor.fill('Anything below R500 is fair.');
  await button(page, 'UPDATE').click();
  await expect(failure).toBeVisible();
  // The editor has to stay open with the new wording, since the second UPDATE sends it without any
  // retyping.
  await expect(editor).toHaveValue('Anything below R500 is fair.');
  await picture('comments-edit-refused');
  await editor.click();
  await button(page, 'UPDATE').click();
  await says(page, 'Your comment has been edited');
});

test('a subscriber gives an article away, and the friend reads it whole', async ({ open, page, services, picture }) => {
  // Only the first attempt to give the article fails; the number of articles left can still be
  // read.
  await services.fault({ operation: 'v1GiftedArticlePost', status: 500, times: 1 });
  await open({ as: 'subscriber' });
  await scrollTo(words(page, 'The ledger, the locksmith'));
  await words(page, 'The ledger, the locksmith').first().click();
  await inReach(page.getByRole('button', { name: /Share this subscriber article/ })).click();
  const address = page.getByLabel('Recipient email address');
  await expect(words(page, 'You have 5 articles left')).toBeVisible();
  await address.fill('friend@readers.test');
  await button(page, 'Share this article').click();
  await says(page, 'An unknown error occurred attempting to share');
  await expect(address).toHaveValue('friend@readers.test');
  await picture('gift');
  // The failed attempt mustn't use up a gift: the count goes from 5 to 4 only after this one.
  await button(page, 'Share this article').click();
  await expect(address).toHaveValue('');
  await expect(words(page, 'You have 4 articles left')).toBeVisible();
  await services.openLink('/subscription/account/gifting');
  await expect(words(page, 'You have 4 more subscriber articles left')).toBeVisible();
  await picture('gifts-left');

  const [mail] = await (await fetch(`${services.control}/mails`)).json();
  // The friend's phone knows nobody.
  const { origin } = new URL(page.url());
  // Leaves the app before clearing, so that it can't write its state back. The origin was read
  // beforehand because a blank page has none of its own.
  await page.goto('about:blank');
  // A DevTools session, which Playwright offers for Chromium only, clears the origin's cookies and
  // storages in one call.
  const browser = await page.context().newCDPSession(page);
  await browser.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
  await open({ link: mail.link });
  await expect(words(page, 'The pencil was Miriam Solomons')).toBeVisible();
  // Only subscribers can give it on.
  await inReach(page.getByRole('button', { name: /Share this subscriber article/ })).click();
  await expect(page.getByRole('dialog')).toContainText('You have 0 articles left');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The gift opens the article but signs nobody in, so Respect brings up a dialog for this reader.
  await comment(page, 'I taught at Kiewietkloof')
    .getByRole('button', { name: /^Respect/ })
    .click();
  await expect(page.getByRole('dialog')).toContainText('Share your views on the news');
});

test('hostile comments run nothing and stay in their cards', async ({ open, page, services, picture }) => {
  // Every payload below carries this one line, so the page's title alone tells whether the script,
  // the image's error handler or the link ran.
  const script = 'document.title = "ran"';
  // The first comment tries the layout with 2000 unbroken letters in both name and body; the
  // second tries markup that would run code.
  const nodes = [
    { id: '1', author: { username: `<script>${script}</script>${'n'.repeat(2000)}` }, body: 'w'.repeat(2000) },
    {
      id: '2',
      body: `<img src=x onerror='${script}'><script>${script}</script> <a href='javascript:${script}'>Win</a>`,
    },
  ];
  const story = { id: 'a', isClosed: true, commentCounts: { totalPublished: 2 }, comments: { nodes } };
  await services.fault({ operation: 'getStory', body: { data: { story } } });
  await open({ link: '/politics/parliament-water-bill-20250101' });
  // A javascript address does nothing until it is followed, so the link has to be clicked before
  // the title is checked.
  await comment(page, 'Win').getByRole('link').click();
  await picture('comments-hostile');
  // scrollWidth includes content that overflows, so a long word that didn't break would push it
  // far beyond 390.
  expect(await comment(page, 'www').evaluate(({ scrollWidth }) => scrollWidth)).toBeLessThan(390);
  await expect(words(page, 'Comments are closed.')).toBeVisible();
  await expect(page).not.toHaveTitle('ran');
});
