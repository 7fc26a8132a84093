/*
 * Does nothing: no wish ever arrives, and no reader is passed on.
 */
import type { DeskPort } from './types';

export const desk: DeskPort = { onWish: () => {}, showReader: () => {} };
