// The reference for size and start: an empty page, made by the same tools.
import { mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fail, root, run } from '../tools/processes.mjs';
import { runFolder } from '../tools/runs.mjs';

/**
 * Keyed by file name. The entry named in the package file is switched to the plain JavaScript one
 * written here, and the linked modules' real folder is watched, because Metro serves only files
 * below its project or its watched folders.
 */
const files = {
  'package.json': readFileSync(join(root, 'package.json'), 'utf8').replace('index.ts', 'index.js'),
  'app.json': '{"expo":{"name":"empty","slug":"empty","web":{"bundler":"metro","output":"single"}}}',
  'index.js': `import { registerRootComponent } from 'expo';
import { View } from 'react-native';
registerRootComponent(() => <View dataSet={{ drawn: true }} />);
`,
  'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname);
config.watchFolders = [${JSON.stringify(join(root, 'node_modules'))}];
module.exports = config;
`,
};

/** Gives the folder of its export. */
export const exportEmptyPage = async () => {
  const folder = join(runFolder(), 'empty');
  // Starts from nothing, since making the link fails when one is left from an earlier run; `force`
  // allows for there being no folder yet.
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'));
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  // Runs with the new folder as working directory, so `dist` lands inside it. Its output is
  // dropped, which leaves the exit code as the only sign of failure.
  const code = await run(
    process.execPath,
    [join(root, 'node_modules/expo/bin/cli'), 'export', '-p', 'web', '--output-dir', 'dist'],
    { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    { cwd: folder, stdio: 'ignore' },
  );
  if (code !== 0) fail('The empty page could not be built.');
  return join(folder, 'dist');
};
