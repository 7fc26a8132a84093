/*
 * Picks the typeface by the app's name and works out the family name that each style needs on the
 * running platform. The exported tables are filled once, as the module loads, so the app's global
 * must be set before the first import.
 */
import { device } from '../../../platform/device';

export interface FontStyle {
  fontFamily: string;
  fontWeight: 'bold' | 'normal';
  fontStyle: 'normal' | 'italic';
}

/**
 * All four are plain strings, so the type check does not notice two in the wrong order.
 */
type Suffixes = [bold: string, boldItalics: string, regular: string, regularItalics: string];

// Android finds a face by its family, weight and style; elsewhere each face has a name of its own.
const fontFamily = (name: string, [bold, boldItalics, regular, regularItalics]: Suffixes) => {
  // The name "Abc" with "-Bold" gives "abc" on Android and "Abc-Bold" elsewhere.
  const face = (suffix: string) => (device.os === 'android' ? name.toLowerCase() : name + suffix);
  return {
    bold: { fontFamily: face(bold), fontWeight: 'bold', fontStyle: 'normal' },
    boldItalics: { fontFamily: face(boldItalics), fontWeight: 'bold', fontStyle: 'italic' },
    regular: { fontFamily: face(regular), fontWeight: 'normal', fontStyle: 'normal' },
    regularItalics: { fontFamily: face(regularItalics), fontWeight: 'normal', fontStyle: 'italic' },
  } satisfies Record<string, FontStyle>;
};

const googleSuffixes: Suffixes = ['-Bold', '-BoldItalic', '-Regular', '-Italic'];

export const fontForApp = () => {
  if (globalThis.__APP__?.name === 'Stelvon') return fontFamily('Raleway', googleSuffixes);
  if (globalThis.__APP__?.name === 'Gravelo') return fontFamily('OpenSans', googleSuffixes);
  // Also the choice when the global is absent.
  return fontFamily('ProximaNova', ['-Bold', '-BoldIt', '-Regular', '-RegularIt']);
};

const sizes = {
  h1: 38,
  h2: 34,
  h3: 26,
  h4: 17,
  h5: 15,
  h6: 13,
  menu: 16,
  input: 18,
  regular: 17,
  medium: 14,
  small: 12,
  tiny: 8.5,
  large: 20,
  xlarge: 24,
  navIconRegular: 24,
};

export type FontSizeName = keyof typeof sizes;
export type FontStyleName = keyof ReturnType<typeof fontForApp>;

/** Every title sets its text in the same sizes. */
export const fontSizesForApp = () => sizes;

export const fontStyles = fontForApp();
export const fontSizes = fontSizesForApp();
/**
 * On Android all four entries hold the same family, so a style needs its weight and slant beside
 * it.
 */
export const fonts = Object.fromEntries(
  Object.entries(fontStyles).map(([name, style]) => [name, style.fontFamily]),
) as Record<FontStyleName, string>;

/** Size names, for components that take a size by name. */
export const FontSizes = Object.fromEntries(Object.keys(fontSizes).map((name) => [name, name])) as {
  /**
   * Keeps each name's own literal type: FontSizes.h4 is typed "h4", not just some size name.
   */
  [Name in FontSizeName]: Name;
};
