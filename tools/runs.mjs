// Lets commands run side by side in one tree: each has a folder of its own in .run/, and takes turns at what is shared.
import { existsSync, linkSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

export const runs = fileURLToPath(new URL('../.run', import.meta.url));
const locks = join(runs, 'locks');
const KEPT_FOR_MS = 24 * 60 * 60 * 1000;

const held = new Set();
const release = (name) => held.delete(name) && rmSync(join(locks, name), { force: true });
process.on('exit', () => held.forEach(release));

const isAbandoned = (lock) => {
  try {
    process.kill(Number(readFileSync(lock, 'utf8')), 0);
    return false;
  } catch (error) {
    return error.code === 'ESRCH';
  }
};

/** Takes a name until this process ends. False when another that still runs has it. */
export const claim = (name) => {
  mkdirSync(locks, { recursive: true });
  const lock = join(locks, name);
  if (isAbandoned(lock)) rmSync(lock, { force: true });
  // A link appears with its content, or not at all.
  const mine = `${lock}.${process.pid}`;
  writeFileSync(mine, String(process.pid));
  try {
    linkSync(mine, lock);
    held.add(name);
    return true;
  } catch (error) {
    if (error.code === 'EEXIST') return false;
    throw error;
  } finally {
    rmSync(mine);
  }
};

/** Does what only one process may do at a time. */
export const inTurn = async (name, work) => {
  while (!claim(name)) await sleep(100);
  try {
    return await work();
  } finally {
    release(name);
  }
};

/** Words as a part of a file's name. */
export const slug = (...words) => words.join(' ').replace(/\W+/g, ' ').trim().replaceAll(' ', '-').slice(0, 80);

const removeOldRuns = () => {
  for (const name of readdirSync(runs)) {
    const mark = join(runs, name, '.begun');
    const begun = existsSync(mark) && statSync(mark, { throwIfNoEntry: false });
    if (!begun || Date.now() - begun.mtimeMs < KEPT_FOR_MS || !claim(`run-${name}`)) continue;
    rmSync(join(runs, name), { recursive: true, force: true });
    release(`run-${name}`);
  }
};

/**
 * Makes .run/NAME the folder of this command and of all that it starts; NAME-2 while another has that one.
 * Of the last run there only the exports stay. A folder that nobody has used for a day goes.
 */
export const beginRun = (wanted) => {
  let name = slug(wanted);
  for (let count = 2; !claim(`run-${name}`); count += 1) name = slug(wanted, count);
  const folder = join(runs, name);
  if (existsSync(join(folder, '.begun')))
    for (const left of readdirSync(folder))
      if (!left.startsWith('dist')) rmSync(join(folder, left), { recursive: true });
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, '.begun'), '');
  process.env.RUN_FOLDER = folder;
  removeOldRuns();
};

/** Where this run keeps its export, logs and results. */
export const runFolder = () => process.env.RUN_FOLDER ?? runs;

/** Takes `--keep` and `--name NAME` out of a command's arguments. */
export const runOptions = (args) => {
  const rest = args.flatMap((argument) => (argument.startsWith('--name=') ? argument.split('=') : argument));
  const take = (option, count) => (rest.includes(option) ? rest.splice(rest.indexOf(option), count) : []);
  return { name: take('--name', 2)[1], keep: take('--keep', 1).length > 0, rest };
};
