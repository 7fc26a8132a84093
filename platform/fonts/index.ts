import { loadAsync } from 'expo-font';
import { device } from '../device';
import type { FontsPort } from './types';

export const fonts: FontsPort = {
  load: async (faces) => {
    // Android keeps the four faces of a family apart only when they are built into the package: see app.json.
    if (device.os === 'android') return;
    await loadAsync(Object.fromEntries(faces.map(({ family, file }) => [family, file])));
  },
};

export type { FontFaceFile } from './types';
