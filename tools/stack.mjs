// The local services, the page settings that lead the app to them, and the app's export.
import { createHash } from 'node:crypto';
import { cpSync, existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { deferSharedScript } from './pieces.mjs';
import { answerOf, fail, logOf, root, runQuietly, startBeside, stop } from './processes.mjs';
import { inTurn, runFolder, runs } from './runs.mjs';

/**
 * Starts the group's services on this machine. Gives their control address, the addresses and the seeded readers.
 * Without a wanted port the system hands out free ones, for which nobody can race.
 */
export const startServices = async (wantedPort = 0, name = `services-${process.pid}`) => {
  const child = startBeside(name, ['--import', 'tsx', 'services/local/main.mts'], {
    CONTROL_PORT: String(wantedPort),
  });
  const control = await new Promise((resolve) => child.once('message', resolve));
  const addresses = await (await answerOf(`${control}/settings`, 60, 'The local services')).json();
  const readers = await (await answerOf(`${control}/readers`, 60, 'The identity emulator')).json();
  return { control, addresses, readers, stop: () => stop(child) };
};

export const printReaders = ({ readers }) => {
  console.log(`Readers (password ${readers[0]?.password}):`);
  for (const { email, kind } of readers) console.log(`  ${email.padEnd(34)} ${kind}`);
};

/**
 * @param {any} services
 * @param {{ store?: string, build?: string, showsLookPages?: boolean }} [choices]
 */
export const pageSettings = ({ control, addresses, readers }, { store = 'other', build, showsLookPages } = {}) => ({
  control,
  addresses,
  readers,
  store,
  build,
  showsLookPages,
});

/** For Metro, as the JSON in PHONE_SETTINGS. Without a choice a phone has the Play Store's live build. */
export const phoneSettings = ({ addresses }, { store, build } = {}) => ({ addresses, store, build });

const named = (stem, system) => (system === 'web' ? stem : `${stem}-${system}`);

/** Where this run's export of the app is. */
export const exportFolder = (system = 'web') => join(runFolder(), named('dist', system));

const NOT_IN_THE_APP =
  /^(\.|dist|node_modules$|(bench|docs|journeys)$|services\/(local|identity)$|tools\/phone$)|\.(md|test\.tsx?)$/;

/** Changes with every file and variable that an export could be made of. */
const stateOfSources = () => {
  const hash = createHash('sha1');
  const add = (path) => {
    const file = NOT_IN_THE_APP.test(path) ? undefined : statSync(join(root, path), { throwIfNoEntry: false });
    if (file?.isDirectory()) for (const name of readdirSync(join(root, path))) add(path ? `${path}/${name}` : name);
    else if (file) hash.update(`${path} ${file.size} ${file.mtimeMs}\n`);
  };
  add('');
  return hash.update(JSON.stringify(Object.entries(process.env).filter(([name]) => /^EXPO_/.test(name)))).digest('hex');
};

/**
 * The app as it is shipped, in `exportFolder(system)`; `keep` takes the one that is there already.
 * Runs take turns and copy the latest export, which is made anew only when the sources have changed.
 */
const exportApp = async (system, { keep = false, options = [], finish }) => {
  const folder = exportFolder(system);
  if (keep && existsSync(join(folder, 'metadata.json'))) return;
  const asked = stateOfSources();
  const name = named('export', system);
  const latest = join(runs, `latest-${name}`);
  const stamp = `${latest}.sources`;
  await inTurn(name, async () => {
    const now = stateOfSources();
    if (!existsSync(latest) || !existsSync(stamp) || ![asked, now].includes(readFileSync(stamp, 'utf8'))) {
      rmSync(stamp, { force: true });
      const args = ['node_modules/expo/bin/cli', 'export', '-p', system, '--source-maps', '--output-dir', latest];
      const env = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
      const code = await runQuietly(name, process.execPath, [...args, ...options], env);
      if (code !== 0) fail(`The app could not be built for ${system}; ${logOf(name)} says why.`);
      finish?.(latest);
      writeFileSync(stamp, now);
    }
    rmSync(folder, { recursive: true, force: true });
    cpSync(latest, folder, { recursive: true });
  });
};

export const exportForBrowser = ({ keep } = {}) => exportApp('web', { keep, finish: deferSharedScript });

/** A phone's minified bundle as JavaScript, before Hermes compiles it. */
export const exportForPhone = (system, { keep } = {}) => exportApp(system, { keep, options: ['--no-bytecode'] });
