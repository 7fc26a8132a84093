// The phones' real bundles on a simulated phone, against the local services. The steps stand in journeys/phone/.
import { readdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import { availableParallelism } from 'node:os';
import { basename, dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Worker } from 'node:worker_threads';
import { logOf, root } from '../processes.mjs';
import { runFolder } from '../runs.mjs';
import { exportFolder, exportForPhone, startServices } from '../stack.mjs';
import { readDeclarations } from './declarations.mjs';

export const SYSTEMS = ['android', 'ios'];
const STEPS = join(root, 'journeys', 'phone');
const LONGEST_STEP_MS = 180_000;

const bundleOf = (system) => {
  const folder = join(exportFolder(system), '_expo', 'static', 'js', system);
  return join(
    folder,
    readdirSync(folder).find((name) => name.endsWith('.js')),
  );
};

/** The steps of the files that have one of these words in their names; without words, of all. */
export const findSteps = async (words = []) => {
  const steps = [];
  for (const name of readdirSync(STEPS).map((each) => basename(each, '.mjs'))) {
    if (words.length > 0 && !words.some((word) => name.includes(word))) continue;
    const file = pathToFileURL(join(STEPS, `${name}.mjs`)).href;
    const all = [(await import(file)).default].flat();
    steps.push(...all.map((_, index) => ({ file, index, name: all.length > 1 ? `${name}-${index + 1}` : name })));
  }
  return steps;
};

const runStep = (workerData) =>
  new Promise((resolve) => {
    const thread = new Worker(new URL('./step.mjs', import.meta.url), { workerData });
    const end = (result) => {
      clearTimeout(timer);
      void thread.terminate();
      resolve({ words: [], ...result });
    };
    const timer = setTimeout(end, LONGEST_STEP_MS, { problems: ['The step did not come to an end.'] });
    thread.once('message', end).on('error', (error) => end({ problems: [String(error.stack)] }));
  });

/** Prints a line a step and system, and gives whether each passed. `shows` adds the words of its last screen. */
export const runSteps = async (steps, { systems = SYSTEMS, keep, shows } = {}) => {
  for (const system of systems) await exportForPhone(system, { keep });
  const waiting = systems.flatMap((system) => {
    const declarations = readDeclarations(system);
    return steps.map((step) => ({ ...step, system, declarations, bundle: bundleOf(system) }));
  });
  const results = [];
  const told = new Set();
  // A step resets the services, so steps that run side by side each have their own.
  const lane = async (_, number) => {
    const { stop, ...services } = await startServices(0, `services-phone-${number}`);
    for (let step = waiting.shift(); step; step = waiting.shift()) {
      const begun = Date.now();
      const log = logOf(`${step.system}-${step.name}`);
      const { problems, words } = await runStep({ ...step, services, logFile: join(root, log) });
      const isFine = problems.length === 0;
      console.log(
        `${isFine ? '✓' : '✗'} On ${step.system}: ${step.name} (${((Date.now() - begun) / 1000).toFixed(1)} s)`,
      );
      for (const problem of problems.slice(0, 5)) {
        const lines = problem.split('\n').slice(0, told.has(problem) ? 1 : undefined);
        console.log(lines.map((line) => `    ${line.slice(0, 400)}`).join('\n'));
        told.add(problem);
      }
      if (shows || !isFine) console.log(`    On the screen: ${words.join(' | ').slice(0, 2500)}\n    Its log: ${log}`);
      results.push(isFine);
    }
    stop();
  };
  const lanes = Math.min(Math.ceil(waiting.length / 4), Math.ceil(availableParallelism() / 2), 4);
  await Promise.all(Array.from({ length: lanes }, lane));
  return results;
};

/** The command with which Hermes compiles an exported bundle, as a release build does. */
export const hermesCommand = (system) => {
  const fromReactNative = createRequire(join(root, 'node_modules', 'react-native', 'package.json'));
  const binary =
    { darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' }[process.platform] ?? 'linux64-bin/hermesc';
  const hermesc = join(dirname(fromReactNative.resolve('hermes-compiler/package.json')), 'hermesc', binary);
  return [hermesc, ['-emit-binary', '-w', '-out', join(runFolder(), `${system}.hbc`), bundleOf(system)]];
};
