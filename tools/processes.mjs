// Starts programs beside this one and ends them with it.
import { spawn, spawnSync } from 'node:child_process';
import { mkdirSync, openSync } from 'node:fs';
import { createServer } from 'node:net';
import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { claim, runFolder } from './runs.mjs';

export const root = fileURLToPath(new URL('..', import.meta.url));
export const isWindows = process.platform === 'win32';
const running = new Set();

/** On Windows npm and the packages' commands are scripts, which only its shell can start. */
const launch = (command, args, options) => {
  if (!isWindows || command === process.execPath) return spawn(command, args, options);
  const words = [command, ...args].map((word) =>
    /^[\w./\\:=-]+$/.test(word) ? word : `"${word.replaceAll('"', '""')}"`,
  );
  return spawn(words.join(' '), { ...options, shell: true });
};

/** A process group lets `stop` end a program with all it started. Windows has none, and would open a window. */
const inOwnGroup = { detached: !isWindows };

process.on('exit', () => {
  for (const child of running) stop(child);
});
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(130));

/** Says in one sentence what is wrong, and ends everything. */
export const fail = (sentence) => {
  console.error(`\n${sentence}`);
  process.exit(1);
};

/** NAME.log in the run's folder, as a path from the project's root. */
export const logOf = (name) => relative(root, join(runFolder(), `${name}.log`));

const openLog = (name) => {
  mkdirSync(runFolder(), { recursive: true });
  return openSync(join(root, logOf(name)), 'w');
};

/** A program in the background; what it prints goes to its log, and it can send messages. */
export const startBeside = (name, args, env = {}, options = {}) => {
  const log = openLog(name);
  const child = spawn(process.execPath, args, {
    cwd: root,
    ...inOwnGroup,
    stdio: ['ignore', log, log, 'ipc'],
    env: { ...process.env, ...env },
    ...options,
  });
  running.add(child);
  child.on('exit', (code) => {
    running.delete(child);
    if (!child.isStopped) fail(`The ${name} ended with code ${code}; ${logOf(name)} says why.`);
  });
  return child;
};

export const stop = (child) => {
  child.isStopped = true;
  try {
    if (isWindows) spawnSync('taskkill', ['/pid', String(child.pid), '/t', '/f']);
    else process.kill(-child.pid, 'SIGKILL');
  } catch {
    // It has ended by itself.
  }
};

/** Runs a program to its end, in sight. Gives its exit code. */
export const run = (command, args, env = {}, options = {}) =>
  new Promise((resolve) => {
    const child = launch(command, args, { cwd: root, stdio: 'inherit', env: { ...process.env, ...env }, ...options });
    child.on('error', () => resolve(127));
    child.on('exit', (code) => resolve(code ?? 1));
  });

const isFree = (port) =>
  new Promise((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)));
  });

/** The first free port from a wanted one on. No other of these commands is given the same. */
export const freePort = async (wanted) => {
  for (let port = wanted; port < wanted + 1000; port += 1)
    if (claim(`port-${port}`) && (await isFree(port))) return port;
  return fail(`No free port between ${wanted} and ${wanted + 1000}.`);
};

/** Waits until an address answers with success, and gives the answer. */
export const answerOf = async (address, seconds, what) => {
  const end = Date.now() + seconds * 1000;
  while (Date.now() < end) {
    try {
      const response = await fetch(address, { signal: AbortSignal.timeout(120_000) });
      if (response.ok) return response;
    } catch {
      // Not there yet.
    }
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  return fail(`${what} did not answer within ${seconds} seconds; the logs in ${relative(root, runFolder())} say why.`);
};

/** Runs a program to its end; what it prints goes to its log. Gives its exit code. */
export const runQuietly = (name, command, args, env = {}) => {
  const log = openLog(name);
  return run(command, args, env, { stdio: ['ignore', log, log] });
};

/** Runs a program in sight, and ends it with all it started when it takes longer than that many seconds. */
export const runWithin = (seconds, command, args) =>
  new Promise((resolve) => {
    const child = launch(command, args, { cwd: root, ...inOwnGroup, stdio: ['ignore', 'inherit', 'inherit'] });
    running.add(child);
    const timer = setTimeout(() => stop(child), seconds * 1000);
    child.on('exit', (code) => {
      clearTimeout(timer);
      running.delete(child);
      resolve(code ?? 1);
    });
  });
