// What loads before the first card, compressed, beside an empty page made by the same tools.
import { mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { root, run } from '../tools/processes.mjs';

/** The scripts that the page itself names; what it loads later doesn't count. */
const sizeOf = (folder) =>
  [...readFileSync(join(folder, 'index.html'), 'utf8').matchAll(/src="(\/_expo[^"]+)"/g)]
    .map(([, path]) => gzipSync(readFileSync(join(folder, path))).length)
    .reduce((sum, size) => sum + size, 0);

const empty = join(root, '.run', 'empty');
rmSync(empty, { recursive: true, force: true });
mkdirSync(empty, { recursive: true });
symlinkSync(join(root, 'node_modules'), join(empty, 'node_modules'));
writeFileSync(
  join(empty, 'package.json'),
  readFileSync(join(root, 'package.json'), 'utf8').replace('index.ts', 'index.js'),
);
writeFileSync(
  join(empty, 'app.json'),
  '{"expo":{"name":"empty","slug":"empty","web":{"bundler":"metro","output":"single"}}}',
);
writeFileSync(
  join(empty, 'index.js'),
  "import { registerRootComponent } from 'expo';\nimport { View } from 'react-native';\nregisterRootComponent(View);\n",
);
writeFileSync(
  join(empty, 'metro.config.js'),
  `const config = require('expo/metro-config').getDefaultConfig(__dirname);
config.watchFolders = [${JSON.stringify(join(root, 'node_modules'))}];
module.exports = config;
`,
);
const cli = join(root, 'node_modules/expo/bin/cli');
const code = await run(
  process.execPath,
  [cli, 'export', '-p', 'web', '--output-dir', 'dist'],
  { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  { cwd: empty, stdio: 'ignore' },
);
const kilobytes = (size) => `${Math.round(size / 1024)} KB`;
const ours = kilobytes(sizeOf(join(root, 'dist')));
console.log(
  `size: ${ours} compressed, an empty page ${code === 0 ? kilobytes(sizeOf(join(empty, 'dist'))) : 'failed'}`,
);
