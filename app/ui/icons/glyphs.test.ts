/*
 * Checks that the glyph tables are in order and that the font files cover the same range of
 * characters.
 */
import { readFileSync } from 'node:fs';
import { appGlyphs, frameworkGlyphs } from './glyphs';

test('glyphs stand in byte order from U+F101 without gaps', () => {
  for (const glyphs of [appGlyphs, frameworkGlyphs]) {
    const names = Object.keys(glyphs).sort();
    expect(Object.values(glyphs).map((glyph) => glyph.codePointAt(0))).toEqual(names.map((_, at) => 0xf101 + at));
  }
  // Byte order compares character by character, so 100 comes before 4.
  expect(appGlyphs).toMatchObject({ icon_sport_100: '\uf14a', icon_sport_4: '\uf14b', signin: '\uf1a4' });
  expect(frameworkGlyphs.sign_up).toBe('\uf108');
});

test.each([
  ['korvane-icons', appGlyphs],
  ['korvane-icons-v2', frameworkGlyphs],
])('%s.ttf was built from this table', (family, glyphs) => {
  const font = readFileSync(`${__dirname}/../../../assets/fonts/${family}.ttf`);
  const tables = font.subarray(12);
  // A record in the font's directory has a tag, a checksum and then the table's offset, four bytes
  // each, hence 8.
  const metrics = tables.readUInt32BE(tables.indexOf('OS/2') + 8);
  const [first, last] = [font.readUInt16BE(metrics + 64), font.readUInt16BE(metrics + 66)];
  expect([first, last]).toEqual([0xf101, 0xf100 + Object.keys(glyphs).length]);
});
