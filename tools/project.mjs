// What would stop or spoil the app on a phone, as far as the generated Android and iOS projects tell without a build.
import { execFile } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { promisify } from 'node:util';
import semver from 'semver';
import { root } from './processes.mjs';

/** All that the app may ask of Android, and what for. */
const PERMISSIONS = {
  INTERNET: 'the services',
  ACCESS_NETWORK_STATE: 'knowing that it is offline',
  ACCESS_WIFI_STATE: 'the kind of connection',
  ACCESS_COARSE_LOCATION: 'the weather where the reader is',
  ACCESS_FINE_LOCATION: 'the same: the library asks for both',
  POST_NOTIFICATIONS: 'alerts',
  AD_ID: 'adverts',
  MODIFY_AUDIO_SETTINGS: 'listening to articles',
  FOREGROUND_SERVICE: 'listening in the background',
  FOREGROUND_SERVICE_MEDIA_PLAYBACK: 'listening in the background',
};

/** All that it may ask of iOS, by the package that asks. Without its text iOS ends the app. */
const USAGE_TEXTS = {
  NSUserTrackingUsageDescription: 'expo-tracking-transparency',
  NSLocationWhenInUseUsageDescription: 'expo-location',
};

/** Links that the app hands to other apps. iOS needs no word about the web's. */
const SCHEMES = {
  android: ['https', 'http', 'tel', 'mailto', 'market', 'appmarket', 'whatsapp'],
  ios: ['tel', 'mailto', 'itms-apps', 'whatsapp'],
};

/** Packages whose expected version can't be had, with the newest that can. */
const OTHER_VERSIONS = { 'expo-notifications': '56.0.25' };

/**
 * Resolves from the project's root, so './package.json' below is the app's own and 'expo/...'
 * comes from the app's packages, wherever the command is started.
 */
const require = createRequire(join(root, 'package.json'));
/**
 * Runs a script from Expo's bin folder with the Node that runs this one. All that it prints must
 * be one JSON text; an exit code other than 0 rejects, which ends the whole check before any fault
 * is told.
 */
const ask = async (program, ...args) => {
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const command = [`node_modules/expo/bin/${program}`, ...args, '--json'];
  return JSON.parse((await promisify(execFile)(process.execPath, command, { cwd: root, env })).stdout);
};
/**
 * The three don't need each other's answers, so they run at once. "introspect" works out what the
 * config plugins would put into the native projects without writing those, and leaves it in
 * `_internal.modResults`.
 */
const [config, ofExpo, ofOthers] = await Promise.all([
  ask('cli', 'config', '--type', 'introspect'),
  ask('autolinking', 'resolve', '-p', 'android'),
  ask('autolinking', 'react-native-config', '-p', 'android'),
]);
const {
  gradleProperties,
  manifest: { manifest },
} = config._internal.modResults.android;
const { infoPlist } = config._internal.modResults.ios;

/** Of each package with native code, its name and its Android folder. */
const linked = [
  ...ofExpo.modules.flatMap(({ packageName, projects }) => projects.map(({ sourceDir }) => [packageName, sourceDir])),
  ...Object.values(ofOthers.dependencies).map(({ name, platforms }) => [name, platforms.android?.sourceDir]),
].filter(([, folder]) => folder);

/**
 * An absent file reads as empty text, so the searches below simply find nothing in it.
 */
const read = (...path) => (existsSync(join(...path)) ? readFileSync(join(...path), 'utf8') : '');
/**
 * Gathered to the end, so that one run tells everything that is wrong.
 */
const faults = [];

// The pattern goes line by line and passes over those that begin with `//`: "  jcenter()" is a
// fault, "  // jcenter()" is not.
for (const [name, folder] of linked) {
  const scripts = readdirSync(folder).filter((file) => /\.gradle(\.kts)?$/.test(file));
  if (scripts.some((file) => /^(?!\s*\/\/).*\bjcenter\s*\(/m.test(read(folder, file))))
    faults.push(`${name} calls jcenter(), which Gradle lacks: the Android build fails.`);
}

const expected = require('expo/bundledNativeModules.json');
const { dependencies, devDependencies } = require('./package.json');
// `satisfies` wants an exact version on its left: a range such as "^1.2.3" gives false and is told
// as a fault. The exception holds for one version only; with any other the package is measured
// against Expo's again.
for (const [name, version] of Object.entries({ ...dependencies, ...devDependencies }))
  if (expected[name] && !semver.satisfies(version, expected[name]) && OTHER_VERSIONS[name] !== version)
    faults.push(`${name} is ${version}, and Expo expects ${expected[name]}.`);

for (const [key, name] of Object.entries(USAGE_TEXTS)) {
  // A text is needed only while its package is among the app's dependencies.
  if (!dependencies[name]) continue;
  if (!infoPlist[key]) faults.push(`Info.plist has no ${key}: iOS ends the app when ${name} asks.`);
  else if (infoPlist[key].includes('$(PRODUCT_NAME)')) faults.push(`${key} is the stock text, which gives no reason.`);
}
// The other way round: a text that no listed package accounts for is a fault too, such as one for
// the camera.
for (const key of Object.keys(infoPlist))
  if (key.endsWith('UsageDescription') && !USAGE_TEXTS[key])
    faults.push(`Info.plist has ${key}: switch it off at its plugin in app.json, or list it in tools/project.mjs.`);

/**
 * In the parsed manifest `$` holds an element's attributes. A tag that isn't there gives an empty
 * list, and an element without the attribute gives undefined.
 */
const attributes = (elements = [], name) => elements.map(({ $ }) => $[`android:${name}`]);
/**
 * On Android only the schemes of intents with the action VIEW count; on iOS the list in Info.plist
 * is taken as it is.
 */
const queried = {
  android: (manifest.queries ?? [])
    .flatMap(({ intent = [] }) => intent)
    .filter(({ action }) => attributes(action, 'name').includes('android.intent.action.VIEW'))
    .flatMap(({ data }) => attributes(data, 'scheme')),
  ios: infoPlist.LSApplicationQueriesSchemes ?? [],
};
for (const [system, schemes] of Object.entries(SCHEMES))
  for (const scheme of schemes)
    if (!queried[system].includes(scheme))
      faults.push(`"${scheme}:" links do nothing on ${system}: the scheme isn't among those that the app queries.`);

// The build merges the packages' manifests into the app's.
const own = manifest['uses-permission'] ?? [];
/**
 * A permission is blocked by an entry of its own with `tools:node="remove"`. Such entries stand in
 * the same list as those that ask, so their names have to be passed over below.
 */
const blocked = attributes(
  own.filter(({ $ }) => $['tools:node'] === 'remove'),
  'name',
);
const merged = linked.flatMap(
  ([, folder]) =>
    read(folder, 'src/main/AndroidManifest.xml').match(/(?<=<uses-permission[^>]*android:name=")[^"]+/g) ?? [],
);
// The set tells a permission once, however many packages ask for it. Only the last part of the
// name is looked up: "android.permission.INTERNET" is found as INTERNET.
for (const permission of new Set([...attributes(own, 'name'), ...merged]))
  if (!blocked.includes(permission) && !PERMISSIONS[permission.split('.').at(-1)])
    faults.push(`Android is asked for ${permission}: block it in app.json, or say what for in tools/project.mjs.`);

// Without the attribute Android does back up, so only a written "false" will do.
if (attributes(manifest.application, 'allowBackup')[0] !== 'false')
  faults.push("Android backs up the app's storage, with all that it keeps about the reader.");

// Looks for the key alone; its value isn't compared with anything.
if (!gradleProperties.some(({ key }) => key === 'AsyncStorage_db_size_in_MB'))
  faults.push('Android keeps nothing new once the app has stored 6 MB: AsyncStorage_db_size_in_MB is missing.');

/**
 * Finds the plugin only where it is listed as a pair of name and options. Named by a plain string
 * it has no picture to give, and the picture counts as missing.
 */
const launchScreen = config.plugins.find((plugin) => plugin[0] === 'expo-splash-screen')?.[1];
const pictures = {
  'The icon': config.icon,
  "Android's adaptive icon": config.android.adaptiveIcon?.foregroundImage,
  "The launch screen's picture": launchScreen?.image,
};
for (const [what, file] of Object.entries(pictures))
  if (!file || !existsSync(join(root, file))) faults.push(`${what} is missing: ${file ?? 'app.json names none'}.`);

if (faults.length) console.error(faults.join('\n'));
process.exit(faults.length ? 1 : 0);
