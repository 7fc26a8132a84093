import { content } from './content';
import type { Twin } from './twin';

/** In the order of their ports: add new ones at the end, or addresses move. */
export const twins: Twin[] = [content];
