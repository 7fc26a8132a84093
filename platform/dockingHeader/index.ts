/*
 * React Native does the hiding itself, for the list's first child.
 */
import type { DockingHeader } from './types';

export const dockingHeader: DockingHeader = { stickyHeaderIndices: [0], stickyHeaderHiddenOnScroll: true };
