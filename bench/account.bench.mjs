// The way to a new password on a processor four times slower: its dialog, the list of countries, a key in its search.
//   npm run bench -- account, or node bench/account.bench.mjs [ADDRESS of a running app]
import { inApp, median, report, slowed, timePress } from './browser.mjs';

const button = (page, name) => page.getByRole('button', { name, exact: true }).last();

const toSignIn = async (page) => {
  await page.getByRole('button', { name: 'bookmark', exact: true }).first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Sign in', exact: true }).click();
  return button(page, 'Forgot password?');
};
const toNumberField = async (page) => {
  await (await toSignIn(page)).click();
  await button(page, 'Reset with mobile number instead').click();
  return button(page, /^Country/);
};

await timePress('reset dialog', {
  press: toSignIn,
  drawn: { text: 'To change your password' },
  back: async (page) => {
    await button(page, 'Close').click();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await toSignIn(page);
  },
  under: 300,
});

await timePress('list of countries', {
  press: toNumberField,
  drawn: { text: 'Albania' },
  back: (page) => page.keyboard.press('Escape'),
  under: 300,
});

/** From the key until the frame that has Zambia, which the whole list hasn't drawn, is painted. */
const keyToList = (search) =>
  search.evaluate(async (input) => {
    const start = performance.now();
    document.execCommand('insertText', false, 'z');
    while (!input.closest('[aria-modal]').textContent.includes('Zambia')) await new Promise(requestAnimationFrame);
    await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)));
    return performance.now() - start;
  });

await inApp({}, async (page) => {
  await (await toNumberField(page)).click();
  const search = page.getByLabel('Search for a country');
  const time = await median(async () => {
    await search.fill('');
    await button(page, /^Albania/).waitFor();
    await page.waitForTimeout(700);
    await search.focus();
    return slowed(page, () => keyToList(search));
  });
  report('search for a country', time, { unit: 'ms after the key', under: 100 });
});
