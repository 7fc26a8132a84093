import { spawn } from 'node:child_process';
import { join } from 'node:path';
import axios from 'axios';
import type { Addresses, PageSettings } from '../../deployments/types';
import type { Fault, RecordedRequest } from './control';

/**
 * The local services for a test file of the Node environment. The app's clients find them when they are loaded after
 * this: `const services = await startServices(); const { ProfileApi } = require('../framework')`.
 */
export async function startServices() {
  const child = spawn(process.execPath, ['--import', 'tsx', join(__dirname, 'main.mts')], {
    env: { ...process.env, CONTROL_PORT: '0', NODE_OPTIONS: '' },
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  const control = await new Promise<string>((resolve, reject) => {
    child.once('message', resolve);
    child.once('exit', (code) => reject(new Error(`The local services ended with ${code}`)));
  });

  // Under Jest the global fetch is a phone's and never answers.
  const ask = async <Answer>(path: string, body?: unknown): Promise<Answer> => {
    const { data } = await axios.request<Answer>({ url: control + path, method: body ? 'POST' : 'GET', data: body });
    return data;
  };
  const addresses = await ask<Addresses>('/settings');
  globalThis.deployment = { addresses };

  return {
    control,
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
