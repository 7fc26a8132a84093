import type { DevMenuPort } from './types';

/** A browser has no such menu, and a debugger of its own. */
export const devMenu: DevMenuPort = { addItem: () => {}, setRemoteDebugging: () => {} };
