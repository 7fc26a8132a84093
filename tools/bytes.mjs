// node tools/bytes.mjs [FOLDER]: holds an export to what may load before the splash and before the first card.
import { readFileSync } from 'node:fs';
import { kilobytesOf, scriptsOf } from './pieces.mjs';
import { exportFolder } from './stack.mjs';

/** Packages that only the later piece, or one of their own, may hold. */
const LATER = [
  'react-native-reanimated',
  'react-native-worklets',
  'react-native-gesture-handler/lib/module/index.js',
  'lottie-web',
  'hls.js',
  'htmlparser2',
  'entities',
  'libphonenumber-js',
  'countries-list',
  'country-flag-icons',
  'react-hook-form',
  'yup',
  'react-native-mask-text',
  'semver/index.js',
  '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps',
  'expo-audio',
  'expo-video',
];
/** Packages that come with home. */
const HOME = ['@react-navigation/stack', '@react-navigation/bottom-tabs', 'react-native-tab-view', 'expo-image'];

const stages = [
  { name: 'splash', before: 'the splash', limit: 650, barred: [...HOME, ...LATER] },
  { name: 'card', before: 'the first card', limit: 800, barred: LATER },
];

const scripts = scriptsOf(process.argv[2] ?? exportFolder());
const faults = [];
for (const { name, before, limit, barred } of stages) {
  const size = kilobytesOf(scripts[name]);
  console.log(`${size} KB of ${limit} before ${before}`);
  if (size > limit) faults.push(`${size - limit} KB too much before ${before}.`);
  const sources = scripts[name].flatMap((path) => JSON.parse(readFileSync(`${path}.map`, 'utf8')).sources);
  for (const each of barred.filter((path) => sources.some((source) => `${source}/`.includes(`node_modules/${path}/`))))
    faults.push(`${each} loads before ${before}.`);
}
if (faults.length) console.error(`${faults.join('\n')}\nSee docs/house.md, "What loads when".`);
process.exit(faults.length ? 1 : 0);
