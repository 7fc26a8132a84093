// An animation made of lines that draw themselves, played once. Phones have the whole player at hand anyway.
export { Animation as LineAnimation } from '../animation';
