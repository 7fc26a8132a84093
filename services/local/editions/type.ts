// The measures of a printed page, its letters, and the breaking of lines.
import { join } from 'node:path';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';

export const PAGE = { width: 1560, height: 2044 };
export const MARGIN = 64;
export const GUTTER = 32;
export const COLUMNS = 4;
export const LINE = 26;
/**
 * What the margins and three gutters leave, divided by four: 1560 - 128 - 96 = 1336, so 334 each.
 */
export const COLUMN = (PAGE.width - 2 * MARGIN - (COLUMNS - 1) * GUTTER) / COLUMNS;

/**
 * Includes the gutters between the columns but not the one after the last: two columns are 700
 * wide, all four 1432.
 */
export const widthOf = (columns: number) => columns * (COLUMN + GUTTER) - GUTTER;
export const leftOf = (column: number) => MARGIN + column * (COLUMN + GUTTER);

/** Registers a face, and gives its font at a size. */
function face(family: string, file: string, cut: string) {
  // Each cut is registered as a family of its own, so a font string needs only size and name, with
  // no weight or style.
  const name = `${file}_${cut}`;
  GlobalFonts.registerFromPath(
    join(__dirname, '../../../node_modules/@expo-google-fonts', family, cut, `${name}.ttf`),
    name,
  );
  return (size: number) => `${size}px ${name}`;
}

export const sans = face('hanken-grotesk', 'HankenGrotesk', '400Regular');
export const sansBold = face('hanken-grotesk', 'HankenGrotesk', '700Bold');
export const sansBlack = face('hanken-grotesk', 'HankenGrotesk', '900Black');
export const serifBold = face('playfair-display', 'PlayfairDisplay', '700Bold');
export const serifBlack = face('playfair-display', 'PlayfairDisplay', '900Black');
export const serifItalic = face('playfair-display', 'PlayfairDisplay', '400Regular_Italic');
export const serifBoldItalic = face('playfair-display', 'PlayfairDisplay', '700Bold_Italic');

/** What `make` gave for a key before. Beyond `most` of them, the oldest goes. */
export function keeping<Value>(most = Number.POSITIVE_INFINITY) {
  const kept = new Map<string, Value>();
  return (key: string, make: () => Value): Value => {
    // Asks for the key and not the value, so a kept 0 or undefined isn't made again. If `make`
    // throws, nothing is kept.
    if (!kept.has(key)) kept.set(key, make());
    const value = kept.get(key) as Value;
    // A map lists its keys in the order they were added, and a hit doesn't renew a key, so even
    // one in constant use goes when its turn comes.
    if (kept.size > most) kept.delete(kept.keys().next().value ?? '');
    return value;
  };
}

export const LINING_FIGURES = { fontFeatureSettings: '"lnum"' };

/**
 * Has the same figures setting as a sheet's pen; otherwise lines with numbers would be measured at
 * a width other than the drawn one.
 */
const ruler = Object.assign(createCanvas(1, 1).getContext('2d'), LINING_FIGURES);
const keptWidth = keeping<number>();

export const measure = (font: string, text: string) =>
  keptWidth(`${font}|${text}`, () => {
    if (ruler.font !== font) ruler.font = font;
    return ruler.measureText(text).width;
  });

/** A blank, but not the one in "6 000". */
const BREAK = /(?<!\d) | (?!\d{3}\b)/;

/** Ragged lines. `indentAt` takes room from a line's start. */
export function wrap(font: string, text: string, width: number, indentAt = (_line: number) => 0): string[] {
  const blank = measure(font, 'n n') - 2 * measure(font, 'n');
  const lines: string[] = [];
  // No word fits after infinity, so the first one always opens a line and there is a last line to
  // add to.
  let used = Number.POSITIVE_INFINITY;
  for (const word of text.split(BREAK)) {
    const length = measure(font, word);
    // With a width of 100 and a blank of 5, words of 40 and 50 share a line at 95, and a third of
    // 30 opens the next. A word wider than the line gets its own and sticks out.
    if (used + blank + length <= width) {
      lines[lines.length - 1] += ` ${word}`;
      used += blank + length;
    } else {
      // Must come before the push, while `lines.length` is still the index of the new line.
      used = indentAt(lines.length) + length;
      lines.push(word);
    }
  }
  return lines;
}
