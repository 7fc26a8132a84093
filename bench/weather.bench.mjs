// On a processor four times slower: from the header's button to five cards, scrolling ten rainy cards, and what five
// saved places cost the start.
//   npm run bench -- weather, or node bench/weather.bench.mjs [ADDRESS of a running app]
import { app, inApp, longFrames, median, middleOf, report, timePress } from './browser.mjs';
import { firstCard } from './firstCard.mjs';

const BUTTON = '[data-testid$="/weatherIcon"]';
const WEATHER_CARD = '[data-testid$="/locationCard"]';

/** A script for the page: these places of the weather service are saved on the phone. */
const saving = (ids) => {
  const locations = Object.fromEntries(ids.map((id, order) => [id, { id, name: `Place ${id}`, order }]));
  const record = JSON.stringify({ locationData: JSON.stringify({ isUpdatingPrimary: false, locations }) });
  return `localStorage.setItem('persist:weather', ${JSON.stringify(record)});`;
};
const FIVE = ['3', '12', '16', '23', '95'];
const TEN = [...FIVE, '4', '5', '13', '14', '20'];

await timePress('five cards', {
  visit: { init: saving(FIVE) },
  press: (page) => page.locator(BUTTON),
  drawn: WEATHER_CARD,
  under: 600,
});

const scrolled = (reducedMotion) =>
  inApp({ init: saving(TEN) }, async (page) => {
    await page.emulateMedia({ reducedMotion });
    const json = { weatherIconNumber: 18, isDayTime: true, temperature: 14, temperatureUnit: 'C', weatherText: 'Rain' };
    await page.route(/\/weather\/current/, async (route) => route.fulfill({ response: await route.fetch(), json }));
    await page.locator(BUTTON).click();
    return (await longFrames(page, { row: WEATHER_CARD, step: 20 })).long;
  });
const still = await median(() => scrolled('reduce'), 3);
const moving = await median(() => scrolled('no-preference'), 3);
report('long frames among ten rainy cards', moving - still, {
  unit: 'more than with still skies',
  atMost: 3,
  note: `${moving} against ${still}`,
});

// In turns, so that both meet the same machine.
const started = (ids) => firstCard(app, undefined, { slowdown: 4, before: saving(ids) });
const turns = [];
while (turns.length < 7) turns.push([await started([]), await started(FIVE)]);
const [none, five] = [0, 1].map((side) => middleOf(turns.map((turn) => turn[side])));
report('from the splash to the first card with five places', five / none, {
  unit: 'times that with none',
  digits: 2,
  atMost: 1.1,
  note: `${five.toFixed(0)} ms against ${none.toFixed(0)} ms`,
});
