// npm run bench [-- NAME …]: the measurements in bench/, on the exported app. Each is a script that takes the
// app's address and prints a line a figure. They inform; none of them is a gate.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { installMissing } from './install.mjs';
import { root, run } from './processes.mjs';

await installMissing();
const { exportForBrowser, pageSettings, startServices } = await import('./stack.mjs');
const { serveApp } = await import('./serve.mjs');

const asked = process.argv.slice(2);
const scripts = readdirSync(join(root, 'bench'))
  .filter((name) => name.endsWith('.bench.mjs'))
  .filter((name) => asked.length === 0 || asked.some((word) => name.includes(word)));

await exportForBrowser();
const services = await startServices(4800);
const app = await serveApp(pageSettings(services, { showsLookPages: true }));
for (const script of scripts) await run(process.execPath, [join('bench', script), app.address, services.control]);
process.exit(0);
