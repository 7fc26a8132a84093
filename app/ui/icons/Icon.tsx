import createIconSet from '@expo/vector-icons/createIconSet';
import type { ComponentProps } from 'react';
import { iconFonts } from './fonts';
import { appGlyphs, frameworkGlyphs } from './glyphs';

// Names are checked by callers that know them; some come from configuration and services.
const iconSet = (glyphs: Record<string, string>, family: keyof typeof iconFonts) => {
  const Glyph = createIconSet(glyphs, family, iconFonts[family]);
  // Read out, a glyph is a character without a meaning: a screen reader hears its label or nothing.
  return (props: ComponentProps<typeof Glyph>) => (
    <Glyph aria-hidden={!props.accessibilityLabel && !props.onPress} {...props} />
  );
};

/** One pictogram of the app's icon font: `<Icon name={Icons.icon_close} size={24} color={…} />`. */
export const Icon = iconSet(appGlyphs, 'korvane-icons');

/** One pictogram of the account dialogs' icon font. */
export const OrvoIcon = iconSet(frameworkGlyphs, 'korvane-icons-v2');
