import { test as base, expect } from '@playwright/test';
import type { startServices } from '../tools/stack.mjs';

type Stack = Awaited<ReturnType<typeof startServices>>;

// Playwright can load these modules only while it runs, not with the file.
const tools = async () => ({ ...(await import('../tools/stack.mjs')), ...(await import('../tools/serve.mjs')) });

/** What a journey can do to the services, and learn from them. */
const control = ({ control: address, addresses, readers }: Stack) => {
  const post = async (path: string, body: object) => {
    const answer = await fetch(`${address}${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(await answer.text());
  };
  return {
    addresses,
    readers,
    scene: (name: string) => post('/reset', { scene: name }),
    fault: (fault: object) => post('/faults', fault),
    requests: async () => (await fetch(`${address}/requests`)).json(),
  };
};

interface Journey {
  /** Opens the app as a reader does and waits for its first screen. */
  open: (query?: string) => Promise<void>;
  services: ReturnType<typeof control>;
}

/** Every worker has services and a page of its own, so journeys run side by side. */
export const test = base.extend<Journey, { stack: Stack; app: { address: string } }>({
  stack: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixtures from this pattern.
    async ({}, use, { workerIndex }) => {
      const { startServices } = await tools();
      const stack = await startServices(4300 + workerIndex * 100);
      await use(stack);
      stack.stop();
    },
    { scope: 'worker', timeout: 60_000 },
  ],
  app: [
    async ({ stack }, use) => {
      const { pageSettings, serveApp } = await tools();
      const server = await serveApp(pageSettings(stack));
      await use(server);
      server.stop();
    },
    { scope: 'worker' },
  ],
  services: async ({ stack }, use) => {
    const services = control(stack);
    await services.scene('ordinary-day');
    await use(services);
  },
  open: async ({ page, app, services: _ }, use) => {
    await use(async (query = '') => {
      await page.goto(`${app.address}/?full${query && `&${query}`}`);
      await expect(page.getByRole('tablist').first()).toBeVisible({ timeout: 20_000 });
    });
  },
});

export { expect };
