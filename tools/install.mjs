// Installs what is missing: the app's packages and, beside them, the identity emulator's.
import { existsSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fail, root, run } from './processes.mjs';
import { inTurn } from './runs.mjs';

/**
 * Compared as numbers, since as text 20.9 would pass for newer than 20.19.
 */
const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) fail(`Zentora needs Node 20.19 or newer; this is ${process.version}.`);

/** The lock file as it was when the packages were last installed. */
const isCurrent = (folder) => {
  const marker = join(folder, 'node_modules', '.installed-lock');
  // The whole text is compared, so any change to the lock file calls for an install.
  return existsSync(marker) && readFileSync(marker, 'utf8') === readFileSync(join(folder, 'package-lock.json'), 'utf8');
};

const install = async (folder) => {
  if (isCurrent(folder)) return;
  const packages = join(folder, 'node_modules');
  // ci starts from nothing and follows the lock file exactly; install mends the folder that is
  // there.
  const command = existsSync(packages) && statSync(packages).isDirectory() ? 'install' : 'ci';
  const code = await run('npm', [command, '--no-audit', '--no-fund', '--loglevel=error'], {}, { cwd: folder });
  if (code !== 0) fail('The packages could not be installed; npm says why above.');
  // Read after npm has run, since install may itself rewrite the lock file.
  writeFileSync(join(packages, '.installed-lock'), readFileSync(join(folder, 'package-lock.json'), 'utf8'));
};

export const installMissing = async () => {
  const folders = [root, join(root, 'services', 'identity')];
  if (folders.every(isCurrent)) return;
  console.log('Installing packages, about a minute…');
  // install checks its folder again, so one that is current is left alone when just the other is
  // stale.
  await inTurn('install', () => Promise.all(folders.map(install)));
};
