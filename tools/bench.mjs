// npm run bench [-- NAME …]: the measurements in bench/, on the exported app. Each is a script that takes the
// app's address and prints a line a figure. They inform; none of them is a gate.
//   --name NAME  of the run's folder in .run/  --keep  on that folder's last export
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { installMissing } from './install.mjs';
import { fail, root, run } from './processes.mjs';
import { answerPermission } from './reader.mjs';
import { beginRun, runOptions } from './runs.mjs';

await installMissing();
const { exportForBrowser, pageSettings, startServices } = await import('./stack.mjs');
const { serveApp } = await import('./serve.mjs');

const { name: runName, keep, rest: asked } = runOptions(process.argv.slice(2));
const scripts = readdirSync(join(root, 'bench'))
  .filter((name) => name.endsWith('.bench.mjs'))
  .filter((name) => asked.length === 0 || asked.some((word) => name.includes(word)));

if (scripts.length === 0) fail(`No script in bench/ has ${asked.join(' or ')} in its name.`);
if (asked.length === 0)
  console.log(
    `All ${scripts.length} measurements take about half an hour, and want a quiet machine. One alone: npm run bench -- NAME`,
  );

beginRun(runName ?? `bench ${asked.join(' ')}`);
console.log('Exporting the app and starting the services…');
const [services] = await Promise.all([startServices(), exportForBrowser({ keep })]);
const app = await serveApp(pageSettings(services, { showsLookPages: true }));
const begun = Date.now();
const minutes = () => `${((Date.now() - begun) / 60_000).toFixed(1)} min`;
const missed = [];
for (const [index, script] of scripts.entries()) {
  const name = script.replace('.bench.mjs', '');
  console.log(`\n[${index + 1}/${scripts.length}, ${minutes()}] ${name}…`);
  await fetch(`${services.control}/reset`, { method: 'POST' });
  await answerPermission(services.addresses.recorder);
  if ((await run(process.execPath, [join('bench', script), app.address, services.control])) !== 0) missed.push(name);
}
console.log(`\nDone after ${minutes()}.${missed.length ? ` Over a limit, or broken off: ${missed.join(', ')}.` : ''}`);
process.exit(0);
