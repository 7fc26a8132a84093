import createIconSet from '@expo/vector-icons/createIconSet';
import { appGlyphs } from './glyphs';

/** A pictogram of the app font, by its name. */
export const Icon = createIconSet(appGlyphs, 'korvane-icons', 'korvane-icons.ttf');
