import { test as base, expect } from '@playwright/test';
import type { Fault, RecordedRequest } from '../services/local/control';
import type { ReaderKind } from '../services/local/readers/readers';
import type { SceneName } from '../services/local/scenes';
import type { Visit } from '../tools/reader.mjs';
import type { startServices } from '../tools/stack.mjs';
import { noteAlerts } from './reading';

type Stack = Awaited<ReturnType<typeof startServices>>;

// Playwright can load these modules only while it runs, not with the file.
const tools = async () => ({
  ...(await import('../tools/stack.mjs')),
  ...(await import('../tools/serve.mjs')),
  ...(await import('../tools/reader.mjs')),
  ...(await import('../tools/runs.mjs')),
});

/** What a journey can do to the services, and learn from them. */
const control = ({ control: address, addresses, readers }: Stack) => {
  const post = async (path: string, body: object) => {
    const answer = await fetch(`${address}${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(await answer.text());
    return answer.json();
  };
  return {
    /** The control page's address. */
    control: address,
    addresses,
    readers,
    reader: (kind: ReaderKind): { email: string; password: string; name: string } =>
      readers.find((reader: { kind: string }) => reader.kind === kind),
    /** Begins a fresh day. It forgets faults, requests, sign-ins and changes of the configuration: ask before `open`. */
    scene: (name: SceneName) => post('/reset', { scene: name }),
    /** A push message to every registered device, or to those that follow its `topic`. */
    push: (message: { topic?: string; title?: string; message?: string; userdata?: object }) => post('/push', message),
    /** A new post in a live article, by its slug. */
    post: (article: string, text: string) => post('/live', { article, text }),
    /** Puts a session of a race into a state, 0 to 6. */
    session: (race: string, session: string, status: number) => post('/sessions', { race, session, status }),
    fault: (fault: Fault) => post('/faults', fault),
    /** Hands a link to the running app, as a phone's system does: an address, or a path of the site. */
    openLink: (url: string) =>
      expect.poll(() => post('/links', { url }), 'The app listens for links').toEqual({ receivers: 1 }),
    /** What was asked so far: everything, or of one operation. */
    requests: async (operation?: string) => {
      const all: RecordedRequest[] = await (await fetch(`${address}/requests`)).json();
      return all.filter((request) => !operation || request.operation === operation);
    },
  };
};

interface Journey {
  /** Opens the app and waits until all its screens are there, or with `early` the first. A second call restarts it. */
  open: (visit?: Visit & { early?: boolean }) => Promise<void>;
  /** Flips the switch "No connection", before or after `open`. It stays so over a restart. */
  noConnection: (isOn: boolean) => Promise<void>;
  /** Saves what the reader sees as .run/shots/NAME.png. */
  picture: (name: string) => Promise<void>;
  services: ReturnType<typeof control>;
}

/** Every worker has services and a page of its own, so journeys run side by side. */
export const test = base.extend<Journey, { stack: Stack; app: { address: string } }>({
  stack: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixtures from this pattern.
    async ({}, use) => {
      const { startServices } = await tools();
      const stack = await startServices();
      await use(stack);
      stack.stop();
    },
    { scope: 'worker', timeout: 120_000 },
  ],
  app: [
    async ({ stack }, use) => {
      const { pageSettings, serveApp } = await tools();
      const server = await serveApp(pageSettings(stack, { showsLookPages: true }));
      await use(server);
      server.stop();
    },
    { scope: 'worker' },
  ],
  services: async ({ stack }, use) => {
    const services = control(stack);
    await services.scene('ordinary-day');
    await (await tools()).answerPermission(stack.addresses.recorder);
    await use(services);
  },
  open: async ({ page, app, services: _ }, use) => {
    const { openApp } = await tools();
    await page.addInitScript(noteAlerts);
    await use(async (visit) => {
      await openApp(page, app.address, visit);
      if (visit?.early || visit?.look) return;
      await page.waitForFunction(() => performance.getEntriesByName('later piece').length > 0);
    });
  },
  noConnection: async ({ page, app }, use) => {
    const { switchNoConnection } = await tools();
    await use((isOn) => switchNoConnection(page, app.address, isOn));
  },
  picture: async ({ page }, use) => {
    const { runs } = await tools();
    await use(async (name) => {
      await page.screenshot({ path: `${runs}/shots/${name}.png` });
    });
  },
});

export { expect };
