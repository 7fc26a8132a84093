/*
 * Draws small SVG pictures as text when they are asked for. `drawingAt` writes an address of a
 * kind and a key, and the one route takes that address apart again, finds the drawing function by
 * kind and hands it the key. A function that answers undefined leads to a 404. Nothing is stored;
 * the same address gives the same picture.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

/** Pictures that are simple enough to be drawn: crests of teams, flags, portraits with initials, a race track. */
export type Drawing = `crest/${string}` | `flag/${string}` | `portrait/${string}` | 'track/park';

/** Where the service that was asked draws it. */
export const drawingAt = ({ host }: FastifyRequest, drawing: Drawing) => `http://${host}/drawings/${drawing}.svg`;

// biome-ignore format: a table
const teams: Record<string, [first: string, second: string]> = {
  RSA: ['#0a6b45', '#f2b62a'], NZL: ['#1d1d1b', '#d9dde0'], IRE: ['#1a7a4c', '#ffffff'], MAR: ['#b3202c', '#0f6b43'],
  DRO: ['#7a1f3d', '#e8c98b'], DBN: ['#123a63', '#6fb7c9'], UMZ: ['#4b2a7b', '#f4d35e'], BAY: ['#0f6c8c', '#ffffff'],
};

/**
 * Stripes and crosses are described by their colours, listed from the top or the left and from the
 * field inwards. A flag that fits neither has only its name here, and its own branch in `flag`.
 */
type Flag =
  { bands: string[]; upright?: boolean } | { cross: [field: string, cross: string, inner?: string] } | 'BRA' | 'JPN';
// biome-ignore format: a table
const flags: Record<string, Flag> = {
  NED: { bands: ['#ae1c28', '#ffffff', '#21468b'] }, GER: { bands: ['#1d1d1b', '#dd0000', '#ffce00'] },
  HUN: { bands: ['#cd2a3e', '#ffffff', '#436f4d'] }, AUT: { bands: ['#ed2939', '#ffffff', '#ed2939'] },
  EST: { bands: ['#0072ce', '#1d1d1b', '#ffffff'] }, POL: { bands: ['#ffffff', '#dc143c'] },
  FRA: { bands: ['#0055a4', '#ffffff', '#ef4135'], upright: true }, ITA: { bands: ['#009246', '#ffffff', '#ce2b37'], upright: true },
  BEL: { bands: ['#1d1d1b', '#fdda24', '#ef3340'], upright: true }, IRL: { bands: ['#169b62', '#ffffff', '#ff883e'], upright: true },
  FIN: { cross: ['#ffffff', '#002f6c'] }, SWE: { cross: ['#006aa7', '#fecc02'] }, DEN: { cross: ['#c8102e', '#ffffff'] },
  NOR: { cross: ['#ba0c2f', '#ffffff', '#00205b'] }, BRA: 'BRA', JPN: 'JPN',
};

const svg = (width: number, height: number, inside: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${inside}</svg>`;
/**
 * `x` is the middle of the text and `y` its baseline. The text enters the markup unescaped, so
 * callers pass a key of the table or letters they have checked.
 */
const letters = (text: string, x: number, y: number, size: number, colour: string) =>
  `<text x="${x}" y="${y}" font-family="Hanken Grotesk, Helvetica, Arial, sans-serif" font-size="${size}" font-weight="700" text-anchor="middle" fill="${colour}">${text}</text>`;

/**
 * The shield's path serves twice: as the clip that cuts the ground and the slanting band to shape,
 * and as the outline. The outline is drawn after the clipped group and outside it, or half of its
 * width would be cut off.
 */
function crest(key: string) {
  const colours = teams[key];
  if (!colours) return undefined;
  const [first, second] = colours;
  const shield = 'M8 6h80v44c0 24-18 36-40 44C26 86 8 74 8 50z';
  return svg(
    96,
    100,
    `<clipPath id="c"><path d="${shield}"/></clipPath><g clip-path="url(#c)"><path fill="${first}" d="M0 0h96v100H0z"/>
<path fill="${second}" d="M0 62 96 34v16L0 78z"/></g><path d="${shield}" fill="none" stroke="${first}" stroke-width="4"/>
${letters(key.slice(0, 3), 48, 36, 24, '#ffffff')}`,
  );
}

/**
 * All flags are 60 by 40. The named ones are handled first, because `in` throws on a string.
 */
function flag(key: string) {
  const drawn = flags[key];
  if (!drawn) return undefined;
  if (drawn === 'JPN')
    return svg(60, 40, '<path fill="#fff" d="M0 0h60v40H0z"/><circle cx="30" cy="20" r="12" fill="#bc002d"/>');
  if (drawn === 'BRA')
    return svg(
      60,
      40,
      '<path fill="#009739" d="M0 0h60v40H0z"/><path fill="#fedd00" d="m30 4 25 16-25 16L5 20z"/><circle cx="30" cy="20" r="8" fill="#012169"/>',
    );
  if ('cross' in drawn) {
    const [field, cross, inner] = drawn.cross;
    // The upright bar stands at 22, left of the middle at 30. The inner cross is drawn over the
    // outer one: 4 over 9 leaves an edge of 2.5 on both sides, as for NOR.
    const bars = (colour: string, width: number) =>
      `<path stroke="${colour}" stroke-width="${width}" d="M22 0v40M0 20h60"/>`;
    return svg(60, 40, `<path fill="${field}" d="M0 0h60v40H0z"/>${bars(cross, 9)}${inner ? bars(inner, 4) : ''}`);
  }
  const { bands, upright } = drawn;
  // Bands share the side they are stacked along: three upright ones are 20 wide each, two lying
  // ones 20 high.
  const size = (upright ? 60 : 40) / bands.length;
  return svg(
    60,
    40,
    bands
      .map((colour, index) =>
        upright
          ? `<path fill="${colour}" d="M${index * size} 0h${size}v40h-${size}z"/>`
          : `<path fill="${colour}" d="M0 ${index * size}h60v${size}H0z"/>`,
      )
      .join(''),
  );
}

const grounds = ['#21418d', '#7a3b2e', '#2f6b5a', '#6b4a86', '#8a6a1f', '#3b5b73'];

/**
 * One to three letters from a to z, in either case; other keys have no portrait.
 */
function portrait(initials: string) {
  if (!/^[a-z]{1,3}$/i.test(initials)) return undefined;
  // The first and last letter choose the ground, so the same initials keep their colour: "ab"
  // gives 97 + 98 = 195, and 195 % 6 = 3, the fourth ground. A single letter counts twice.
  const ground = grounds[(initials.charCodeAt(0) + initials.charCodeAt(initials.length - 1)) % grounds.length] ?? '';
  return svg(
    160,
    160,
    `<path fill="${ground}" d="M0 0h160v160H0z"/>${letters(initials.toUpperCase(), 80, 101, 60, '#ffffff')}`,
  );
}

/**
 * Takes no key, so whatever key stands in the address gives this same track.
 */
const track = () =>
  svg(
    320,
    200,
    `<path d="M40 150h150c22 0 26-14 44-24s52 4 56-22-26-26-44-34-16-38-44-38-26 26-50 26-34-30-62-24-20 34-42 42-34 74-8 74z"
fill="none" stroke="#212121" stroke-width="9" stroke-linejoin="round"/><path d="M96 140v20" stroke="#dd1f26" stroke-width="5"/>`,
  );

/**
 * The names here are the kinds in the address; a new kind also needs its form in `Drawing`.
 */
const draw: Record<string, (key: string) => string | undefined> = { crest, flag, portrait, track };

export function drawingRoutes(app: FastifyInstance) {
  app.get<{ Params: { kind: string; key: string } }>('/drawings/:kind/:key.svg', ({ params: { kind, key } }, reply) => {
    // `hasOwn` keeps inherited names such as "constructor" from being called as drawings.
    const picture = Object.hasOwn(draw, kind) ? draw[kind]?.(key) : undefined;
    if (!picture) return reply.code(404).send({ message: `There is no drawing ${kind}/${key}` });
    return reply.type('image/svg+xml').header('cache-control', 'max-age=3600').send(picture);
  });
}
