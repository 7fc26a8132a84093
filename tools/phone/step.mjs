// One step on a new phone, in a thread of its own. Answers with what went wrong, and what the screen showed.
import { appendFileSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { setTimeout as sleep } from 'node:timers/promises';
import { parentPort, workerData } from 'node:worker_threads';
import { startApp } from './engine.mjs';
import { handsOn } from './hands.mjs';

const { file, index, system, bundle, declarations, services, logFile } = workerData;
const step = [(await import(file)).default].flat()[index];
const {
  as,
  link,
  route,
  tap = [],
  see = [],
  errand,
  scene = 'ordinary-day',
  config,
  store,
  build,
  warns = [],
  ...unknown
} = step;

/** Until @react-navigation/stack and `afterInteractions` do without it. */
const KNOWN_WARNING = /^InteractionManager has been deprecated/;

const log = (words) => appendFileSync(logFile, `${(performance.now() / 1000).toFixed(1)} ${words}\n`);
let map;
/** Places in the bundle as places in the sources. */
const readable = (words) =>
  words.replace(/bundle:(\d+):(\d+)/g, (place, line, column) => {
    map ??= new SourceMap(JSON.parse(readFileSync(`${bundle}.map`, 'utf8')));
    const { originalSource, originalLine } = map.findEntry(line - 1, column - 1);
    return originalSource ? `${originalSource.replace(/^\//, '')}:${originalLine + 1}` : place;
  });

let phone;
/** By their first line: an error is told twice, the second time with its stack. */
const problems = new Map();
const finish = () =>
  parentPort.postMessage({ problems: [...problems.values()].map(readable), words: phone?.words() ?? [] });
const complain = (words, stack = []) => {
  const places = stack.slice(0, 6).map(({ lineNumber, column }) => `\n    at bundle:${lineNumber}:${column + 1}`);
  log(words);
  if ([KNOWN_WARNING, warns].flat().some((expected) => words.match(expected))) return;
  const isModule = /Cannot find native module|could not be found\. Verify/.test(words);
  const hint = isModule ? '\nGive it a line in tools/phone/standIns.mjs.' : '';
  // What follows from the first problem is told with it; nobody waits for the step's patience to end.
  if (problems.size === 0) setTimeout(finish, 500);
  const lines = words.replace('console.error: ', '').split('\n');
  problems.set(lines[0], lines.slice(0, 8).join('\n') + (hint || places.join('')));
};
const complainOf = (error) => complain(String(error?.stack ?? error));
process.on('uncaughtException', complainOf).on('unhandledRejection', complainOf);

const tell = async (address, method, body) => {
  const answer = await fetch(address, {
    method,
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
  if (!answer.ok) throw new Error(await answer.text());
};

try {
  if (Object.keys(unknown).length) throw new Error(`A step has no "${Object.keys(unknown)}".`);
  if (!errand && [see].flat().length === 0) throw new Error('A step needs something to see, or an errand.');
  await tell(`${services.control}/reset`, 'POST', { scene });
  if (config) await tell(services.addresses.remoteConfig, 'PATCH', config);
  // What a phone without Google's services has in their place.
  const openId = { id: '00000000-0000-4000-8000-000000000002', isLimitAdTrackingEnabled: false };
  await tell(`${services.addresses.recorder}/answers/huawei ads/open advertising id`, 'PUT', openId);
  const settings = { addresses: services.addresses, store, build };
  phone = handsOn(startApp({ system, bundle, declarations, settings, complain, log }), services);
  await phone.until(() => phone.exported('getNavigator')()?.getCurrentRoute(), 'The app did not come past its splash.');
  if (as) await phone.signIn(as);
  if (link) await phone.link(link);
  if (route) await phone.route(...[route].flat());
  for (const what of [tap].flat()) await phone.tap(what);
  for (const what of [see].flat()) await phone.see(what);
  await errand?.(phone);
  // What the last screen has begun may still go wrong.
  await sleep(500);
  if (phone.keepsRoom()) complain('A page keeps the room that it made for the keyboard, which has gone.');
} catch (error) {
  complain(/bundle:/.test(error.stack) ? error.stack : error.message);
}
finish();
