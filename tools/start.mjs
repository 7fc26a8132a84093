// npm start: the app in development mode, with everything it talks to, on this machine.
//   --store google (as the Play Store ships it)  --build beta  --port and --services: where to look for free ports
import { parseArgs } from 'node:util';
import { installMissing } from './install.mjs';
import { answerOf, freePort, logOf, startBeside } from './processes.mjs';
import { beginRun } from './runs.mjs';
import { pageSettings, printReaders, startServices } from './stack.mjs';

const text = { type: 'string' };
const { values: option } = parseArgs({
  options: { store: text, build: text, port: { ...text, default: '8100' }, services: { ...text, default: '4100' } },
});

await installMissing();
beginRun('start');
console.log('Starting the services and building the app. The first time this takes a minute…');

const port = await freePort(Number(option.port));
const address = `http://localhost:${port}`;
// Mails of the local services lead into the app.
process.env.APP_ADDRESS = address;
const services = await startServices(Number(option.services));
const settings = pageSettings(services, { store: option.store, build: option.build, showsLookPages: true });
// On loopback only, and there on 127.0.0.1, where `adb reverse` leads.
const expo = ['--dns-result-order=ipv4first', 'node_modules/expo/bin/cli'];
startBeside('app', [...expo, 'start', '--localhost', '--port', String(port)], {
  PAGE_SETTINGS: JSON.stringify(settings),
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  BROWSER: 'none',
});

const page = await (await answerOf(address, 60, 'The development server')).text();
// The first request builds a script, and names the pieces that it loads; the first reader shouldn't wait for that.
const asked = new Set();
const build = async (path) => {
  if (asked.has(path)) return true;
  asked.add(path);
  const answer = await fetch(new URL(path, address));
  const pieces = [...(await answer.text()).matchAll(/"(\/start\/pieces\/[^"]+\.bundle\?[^"]*)"/g)];
  return answer.ok && (await Promise.all(pieces.map(([, piece]) => build(piece)))).every(Boolean);
};
const script = page.match(/src="([^"]+\.bundle[^"]*)"/)?.[1]?.replaceAll('&amp;', '&');
const isBuilt = script && (await build(script));

console.log(`
${isBuilt ? 'Zentora is ready:' : `Zentora doesn't build: ${logOf('app')} says why. Once that is mended, open`}  ${address}

  Open it on a link      ${address}/?link=/sport/
  In Afrikaans           ${address}/?lang=af
  The control page       ${services.control}  (scenes, mails, SDK calls)
`);
printReaders(services);
console.log('\nCtrl-C ends everything.');
