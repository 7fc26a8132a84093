/*
 * Serves the weights of Hanken Grotesk from the installed package and writes the font-face rules
 * that point to them. One table feeds both, so rule and route stay in step.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';

/**
 * The value names folder and file alike: 400 leads to 400Regular/HankenGrotesk_400Regular.ttf.
 */
const faces: Record<string, string> = { 400: '400Regular', 700: '700Bold' };
const folder = join(__dirname, '../../node_modules/@expo-google-fonts/hanken-grotesk');

/** For the head of a page that `fontRoutes` serves the house's letters to. */
export const fontFaces = Object.keys(faces)
  .map((weight) => `@font-face{font-family:"Hanken Grotesk";font-weight:${weight};src:url(/fonts/${weight}.ttf)}`)
  .join('');

export function fontRoutes(app: FastifyInstance) {
  for (const [weight, face] of Object.entries(faces))
    app.get(`/fonts/${weight}.ttf`, (_, reply) =>
      reply
        .type('font/ttf')
        .header('cache-control', 'max-age=86400')
        .send(readFileSync(join(folder, face, `HankenGrotesk_${face}.ttf`))),
    );
}
