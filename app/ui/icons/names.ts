import { appGlyphs, frameworkGlyphs } from './glyphs';

const ownNames = <Name extends string>(glyphs: Record<Name, string>) =>
  Object.fromEntries(Object.keys(glyphs).map((name) => [name, name])) as { [Key in Name]: Key };

export type GlyphName = keyof typeof appGlyphs;

/** Names of the app font's pictograms, for `Icon`. */
export const Icons = ownNames(appGlyphs);

/** Names of the framework font's pictograms, for `OrvoIcon`. */
export const OrvoIcons = ownNames(frameworkGlyphs);
