// From a tap on a field to its drawn picker of 31 days, on a processor four times slower.
//   npm run bench -- picker, or node bench/picker.bench.mjs [ADDRESS of a running app]
import { timePress } from './browser.mjs';

await timePress('picker', {
  visit: { look: 'controls' },
  press: (page) => page.getByRole('button', { name: 'Open the picker' }),
  drawn: '[role="dialog"] [type="radio"]',
  back: (page) => page.getByRole('button', { name: 'Select', exact: true }).click(),
  under: 200,
});
