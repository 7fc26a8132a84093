// npm run phone -- [NAME …]: the steps in journeys/phone/ whose files have a NAME in theirs, on the simulated Android.
//   --ios  on iOS too  --show  print the words of each step's last screen
//   --name NAME  of the run's folder in .run/  --keep  on that folder's last export
import { installMissing } from './install.mjs';
import { fail } from './processes.mjs';
import { beginRun, runOptions } from './runs.mjs';

await installMissing();
const { findSteps, runSteps, SYSTEMS } = await import('./phone/index.mjs');

const { name, keep, rest } = runOptions(process.argv.slice(2));
const asked = rest.filter((word) => !['--ios', '--show'].includes(word));
const steps = await findSteps(asked);
if (steps.length === 0) fail(`No file in journeys/phone/ has ${asked.join(' or ')} in its name.`);

beginRun(name ?? `phone ${asked.join(' ')}`);
const systems = rest.includes('--ios') ? SYSTEMS : ['android'];
const results = await runSteps(steps, { systems, keep, shows: rest.includes('--show') });
process.exit(results.every(Boolean) ? 0 : 1);
