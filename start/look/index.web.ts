import { type ComponentType, lazy } from 'react';

const pages: Record<string, () => Promise<{ default: ComponentType }>> = {
  controls: async () => ({ default: (await import('./Catalogue')).Catalogue }),
  'bench-controls': async () => ({ default: (await import('./ControlsBench')).ControlsBench }),
  'bench-cards': async () => ({ default: (await import('./CardsBench')).CardsBench }),
  'bench-html': async () => ({ default: (await import('./HtmlBench')).HtmlBench }),
  'bench-store': async () => ({ default: (await import('./StoreBench')).StoreBench }),
};

const asked = new URLSearchParams(globalThis.location?.search).get('look') ?? '';
const load = globalThis.deployment?.showsLookPages && Object.hasOwn(pages, asked) ? pages[asked] : undefined;

/** The page that "?look=NAME" asks for, where the deployment shows such pages: pictures and measurements use them. */
export const LookPage: ComponentType | undefined = load && lazy(load);
