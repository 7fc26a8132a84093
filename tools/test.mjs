// npm test: types, lint, unit and store tests, then journeys in a real browser on the exported app.
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { installMissing } from './install.mjs';
import { root, run, runQuietly, runWithin } from './processes.mjs';

await installMissing();
const { exportForBrowser } = await import('./stack.mjs');

const results = join(root, '.run');
mkdirSync(results, { recursive: true });
for (const name of ['unit.json', 'journeys.json', 'result']) rmSync(join(results, name), { force: true });

const bin = (name) => join(root, 'node_modules', '.bin', name);
const readResult = (name) => {
  try {
    return JSON.parse(readFileSync(join(results, name), 'utf8'));
  } catch {
    return undefined;
  }
};

const checks = [
  ['Types, phone', 'types-phone', bin('tsc'), ['--noEmit', '-p', 'tsconfig.json']],
  ['Types, browser', 'types-browser', bin('tsc'), ['--noEmit', '-p', 'tsconfig.web.json']],
  ['Lint and format', 'lint', bin('biome'), ['check', '--error-on-warnings', '.']],
];
let passed = 0;
let failed = 0;
const built = exportForBrowser();
for (const [title, name, command, args] of checks) {
  const isFine = (await runQuietly(name, command, args)) === 0;
  console.log(`${isFine ? '✓' : '✗'} ${title}`);
  if (!isFine) console.log(readFileSync(join(results, `${name}.log`), 'utf8').slice(0, 8000));
  if (isFine) passed += 1;
  else failed += 1;
}

// Once in many runs Node stops calling back inside one of Jest's workers, which then waits for good. A second run
// finds the code translated and is quick; a hang of our own making hangs that one too, and the tests fail.
const unitTests = () =>
  runWithin(9 * 60, bin('jest'), ['--json', '--outputFile=.run/unit.json', '--reporters=default', '--silent']);
await unitTests();
if (!readResult('unit.json')) {
  console.log('The unit tests did not come to an end; they run once more.');
  await unitTests();
}
const unit = readResult('unit.json');
passed += unit?.numPassedTests ?? 0;
// A file that doesn't even load counts as one failure.
failed += unit ? unit.numFailedTests + unit.numRuntimeErrorTestSuites : 1;

await built;
await run(process.execPath, ['tools/journeys.mjs', '--keep']);
const journeys = readResult('journeys.json');
passed += journeys?.stats.expected ?? 0;
failed += journeys ? journeys.stats.unexpected + journeys.errors.length : 1;

const line = `${passed} passed, ${failed} failed`;
writeFileSync(join(results, 'result'), line);
console.log(line);
process.exit(failed ? 1 : 0);
