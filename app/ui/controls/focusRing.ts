import { Platform, type TextStyle, type ViewStyle } from 'react-native';

const isBrowser = Platform.OS === 'web';
const color = { outlineColor: '#21418d', outlineOffset: 1 };

/** Drawn around a text field's frame while the browser's keyboard is in it. Phones show the caret alone. */
export const focusRing: ViewStyle | undefined = isBrowser
  ? { ...color, outlineStyle: 'solid', outlineWidth: 2 }
  : undefined;

/** Gives the browser's own ring the colour of ours. */
export const colouredRing = isBrowser ? color : undefined;

/** Takes the browser's own ring off an input whose frame shows the focus. */
export const withoutRing: TextStyle | undefined = isBrowser ? { outlineWidth: 0 } : undefined;
