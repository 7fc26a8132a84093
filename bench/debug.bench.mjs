// From the tenth tap on the logo to the debug panel, and what the injector's place costs a request while it is off.
import { createServer } from 'node:http';
import { require as requireTs } from 'tsx/cjs/api';
import { middleOf, report, timePress } from './browser.mjs';

const logoOf = (page) => page.getByRole('img', { name: 'Zentora', exact: true }).first();
/**
 * Stops one short, so that the timed press is the tenth.
 */
const tapNineTimes = (page) => logoOf(page).click({ clickCount: 9 });

await timePress('the debug panel', {
  press: async (page) => {
    await page.waitForFunction(() => performance.getEntriesByName('later piece').length > 0);
    await tapNineTimes(page);
    return logoOf(page);
  },
  drawn: { text: 'Force Update Screen' },
  // The nine taps are made again after going back, so that the next timed press is once more the
  // tenth.
  back: async (page) => {
    await page.goBack();
    await tapNineTimes(page);
  },
  under: 500,
});

const { createHttp } = requireTs('../services/http.ts', import.meta.url);
const axios = requireTs('axios', import.meta.url);
/**
 * Answers at once with an empty object, so the time measured is mostly the client's own. Port 0
 * lets the system pick a free one.
 */
const server = createServer((_, answer) => answer.end('{}'));
await new Promise((listening) => server.listen(0, '127.0.0.1', listening));
/**
 * Without `proxy: false`, axios would follow proxy settings from the environment and might not go
 * straight to the local server.
 */
const settings = { baseURL: `http://127.0.0.1:${server.address().port}`, proxy: false };

const timeOf = async (http) => {
  const start = performance.now();
  for (let count = 0; count < 200; count += 1) await http.get('/');
  return performance.now() - start;
};
const ratios = [];
// Each ratio sets two runs made back to back against each other, so a slow spell tends to weigh on
// both; 240 ms against 200 ms gives 1.2. The middle of 15 ratios drops the outliers.
while (ratios.length < 15) ratios.push((await timeOf(createHttp(settings))) / (await timeOf(axios.create(settings))));
// Connections kept alive for reuse could delay the closing of the server, so they are dropped
// first.
server.closeAllConnections();
server.close();
report('200 requests with the injector off', middleOf(ratios), {
  unit: 'times the bare library',
  digits: 2,
  under: 1.2,
});
