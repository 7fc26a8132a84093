import createIconSet from '@expo/vector-icons/createIconSet';
import { appGlyphs, frameworkGlyphs } from './glyphs';

// Names are checked by callers that know them; some come from configuration and services.
const iconSet = (glyphs: Record<string, string>, family: string, file: number) => createIconSet(glyphs, family, file);

/** One pictogram of the app's icon font: `<Icon name={Icons.icon_close} size={24} color={…} />`. */
export const Icon = iconSet(appGlyphs, 'korvane-icons', require('../../../assets/fonts/korvane-icons.ttf'));

/** One pictogram of the account dialogs' icon font. */
export const OrvoIcon = iconSet(
  frameworkGlyphs,
  'korvane-icons-v2',
  require('../../../assets/fonts/korvane-icons-v2.ttf'),
);
