// npm run look -- SCREEN [steps]: a picture of a screen at phone size, in .run/shots/. It needs nothing running.
// SCREEN is a link into the app (an address, or a path of the site: "/sport/"), "home", or "controls" for the catalogue.
// Or it is a route name, for a screen that nothing leads to: app-v2/registerModal --params '{"email":"a@b.test"}'
// Who looks:  --as subscriber (a kind of seeded reader)  --store google  --lang af  --tablet  --text 1.5 (larger text)
//             --scene slow-evening  --config '{"featureGates":{"hasGifting":true}}'
// Steps, in the order given. WHAT is visible words, a label, a placeholder or a test id:
//             --tap WHAT  --type WHAT=TEXT  --press Enter  --scroll 600 | WHAT  --wait 2000  --shot NAME (on the way)
// And:        --out NAME  --full (the whole page)  --app ADDRESS (of one that runs already)
//             --name NAME of the run's folder in .run/  --keep (that folder's last export)
import { relative, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { installMissing } from './install.mjs';
import { fail, root } from './processes.mjs';
import { openApp } from './reader.mjs';
import { beginRun, runs, slug } from './runs.mjs';
import { serveApp } from './serve.mjs';
import { exportForBrowser, pageSettings, startServices } from './stack.mjs';

await installMissing();
const { chromium } = await import('@playwright/test');
const { browserPath } = await import('./browser.mjs');

/** The first in sight that is called so, by an exact name before a part of one; failing that, one further down. */
const find = async (what, kind = '*') => {
  const named = (exact) =>
    [page.getByText(what, { exact }), page.getByLabel(what, { exact }), page.getByPlaceholder(what, { exact })]
      .reduce((all, one) => all.or(one), page.getByTestId(what))
      .and(page.locator(`${kind}:not([inert] *, [aria-hidden="true"] *)`))
      .filter({ visible: true });
  await named(false).first().waitFor({ timeout: 20_000 });
  const all = [...(await named(true).all()), ...(await named(false).all())];
  for (const each of all) if (await each.evaluate(isOnTop)) return each;
  return all[0];
};

const isOnTop = (element) => {
  const { x, y, width, height } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
};

/** In short turns of the wheel, since a list draws its rows as they come near. */
const scroll = async (points) => {
  await page.mouse.move(size.width / 2, size.height / 2);
  for (let left = Math.abs(points); left > 0; left -= 400) {
    await page.mouse.wheel(0, Math.sign(points) * Math.min(left, 400));
    await page.waitForTimeout(150);
  }
};

const save = async (name) => {
  const path = resolve(runs, 'shots', name.replace(/(\.png)?$/, '.png'));
  await page.screenshot({ path, fullPage: option.full });
  console.log(path.startsWith(root) ? relative(root, path) : path);
};

const steps = {
  tap: async (what) => (await find(what)).click(),
  type: async (given) => {
    const [what, ...words] = given.split('=');
    await (await find(what, ':is(input, textarea)')).fill(words.join('='));
  },
  press: (key) => page.keyboard.press(key),
  scroll: async (to) => {
    if (Number(to)) return scroll(Number(to));
    const drawn = page.getByText(to).or(page.getByLabel(to)).or(page.getByTestId(to));
    const inReach = drawn.and(page.locator(':not([inert] *, [aria-hidden="true"] *)')).filter({ visible: true });
    for (let turns = 0; turns < 60 && (await inReach.count()) === 0; turns += 1) await scroll(400);
    await (await find(to)).evaluate((element) => element.scrollIntoView({ block: 'center' }));
  },
  wait: (time) => page.waitForTimeout(Number(time)),
  shot: save,
};

const ofType = (type, names) => Object.fromEntries(names.map((name) => [name, { type }]));
const {
  values: option,
  positionals,
  tokens,
} = parseArgs({
  allowPositionals: true,
  tokens: true,
  options: {
    ...ofType('string', [
      'as',
      'store',
      'lang',
      'text',
      'scene',
      'config',
      'params',
      'app',
      'out',
      'name',
      ...Object.keys(steps),
    ]),
    ...ofType('boolean', ['tablet', 'full', 'keep']),
  },
});
const [screen = 'home'] = positionals;
const asked = tokens.filter(({ name }) => Object.hasOwn(steps, name ?? ''));
const size = option.tablet ? { width: 820, height: 1180 } : { width: 390, height: 844 };

const startApp = async () => {
  beginRun(option.name ?? `look ${screen}`);
  const [services] = await Promise.all([startServices(), exportForBrowser({ keep: option.keep })]);
  if (option.scene) {
    const answer = await fetch(`${services.control}/reset`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ scene: option.scene }),
    });
    if (!answer.ok) fail(`No scene is called ${option.scene}; services/local/scenes.ts names them.`);
  }
  return (await serveApp(pageSettings(services, { showsLookPages: true }))).address;
};
if (option.app && option.scene) fail('The scene of an app that runs already is chosen at its control address.');
const app = option.app ?? (await startApp());

const browser = await chromium.launch({ executablePath: await browserPath() });
const page = await browser.newPage({ viewport: size, deviceScaleFactor: 2, hasTouch: true });
page.on('console', (message) => {
  if (['error', 'warning'].includes(message.type())) console.log(`[${message.type()}] ${message.text().slice(0, 400)}`);
});
page.on('pageerror', (error) => console.log(`[page error] ${error.message}`));

let doing = `open ${screen}`;
try {
  const isLookPage = screen === 'controls' || screen.startsWith('bench');
  const isRouteName = /^\w[^:]*$/.test(screen) && screen.includes('/');
  await openApp(page, app, {
    as: option.as,
    store: option.store,
    lang: option.lang,
    config: option.config && JSON.parse(option.config),
    params: option.params && JSON.parse(option.params),
    [isLookPage ? 'look' : isRouteName ? 'screen' : 'link']: screen === 'home' ? undefined : screen,
  });
  for (const { name, value } of asked) {
    doing = `${name} "${value}"`;
    await page.waitForTimeout(800);
    await steps[name](value);
  }
} catch (error) {
  console.log(`Could not ${doing}: ${error.message.split('\n')[0]}\nThe picture shows what there is.`);
  process.exitCode = 1;
}
await page.waitForTimeout(1500);
// The browser has no text size of the system's, so the drawn text is enlarged as a phone would lay it out.
if (option.text) {
  await page.evaluate((factor) => {
    for (const element of document.querySelectorAll('[dir="auto"]')) {
      const { fontFamily, fontSize, lineHeight } = getComputedStyle(element);
      if (/icon|korvane/i.test(fontFamily)) continue;
      element.style.fontSize = `${Number.parseFloat(fontSize) * factor}px`;
      if (lineHeight !== 'normal') element.style.lineHeight = `${Number.parseFloat(lineHeight) * factor}px`;
    }
  }, Number(option.text));
  await page.waitForTimeout(300);
}
const { as, store, lang, scene, text, tablet } = option;
await save(
  option.out ?? slug(screen, as, store, lang, scene, text, tablet && 'tablet', ...asked.map(({ value }) => value)),
);
await browser.close();
process.exit();
