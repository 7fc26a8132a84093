/*
 * On phones no page surrounds the app, so both calls do nothing.
 */
import type { PhoneFramePort } from './types';

export const phoneFrame: PhoneFramePort = { onWish: () => {}, showReader: () => {} };
