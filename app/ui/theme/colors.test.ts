/*
 * Checks setOpacity on short hex, long hex, rgba and a colour word, and the number of names in the
 * palette.
 */
import { Colors, setOpacity } from './colors';

test.each([
  ['#e3e', 'rgba(238, 51, 238, 0.5)'],
  ['#DD1F26', 'rgba(221, 31, 38, 0.5)'],
  ['rgba(1, 2, 3, 0.25)', 'rgba(1, 2, 3, 0.5)'],
  ['transparent', 'rgba(0, 0, 0, 0.5)'],
])('%s at half strength', (color, expected) => expect(setOpacity(color, 0.5)).toBe(expected));

test('the palette is whole', () => expect(Object.keys(Colors)).toHaveLength(106));
