import { Asset } from 'expo-asset';
import type { FontFaceFile, FontsPort } from './types';

const loadFace = async ({ family, weight, style, file }: FontFaceFile) =>
  new FontFace(family, `url("${Asset.fromModule(file).uri}")`, { weight, style }).load();

const systemFaces = ['Arial', 'Roboto', 'Helvetica', 'Liberation Sans', 'Noto Sans', 'DejaVu Sans'];

/** A system face under the family's own name, with lines of the same height. */
const standIn = (family: string) =>
  new FontFace(family, systemFaces.map((name) => `local("${name}")`).join(), {
    ascentOverride: '100%',
    descentOverride: '30.3%',
    lineGapOverride: '0%',
  });

export const fonts: FontsPort = {
  // Text is drawn at once; the real faces take over together when they have arrived.
  load: async (faces) => {
    for (const family of new Set(faces.map((face) => face.family))) document.fonts.add(standIn(family));
    Promise.all(faces.map(loadFace))
      .then((loaded) => {
        for (const face of loaded) document.fonts.add(face);
      })
      .catch((error) => console.warn('text keeps the system font', error));
  },
};

export type { FontFaceFile } from './types';
