// The framework's account screens on a processor four times slower: the dialog, a step, and a rule's tick.
//   npm run bench -- framework-account, or node bench/framework-account.bench.mjs [ADDRESS of a running app]
import { inApp, median, report, slowed, timePress } from './browser.mjs';

const config = { journeySwitches: { isAuthOn: true } };
const button = (page, name) => page.getByRole('button', { name, exact: true }).last();

await timePress('framework sign-in dialog', {
  visit: { config },
  press: async (page) => {
    await page.getByRole('tab', { name: 'Profile' }).click();
    return button(page, 'Sign in');
  },
  drawn: { text: 'Or sign in with' },
  back: (page) => button(page, 'Close').click(),
  under: 300,
});

await timePress('framework next step', {
  visit: { config, screen: 'app-v2/signInModal' },
  press: (page) => button(page, 'Sign up for FREE'),
  drawn: { text: 'Or sign up with' },
  back: (page) => button(page, 'Sign in').click(),
  under: 300,
});

/** From a capital's key until the frame in which its rule has changed colour is painted. */
const keyToTick = (rule) =>
  rule.evaluate(async (line) => {
    const colour = () => getComputedStyle(line).color;
    const [unmet, start] = [colour(), performance.now()];
    document.execCommand('insertText', false, 'K');
    while (colour() === unmet) await new Promise(requestAnimationFrame);
    await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)));
    return performance.now() - start;
  });

await inApp({ config, screen: 'app-v2/registerCreatePasswordModal' }, async (page) => {
  const password = page.getByLabel('Password', { exact: true });
  const time = await median(async () => {
    await password.fill('');
    await page.waitForTimeout(700);
    await password.focus();
    return slowed(page, () => keyToTick(page.getByText('At least 1 uppercase')));
  });
  report('framework ticked rule', time, { unit: 'ms after the key', under: 250 });
});
