// Market tabs, a newsletter switch in a list of 40, and a stream with every widget, on a processor four times slower.
//   npm run bench -- widgets, or node bench/widgets.bench.mjs [ADDRESS of a running app]
import { CARD, inApp, longFrames, median, pressToDrawn, report, slowed } from './browser.mjs';

// Each run is a new start: afterwards the figures would be there before the press.
const toFigures = () =>
  inApp({}, async (page) => {
    await page.getByRole('tab', { name: 'Discover' }).click();
    await page.getByRole('button', { name: 'Markets', exact: true }).click();
    await page.getByText('Rand - Dollar').waitFor();
    await page.waitForTimeout(2000);
    return slowed(page, () => pressToDrawn(page.getByRole('tab', { name: 'Commodities' }), { text: 'Brent crude' }));
  });
report('figures of the neighbouring market', await median(toFigures, 3), { unit: 'ms after the tap', under: 250 });

await inApp({ as: 'subscriber' }, async (page) => {
  const items = Array.from({ length: 40 }, (_, at) => ({
    name: `Letter ${at}`,
    description: 'News.',
    property1: 'Daily',
    property2: String(at),
    url: 'halvex',
  }));
  const answer = (json) => (route) => route.fulfill({ json, headers: { 'access-control-allow-origin': '*' } });
  await page.route(/components\/item/, answer({ items: [{ name: 'All', items }] }));
  await page.route(/newsletter\/subscribe\//i, answer({ success: true }));
  await page.getByRole('tab', { name: 'Discover' }).click();
  await page.getByRole('button', { name: 'Newsletters', exact: true }).click();
  await page.getByRole('switch').nth(39).waitFor();
  await page.waitForTimeout(1500);
  let at = 0;
  const move = () =>
    slowed(page, () => pressToDrawn(page.getByRole('switch').nth(at++), '[role="switch"][aria-checked="true"]'));
  report('a newsletter switch', await median(move), { unit: 'ms after the tap', under: 100 });
});

const scroll = (types) => {
  const widgets = types.map((type, at) => ({
    type,
    position: 2 + at * 2,
    data: { stream: 'Mercora/Markets/Currencies/' },
  }));
  const config = { streamConfig: [{ streams: ['/zentora/topstories/mobile', '/zentora/topstories'], widgets }] };
  return inApp({ config }, async (page) => (await longFrames(page, { row: CARD, rows: 28 })).long);
};
const without = await scroll([]);
const withAll = await scroll(['Timer', 'Market', 'ElectionResult', 'MatricResultsSignup', 'MatricResultsSearch']);
report('long frames that the widgets add', withAll - without, {
  unit: '',
  atMost: 3,
  note: `${withAll} against ${without}`,
});
