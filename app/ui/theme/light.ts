import { type ColorName, Colors, CommonColors } from './colors';
import { type FontSizeName, type FontStyle, type FontStyleName, fontSizes, fontStyles, fonts } from './fonts';
import { Metrics } from './metrics';
import type { SheetBuilder } from './sheetBuilder';

export interface ThemeDefinition {
  colors: Record<ColorName, string>;
  fonts: Record<FontStyleName, string>;
  fontSizes: Record<FontSizeName, number>;
  fontStyles: Record<FontStyleName, FontStyle>;
  metrics: typeof Metrics;
  /** Compiles sheets with this theme's values. Made on first use. */
  _compiler?: SheetBuilder;
  /** By sheet name: what this theme changes in the sheet; once asked for, the compiled sheet in its place. */
  // biome-ignore lint/suspicious/noExplicitAny: one record holds the theme's own fields and its sheets.
  [sheetName: string]: any;
}

export const light: ThemeDefinition = { colors: Colors, fonts, fontSizes, fontStyles, metrics: Metrics };

const { LightGrey, DarkGrey, White, Black, MediumGrey } = CommonColors;

/** Not registered under any name: no screen is drawn with it. */
export const dark: ThemeDefinition = {
  ...light,
  colors: {
    ...Colors,
    textDark: LightGrey,
    textLight: DarkGrey,
    primaryDark: White,
    primaryLight: DarkGrey,
    backgroundDefault: DarkGrey,
    backgroundMedium: MediumGrey,
    backgroundDark: White,
    backgroundLight: Black,
  },
};
