// npm test: types, lint, unit and store tests, then journeys in a real browser on the exported app.
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { installMissing } from './install.mjs';
import { root, run, runQuietly, runWithin } from './processes.mjs';

await installMissing();
const { exportForBrowser } = await import('./stack.mjs');

const results = join(root, '.run');
mkdirSync(results, { recursive: true });
for (const name of ['unit.json', 'unit-again.json', 'journeys.json', 'result'])
  rmSync(join(results, name), { force: true });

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

const unitTests = async (output, files = []) => {
  const args = ['--json', `--outputFile=.run/${output}`, '--reporters=default', '--silent'];
  await runWithin(9 * 60, bin('jest'), files.length ? [...args, '--runTestsByPath', ...files] : args);
  return readResult(output);
};
const failedFiles = (result) => result.testResults.filter(({ status }) => status === 'failed').map(({ name }) => name);
const count = (results, status) =>
  results.flatMap(({ assertionResults }) => assertionResults).filter((test) => test.status === status).length;

// On a busy machine a test can run out of time, or a worker wait for good. What failed gets one quiet try of its own.
let unit = await unitTests('unit.json');
const again = unit ? failedFiles(unit) : [];
if (!unit || again.length) {
  console.log(`Once more: ${again.join(', ') || 'all unit tests, which did not come to an end'}`);
  const second = await unitTests('unit-again.json', again);
  const others = unit?.testResults.filter(({ name }) => !again.includes(name)) ?? [];
  unit = second && { testResults: [...others, ...second.testResults] };
}
passed += unit ? count(unit.testResults, 'passed') : 0;
// A file that doesn't even load has no tests to count; it is one failure.
failed += unit ? Math.max(count(unit.testResults, 'failed'), failedFiles(unit).length) : 1;

await built;
await run(process.execPath, ['tools/journeys.mjs', '--keep']);
const journeys = readResult('journeys.json');
passed += journeys?.stats.expected ?? 0;
failed += journeys ? journeys.stats.unexpected + journeys.errors.length : 1;

const line = `${passed} passed, ${failed} failed`;
writeFileSync(join(results, 'result'), line);
console.log(line);
process.exit(failed ? 1 : 0);
