/*
 * Builds the token themes: named colours, distances, radii, text styles and button styles. One set
 * of base colours is varied per brand by brandColors, paired into a light and a dark theme by
 * brandPair, and listed for the debug switch by brand. Buttons refer to the other tokens by name,
 * so their look follows the theme they are used with. Part of each theme is shared by reference,
 * which matters to code that writes into one.
 */
import type { TextStyle } from 'react-native';

const colors = {
  background: 'rgb(245, 245, 245)',
  surface: 'rgb(255, 255, 255)',
  'on-background': 'rgb(0, 0, 0)',
  'on-primary': 'rgb(255, 255, 255)',
  'on-secondary': 'rgb(255, 255, 255)',
  primary100: 'rgb(242, 235, 244)',
  primary200: 'rgb(188, 156, 198)',
  primary300: 'rgb(121, 57, 141)',
  primary400: 'rgb(97, 46, 113)',
  secondary100: 'rgb(231, 244, 250)',
  secondary200: 'rgb(137, 200, 228)',
  secondary300: 'rgb(19, 144, 201)',
  secondary400: 'rgb(15, 115, 161)',
  'status-critical100': 'rgb(255, 237, 233)',
  'status-critical200': 'rgb(230, 70, 32)',
  'status-warning100': 'rgb(255, 250, 236)',
  'status-warning200': 'rgb(225, 186, 59)',
  'status-success100': 'rgb(234, 250, 240)',
  'status-success200': 'rgb(41, 184, 93)',
  'on-surface100': 'rgb(233, 233, 233)',
  'on-surface200': 'rgb(144, 144, 144)',
  'on-surface300': 'rgb(33, 33, 33)',
  'on-surface400': 'rgb(26, 26, 26)',
  'on-tab-active': 'rgb(0, 0, 0)',
  'tabs-background': 'rgb(255, 255, 255)',
  'on-tab-inactive': 'rgb(144, 144, 144)',
};

const spacing = {
  'spacing-xxs': 4,
  'spacing-xs': 8,
  'spacing-s': 12,
  'spacing-m': 16,
  'spacing-l': 20,
  'spacing-xl': 24,
  'spacing-xxl': 28,
  'spacing-xxl-2': 32,
};

const borderRadii = { defaults: 0, rounded100: 2, rounded200: 6, pill: 24, circle: 80, topHalf: 6 };

/**
 * Without a line height the key is left out altogether: text(10) has no lineHeight, while text(12,
 * 18) sets 18.
 */
const text = (fontSize: number, lineHeight?: number, fontWeight: 'normal' | 'bold' = 'normal'): TextStyle => ({
  fontFamily: 'Montserrat',
  fontSize,
  ...(lineHeight && { lineHeight }),
  fontWeight,
});

const textVariants = {
  defaults: text(12),
  xSmall: text(10),
  small: text(12, 18),
  medium: text(16, 21),
  large: text(20, 21),
  xLarge: text(24, 36, 'bold'),
  xxLarge: text(32, 36, 'bold'),
  xSmallBold: text(10, undefined, 'bold'),
  smallBold: text(12, 18, 'bold'),
  mediumBold: text(16, 21, 'bold'),
  largeBold: text(20, 21, 'bold'),
};

/**
 * The token names are derived from the objects above, so adding or removing a key there changes
 * what the types accept.
 */
export type ColorToken = keyof typeof colors;
export type SpacingToken = keyof typeof spacing;
export type RadiusToken = keyof typeof borderRadii;
export type TextVariant = keyof typeof textVariants;

/**
 * The fields hold token names, not values, except borderWidth, which is a plain number.
 */
interface ButtonVariant {
  borderRadius: RadiusToken;
  backgroundColor: ColorToken;
  padding?: SpacingToken;
  marginVertical?: SpacingToken;
  borderWidth?: number;
  borderColor?: ColorToken;
}

const button = (backgroundColor: ColorToken): ButtonVariant => ({
  borderRadius: 'rounded200',
  backgroundColor,
  padding: 'spacing-m',
  marginVertical: 'spacing-s',
});

/**
 * The casts widen the two literals to ButtonVariant, so that their token names aren't typed as
 * mere strings.
 */
const buttonVariants = {
  defaults: { borderRadius: 'rounded200', backgroundColor: 'primary300' } as ButtonVariant,
  primary: button('primary300'),
  primaryDisabled: button('background'),
  secondary: button('secondary300'),
  tertiary: { ...button('background'), borderWidth: 2, borderColor: 'primary300' } as ButtonVariant,
};

/** Named colours, distances, radii and text styles. The configuration may leave tokens out. */
export interface OrvoTheme {
  colors: Partial<Record<ColorToken, string>>;
  spacing: Partial<Record<SpacingToken, number>>;
  breakpoints: object;
  textVariants: Record<TextVariant, TextStyle>;
  buttonVariants: Record<keyof typeof buttonVariants, ButtonVariant>;
  borderRadii: Partial<Record<RadiusToken, number>>;
}

export const baseTheme: OrvoTheme = { colors, spacing, breakpoints: {}, textVariants, buttonVariants, borderRadii };

/**
 * Flattens each brand scale to a single colour: primary100 to primary400 all become the first
 * argument, and the secondary ones the second. The other colours stay as in the base.
 */
const brandColors = (primary: string, secondary: string) => ({
  ...colors,
  primary100: primary,
  primary200: primary,
  primary300: primary,
  primary400: primary,
  secondary100: secondary,
  secondary200: secondary,
  secondary300: secondary,
  secondary400: secondary,
});

// The dark member looks like the light one until other colours are written into it.
const brandPair = (own: typeof colors) => {
  // Spacing and radii are copied for each pair, so a write into one brand doesn't reach another.
  // The text and button variants are still the objects of baseTheme, and colors is the very object
  // passed in.
  const light: OrvoTheme = { ...baseTheme, colors: own, spacing: { ...spacing }, borderRadii: { ...borderRadii } };
  // Only the colours are copied for the dark theme; its spacing and radii are the light one's
  // objects, so a write to either shows in both.
  return { light, dark: { ...light, colors: { ...own } } as OrvoTheme };
};

/** The product's tokens: also the defaults of the configuration keys of the same names. */
export const zentoraTokens = { colors: brandColors('#dd1f26', '#21418d'), spacing, borderRadii };
/**
 * Its light colours are the same object as zentoraTokens.colors, so a change made through one is
 * seen through the other.
 */
export const ZentoraOrvoTheme = brandPair(zentoraTokens.colors);

/**
 * Keeps the light theme by reference, because the reducer finds the selected entry by comparing
 * that object.
 */
const brand = (name: string, label: string, { light, dark }: ReturnType<typeof brandPair>) => ({
  name,
  theme: light,
  darkTheme: dark,
  debug: { name: label, isSelected: false },
});

export type DebugTheme = ReturnType<typeof brand>;

/** What the debug panel's theme switch offers. */
export const debugThemes: DebugTheme[] = [
  brand('Zentora', 'ZN', ZentoraOrvoTheme),
  brand('Stelvon', 'ST', brandPair(brandColors('#2cb6dc', '#000014'))),
  brand('Gravelo', 'GR', brandPair(brandColors('#ffcb05', '#000000'))),
  brand('Orvo', 'Orvo', brandPair({ ...colors })),
];
