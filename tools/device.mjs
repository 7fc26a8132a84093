// npm run android, npm run ios: the app in development mode on a phone or simulator, with everything it talks to.
//   --store other (Android without Google's services, where plans are sold)  --build beta
//   --port and --services: where to look for free ports
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { installMissing } from './install.mjs';
import { fail, freePort, isWindows, logOf, run, runQuietly } from './processes.mjs';
import { beginRun } from './runs.mjs';
import { phoneSettings, printReaders, startServices } from './stack.mjs';

const text = { type: 'string' };
const {
  values: option,
  positionals: [system],
} = parseArgs({
  allowPositionals: true,
  options: { store: text, build: text, port: { ...text, default: '8081' }, services: { ...text, default: '4100' } },
});

/** What a program prints; nothing when it is missing or fails. */
const outputOf = (command, ...args) => {
  const { status, stdout } = spawnSync(command, args, { encoding: 'utf8' });
  return status === 0 ? stdout : undefined;
};

const portsOf = ({ control, addresses }) =>
  new Set(JSON.stringify([control, addresses]).match(/(?<=:\/\/[\w.-]+:)\d+/g));

const android = () => {
  const { ANDROID_HOME, ANDROID_SDK_ROOT, JAVA_HOME } = process.env;
  const usual = ['Library/Android/sdk', 'Android/Sdk', 'AppData/Local/Android/Sdk'].map((at) => join(homedir(), at));
  const adbIn = (folder) => join(folder, 'platform-tools', isWindows ? 'adb.exe' : 'adb');
  const sdk = [ANDROID_HOME, ANDROID_SDK_ROOT, ...usual].find((folder) => folder && existsSync(adbIn(folder)));
  if (!sdk) fail('The Android SDK is missing: install Android Studio, or set ANDROID_HOME to the folder of the SDK.');
  const java = outputOf(JAVA_HOME ? join(JAVA_HOME, 'bin', 'java') : 'java', '--version');
  if (!(Number(java?.match(/\d+/)) >= 17))
    fail('Java 17 or newer is missing: install a JDK, or set JAVA_HOME to the one in Android Studio.');

  const adb = (...args) => outputOf(adbIn(sdk), ...args);
  const listed = adb('devices') ?? '';
  const phones = listed.match(/^\S+(?=\s+device\s*$)/gm);
  if (!phones && listed.includes('unauthorized')) fail('The phone waits for you to allow USB debugging on its screen.');
  if (!phones) fail('No Android phone is there: plug one in with USB debugging switched on, or start an emulator.');

  // The services' answers name their pictures by 127.0.0.1, so the phone's own ports must lead here.
  const connect = (services) => {
    for (const phone of phones)
      for (const port of portsOf(services)) {
        if (adb('-s', phone, 'reverse', `tcp:${port}`, `tcp:${port}`) === undefined)
          fail(`Port ${port} of ${phone} could not be led to this machine: try other ports, as with --services 5100.`);
        process.on('exit', () => adb('-s', phone, 'reverse', '--remove', `tcp:${port}`));
      }
  };
  process.setMaxListeners(0);
  return { env: { ANDROID_HOME: sdk }, store: option.store, connect };
};

/** The simulator shares this machine's addresses. A real iPhone has no way to them. */
const ios = () => {
  if (process.platform !== 'darwin') fail('The iOS simulator needs a Mac with Xcode.');
  if (!outputOf('xcodebuild', '-version')) fail('Xcode is missing: install it from the App Store, and open it once.');
  if (!outputOf('xcrun', 'simctl', 'list', 'devices', 'available')?.match(/\((Booted|Shutdown)\)/))
    fail("No iOS simulator is there: add one under Components in Xcode's settings.");
  if (!outputOf('pod', '--version')) fail('CocoaPods is missing: install it, as with "brew install cocoapods".');
  if (option.store) console.log('An iPhone has one store: --store changes nothing here.');
  return {};
};

const prepare = { android, ios }[system] ?? fail('Say which system: npm run android, or npm run ios.');
const phone = prepare();
await installMissing();
beginRun(system);

const expo = 'node_modules/expo/bin/cli';
const env = { ...phone.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
// Each time, since the build alone would take the folder as an earlier configuration left it.
if (await runQuietly('project', process.execPath, [expo, 'prebuild', '--no-install', '-p', system], env))
  fail(`The folder ${system}/ could not be generated; ${logOf('project')} says why.`);

const port = await freePort(Number(option.port));
// Links in the services' mails open in the browser build, which the same server has.
process.env.APP_ADDRESS = `http://localhost:${port}`;
const services = await startServices(Number(option.services));
phone.connect?.(services);

console.log(`The control page (scenes, mails, SDK calls): ${services.control}\n`);
printReaders(services);
console.log('\nThe first build takes several minutes. Ctrl-C ends everything.\n');

const code = await run(process.execPath, [expo, `run:${system}`, '--port', String(port)], {
  ...env,
  PHONE_SETTINGS: JSON.stringify(phoneSettings(services, { store: phone.store, build: option.build })),
});
if (code !== 0) fail('The app could not be built or installed; the lines above say why.');
process.exit(0);
