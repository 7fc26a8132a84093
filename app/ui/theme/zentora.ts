/*
 * Lays the product's brand colours over the light theme through ThemeManager.extend. Four base
 * colours are named once, and the half-transparent shades are worked out from them, so they follow
 * when a base changes.
 */
import { setOpacity } from './colors';
import { ThemeManager } from './ThemeManager';

/**
 * The red and the blue are also written out in tokens.ts for the token theme; changing them here
 * alone leaves the two themes apart.
 */
export const colors = {
  BrandRed: '#dd1f26',
  BrandBlue: '#21418d',
  BrandWhite: '#FFFFFF',
  BrandLightBlue: '#e9ecf4',
};

const { BrandRed, BrandBlue, BrandWhite, BrandLightBlue } = colors;

export const theme = ThemeManager.extend(ThemeManager.Light, {
  colors: {
    accent: BrandRed,
    accentDisabled: setOpacity(BrandRed, 0.5),
    accentSecondary: BrandBlue,
    link: BrandBlue,
    unselectedLink: setOpacity(BrandBlue, 0.5),
    articleFooterBorder: setOpacity(BrandBlue, 0.45),
    audioPlayerTagContainer: setOpacity(BrandRed, 0.5),
    audioPlayerTagText: BrandRed,
    onAccent: BrandWhite,
    actionButton: BrandBlue,
    epubAccent: BrandRed,
    epubAccentSecondary: BrandRed,
    inFocusHighlight: BrandBlue,
    appBarSubscribeText: BrandWhite,
    appBarSignInBackground: BrandBlue,
    selectedProductCardBackground: BrandLightBlue,
    selectedProductCardAccent: BrandBlue,
    selectedProductCardTagText: BrandWhite,
    splashIndicator: BrandRed,
  },
});
