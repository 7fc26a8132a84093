// npm test: types, lint, unit and store tests, journeys in a real browser, then the phones' bundles on a simulated phone.
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { installMissing } from './install.mjs';
import { logOf, root, run, runQuietly, runWithin } from './processes.mjs';
import { beginRun, runFolder, runs } from './runs.mjs';

// Static imports are evaluated before this line runs, so the three modules below are imported
// dynamically: they load only once installMissing() has finished.
await installMissing();
const { browserPath } = await import('./browser.mjs');
const { findSteps, hermesCommand, runSteps, SYSTEMS } = await import('./phone/index.mjs');
const { exportForBrowser, exportForPhone } = await import('./stack.mjs');

beginRun('test');
const closingLine = join(runs, 'result');
// Removed at the start, so a run that breaks off leaves no line from an earlier one; `force` lets
// this pass when there is none.
rmSync(closingLine, { force: true });

const bin = (name) => join(root, 'node_modules', '.bin', name);
/**
 * Gives undefined for a report that is absent or isn't whole JSON; the sums below then count one
 * failure in its place.
 */
const readResult = (name) => {
  try {
    return JSON.parse(readFileSync(join(runFolder(), name), 'utf8'));
  } catch {
    return undefined;
  }
};

/** Title, name of the log, command, arguments. */
const checks = [
  ['Types, phone', 'types-phone', bin('tsc'), ['--noEmit', '-p', 'tsconfig.json']],
  ['Types, browser', 'types-browser', bin('tsc'), ['--noEmit', '-p', 'tsconfig.web.json']],
  ['Lint and format', 'lint', bin('biome'), ['check', '--error-on-warnings', '.']],
  ['Floors', 'floors', process.execPath, ['tools/floors.mjs']],
  ['Android and iOS projects', 'project', process.execPath, ['tools/project.mjs']],
];
/** The same, of those that read `exportFolder()`. */
const checksOfExport = [['Bytes before the first card', 'bytes', process.execPath, ['tools/bytes.mjs']]];

let passed = 0;
let failed = 0;
/**
 * A failing command doesn't stop the run: it prints the first 8000 characters of its log and adds
 * one to `failed`.
 */
const check = async ([title, name, command, args]) => {
  const isFine = (await runQuietly(name, command, args)) === 0;
  console.log(`${isFine ? '✓' : '✗'} ${title}`);
  if (!isFine) console.log(readFileSync(join(root, logOf(name)), 'utf8').slice(0, 8000));
  if (isFine) passed += 1;
  else failed += 1;
};

/**
 * Not awaited here, so the export goes on beside the checks and the unit tests; `await built`
 * stands before the first step that needs it.
 */
const built = exportForBrowser();
for (const each of checks) await check(each);

const output = `--outputFile=${join(runFolder(), 'unit.json')}`;
// The exit code is left aside, since the counts come from the JSON report.
await runWithin(9 * 60, bin('jest'), ['--json', output, '--reporters=default', '--silent']);
const unit = readResult('unit.json');
if (!unit) console.log('✗ The unit tests did not come to an end');
passed += unit?.numPassedTests ?? 0;
// A file that doesn't even load has no tests to count; it is one failure.
failed += unit ? Math.max(unit.numFailedTests, unit.numFailedTestSuites) : 1;

await built;
for (const each of checksOfExport) await check(each);
await run(bin('playwright'), ['test'], { CHROMIUM: await browserPath() });
const journeys = readResult('journeys.json');
// Playwright counts flaky and skipped tests apart, so they enter neither sum. `errors` holds what
// went wrong outside a test.
passed += journeys?.stats.expected ?? 0;
failed += journeys ? journeys.stats.unexpected + journeys.errors.length : 1;

for (const system of SYSTEMS) await exportForPhone(system);
/**
 * These start together and run beside the phone steps. Their counts are complete only after the
 * `Promise.all` below, which therefore precedes the closing line.
 */
const compiled = SYSTEMS.map((system) =>
  check([`Hermes compiles for ${system}`, `hermes-${system}`, ...hermesCommand(system)]),
);
const steps = await runSteps(await findSteps(), { keep: true });
await Promise.all(compiled);
passed += steps.filter(Boolean).length;
failed += steps.filter((isFine) => !isFine).length;

const line = `${passed} passed, ${failed} failed`;
writeFileSync(closingLine, line);
console.log(line);
process.exit(failed ? 1 : 0);
