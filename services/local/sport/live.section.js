/*
 * Draws the control page’s two forms: one adds a post to a live article, the other sets the state
 * of a race session. The handlers are attached first, then both lists are fetched together and
 * fill the menus.
 */
import { ask, element, onSend, openInApp } from '/kit.js';

export const title = 'Live';

const options = (choice, pairs) => choice.append(...pairs.map(([value, words]) => element('option', { value }, words)));

export async function draw(page) {
  page.innerHTML = `<h2>A new post</h2>
    <form>
      <label>Article <select name="article"></select></label>
      <label>Text <input name="text" placeholder="Empty: its next one. Or: [Goal] What a shot!"></label>
      <button type="submit">Post</button>
      <p class="open"></p>
    </form>
    <h2>A session of a race</h2>
    <form>
      <label>Race <select name="race"></select></label>
      <label>Session <select name="session"></select></label>
      <label>State <select name="status"></select></label>
      <button type="submit">Set</button>
    </form>`;
  const [post, session] = page.querySelectorAll('form');
  onSend(post, async ({ article, text }) => {
    // An empty text is left out of the request instead of being sent as an empty string.
    await ask('/live', { article, ...(text && { text }) });
    return 'Posted. The app hears of it within ten seconds.';
  });
  onSend(session, async ({ status, ...which }) => {
    await ask('/sessions', { ...which, status: Number(status) });
    return 'Set. The app hears of it within ten seconds.';
  });

  const [articles, { races, sessions, states }] = await Promise.all([ask('/live'), ask('/sessions')]);
  const { article } = post.elements;
  options(
    article,
    articles.map(({ slug, title }) => [slug, title]),
  );
  article.onchange = () => {
    const chosen = articles[article.selectedIndex];
    // With no articles nothing is selected, and the paragraph is emptied.
    post.querySelector('.open').replaceChildren(chosen ? openInApp(chosen.url) : '');
  };
  // Filling a menu from code fires no change event, so the first link is drawn by hand.
  article.onchange();
  options(
    session.elements.race,
    races.map(({ id, name }) => [id, name]),
  );
  options(
    session.elements.session,
    sessions.map((name) => [name, name]),
  );
  // `entries()` pairs each state with its index, which becomes the number sent back.
  options(session.elements.status, [...states.entries()]);
}
