import { type ChildProcess, spawn } from 'node:child_process';
import { join } from 'node:path';
import axios from 'axios';
import type { Addresses, PageSettings } from '../../deployments/types';
import type { Fault, RecordedRequest } from './control';
import { freePort } from './server';

/**
 * The local services for a test file of the Node environment. The app's clients find them when they are loaded after
 * this: `const services = await startServices(); const { ProfileApi } = require('../framework')`.
 */
export async function startServices() {
  const port = await freePort(20_000 + Math.floor(Math.random() * 20_000));
  const control = `http://127.0.0.1:${port}`;
  const child: ChildProcess = spawn(process.execPath, ['--import', 'tsx', join(__dirname, 'main.mts')], {
    env: { ...process.env, CONTROL_PORT: String(port), NODE_OPTIONS: '' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });

  // Under Jest the global fetch is a phone's and never answers.
  const ask = async <Answer>(path: string, body?: unknown): Promise<Answer> => {
    const { data } = await axios.request<Answer>({ url: control + path, method: body ? 'POST' : 'GET', data: body });
    return data;
  };
  const addresses = await untilReady(() => ask<Addresses>('/settings'), child);
  globalThis.deployment = { addresses };

  return {
    addresses,
    ask,
    readers: () => ask<NonNullable<PageSettings['readers']>>('/readers'),
    requests: (operation: string) =>
      ask<RecordedRequest[]>('/requests').then((all) => all.filter((request) => request.operation === operation)),
    fault: (fault: Fault) => ask('/faults', { times: 1, ...fault }),
    reset: () => ask('/reset', {}),
    stop: () => child.kill(),
  };
}

async function untilReady<Answer>(ask: () => Promise<Answer>, child: ChildProcess): Promise<Answer> {
  const end = Date.now() + 60_000;
  for (;;) {
    try {
      return await ask();
    } catch (error) {
      if (child.exitCode !== null || Date.now() > end) throw error;
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  }
}
