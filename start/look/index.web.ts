import { type ComponentType, lazy } from 'react';
import { removeStillLogo } from '../pieces/page.web';

const asked = globalThis.deployment?.showsLookPages && new URLSearchParams(globalThis.location?.search).get('look');

const load = async (name: string) => {
  const later = await import('../pieces/later.web');
  await later.evaluate();
  const page = Object.entries(later.lookPages()).find(([key]) => key === name)?.[1];
  if (!page) throw new Error(`There is no look page "${name}"; start/look/pages.ts lists them.`);
  removeStillLogo();
  return { default: page };
};

/** The page that "?look=NAME" asks for, where the deployment shows such pages: pictures and measurements use them. */
export const LookPage: ComponentType | undefined = asked ? lazy(() => load(asked)) : undefined;
