// The comments screen on a processor four times slower: a page of ten threads, and with 200 comments a key and a respect.
//   npm run bench -- comments, or node bench/comments.bench.mjs [ADDRESS of a running app]
import { inApp, median, middleOf, pressToDrawn, report, slowed } from './browser.mjs';

/**
 * Scoped to the comments screen, so that counting and picking by position leave out comments drawn
 * elsewhere.
 */
const COMMENT = '[data-testid="commentsScreen"] [data-testid="comment"]';
const WORDS = 'A right does not mend a pump, but it lets me take the man who did not mend it to court.';

/**
 * The text ends in the id and a semicolon, so a search for " 2.9.3;" fits exactly one comment;
 * without the semicolon it would also fit any longer id that begins the same way.
 */
const node = (id, more) => ({ id, body: `<div>${WORDS} ${id};</div>`, author: { username: `reader${id}` }, ...more });

/** Ten comments with three replies each. */
const pageOf = (id, number) => {
  // Each later page is a minute older than the one before, so the pages run from new to old.
  const createdAt = new Date(Date.now() - number * 60_000).toISOString();
  // Ten parents with three replies make 40 comments a page, so the five pages loaded below make
  // 200.
  const nodes = Array.from({ length: 10 }, (_, index) => {
    const parent = { id: `${number}.${index}` };
    const replies = [1, 2, 3].map((reply) => node(`${parent.id}.${reply}`, { createdAt, parent, depth: 1 }));
    return node(parent.id, { createdAt, replyCount: 3, replies: { nodes: replies } });
  });
  // The cursor is the page's own number, which the route below reads back from `after` and raises
  // by one. `hasNextPage` stays true, so there is a further page to ask for after each one.
  const comments = { nodes, pageInfo: { hasNextPage: true, endCursor: String(number) } };
  return { data: { story: { id, isClosed: false, commentCounts: { totalPublished: 400 }, comments } } };
};

/** In the page: from the next answer of the comment server until these words are painted. */
const answerToDrawn = async (words) => {
  const screen = document.querySelector('[data-testid="commentsScreen"]');
  // Cleared before the press, so that the last entry found below belongs to this press and not to
  // an earlier request.
  performance.clearResourceTimings();
  screen.querySelector('[aria-label="Load more…"]').click();
  while (!screen.textContent.includes(words)) await new Promise(requestAnimationFrame);
  // The loop goes on inside a frame's callback, before that frame is painted; a timeout lets the
  // painting come first.
  await new Promise((painted) => setTimeout(painted));
  const answer = performance.getEntriesByType('resource').findLast(({ name }) => name.endsWith('/graphql'));
  return performance.now() - answer.responseEnd;
};

/**
 * Types into whatever has the focus, so the comment field must have been pressed before.
 */
const keyToDrawn = async () => {
  await new Promise(requestAnimationFrame);
  const start = performance.now();
  document.execCommand('insertText', false, 'a');
  await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)));
  return performance.now() - start;
};

await inApp({ as: 'subscriber' }, async (page) => {
  await page.route('**/graphql', (route) => {
    const { query, variables } = route.request().postDataJSON();
    // Settings still come from the server and mutations get an empty answer; any other query
    // counts as one for comments. Without a cursor, `after ?? 0` gives page 1.
    if (query.startsWith('query Settings')) return route.continue();
    const json = query.startsWith('mutation') ? { data: {} } : pageOf(variables.id, Number(variables.after ?? 0) + 1);
    return route.fulfill({ json });
  });
  await page.getByText('Water bill passes').first().click();
  await page.getByRole('button', { name: 'View all comments' }).click();
  await page.getByRole('textbox', { name: 'Add a comment' }).click();

  const pages = [];
  // Opening the screen brings page 1, so the four presses bring pages 2 to 5. The words awaited
  // are those of a page's last reply: for page 2, " 2.9.3;".
  for (const number of [2, 3, 4, 5]) {
    // The wait lies outside the timing, so that work left from the page before does not count
    // towards the next.
    await page.waitForTimeout(2000);
    pages.push(await slowed(page, () => page.evaluate(answerToDrawn, ` ${number}.9.3;`)));
  }
  report('a page of ten threads', middleOf(pages), { unit: 'ms after the answer', under: 800 });

  await page.waitForTimeout(2000);
  const note = `${await page.locator(COMMENT).count()} comments`;
  report('a letter', await slowed(page, () => median(() => page.evaluate(keyToDrawn))), { under: 50, note });

  // Moves on before each press, so no comment is pressed twice: a second press would start from
  // one already respected. The first one pressed is at index 1.
  let index = 0;
  const respect = () => {
    index += 1;
    const pressed = page.locator(COMMENT).nth(index).getByRole('button').first();
    return pressToDrawn(pressed, '[data-testid="comment"] [role="button"]:first-child > [dir]:nth-child(3)');
  };
  report('a respect', await slowed(page, () => median(respect)), { under: 100, note });
});
