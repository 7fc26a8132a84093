// A live article on a processor four times slower: until its first post can be read, scrolling 300 posts, and a minute
// of polls that bring nothing.
//   npm run bench -- live, or node bench/live.bench.mjs [ADDRESS of a running app]
import { app, inApp, longFrames, median, onPage, report, slowed } from './browser.mjs';

/**
 * The full stop belongs to the match, so that a longer number beginning with the same digits would
 * not fit.
 */
const FIRST = 'Post 100.';
/**
 * Newest first: index 0 is post 100, dated now, and index 99 is post 1, dated 99 minutes earlier.
 */
const posts = Array.from({ length: 100 }, (_, index) => ({
  id: 100 - index,
  postDate: new Date(Date.now() - index * 60_000).toISOString(),
  text: `Post ${100 - index}. Gusts at the breakwater are down to 84 km/h, the first reading under 90 today.`,
}));

/**
 * Page 1 holds posts 100 to 91 and page 10 ends with post 1; from page 11 on the slice is empty.
 * The posts are built once, so repeated polls get the same ones and bring nothing new.
 */
const hundredPosts = async (route) => {
  const page = Number(new URL(route.request().url()).searchParams.get('pageNumber') ?? 1);
  await route.fulfill({ response: await route.fetch(), json: { items: posts.slice((page - 1) * 10, page * 10) } });
};

/** Notes when the first answer with posts arrives, and how long it then takes until one can be read. */
const watch = `{
  const send = XMLHttpRequest.prototype.send;
  let answered;
  const look = () => {
    const words = document.evaluate('//*[contains(text(), "${FIRST}")]', document).iterateNext();
    if (words?.getBoundingClientRect().height) window.untilRead = performance.now() - answered;
    else requestAnimationFrame(look);
  };
  XMLHttpRequest.prototype.send = function (...body) {
    this.addEventListener('load', () => {
      if (answered || !String(this.response).includes('${FIRST}')) return;
      answered = performance.now();
      look();
    });
    return send.apply(this, body);
  };
}`;

/**
 * Opens the article in a new page and gives the time until its first post, or, when `then` is
 * given, what that makes of the open article. `watch` goes in as the init script, because `send`
 * has to be wrapped before the app makes its requests.
 */
const inStorm = (then) =>
  inApp({ init: watch }, async (page) => {
    // Set before the card is pressed, so that the article's first request already gets the hundred
    // posts.
    await page.route('**/livearticle/**', hundredPosts);
    const card = page.getByText('Storm keeps west coast').first();
    await card.waitFor();
    const untilRead = await slowed(page, async () => {
      await card.click();
      return (await page.waitForFunction(() => window.untilRead)).jsonValue();
    });
    return then ? then(page) : untilRead;
  });

report('live article, first post', await median(() => inStorm(), 3), { unit: 'ms after the answer', under: 800 });

const scroll = (query) =>
  median(
    () =>
      onPage(async (page) => {
        await page.goto(`${app}/?look=bench-live${query}`);
        await page.getByText('Post 0.').waitFor();
        const { long } = await longFrames(page);
        // Finding the last post shows that the scroll got to the end of the list; a list that
        // stopped early would have few long frames and look fast. The short timeout turns that
        // case into an error.
        await page.getByText('Post 299.').waitFor({ timeout: 2000 });
        return long;
      }),
    3,
  );
const bare = await scroll('&bare');
report('300 texts in a bare list', bare, { unit: 'long frames' });
report('300 posts', await scroll(''), { unit: 'long frames', atMost: bare + 3 });

/**
 * Runs inside the page, so it can use nothing from outside its own body. At 60 frames a second
 * three frames take 50 ms, so a gap counts only when it is longer than that.
 */
const longFramesOfAMinute = async () => {
  let long = 0;
  const begun = await new Promise(requestAnimationFrame);
  for (let last = begun; last - begun < 60_000; ) {
    const now = await new Promise(requestAnimationFrame);
    if (now - last > 51) long += 1;
    last = now;
  }
  return long;
};

const whilePolling = await inStorm(async (page) => {
  // The wheel acts on what lies under the pointer, so the pointer is first put over the article.
  await page.mouse.move(200, 500);
  while (!(await page.getByText('RETURN TO TOP').count())) {
    await page.mouse.wheel(0, 800);
    await page.waitForTimeout(100);
  }
  // Lets the scrolling come to rest, so that its frames are not counted as the work of polls.
  await page.waitForTimeout(3000);
  return slowed(page, () => page.evaluate(longFramesOfAMinute));
});
report('a minute of polls with 100 posts', whilePolling, { unit: 'long frames', atMost: 0 });
