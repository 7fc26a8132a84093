import { Platform, type TextStyle, type ViewStyle } from 'react-native';

/** Drawn around a text field's frame while the browser's keyboard is in it. Phones show the caret alone. */
export const focusRing: ViewStyle | undefined =
  Platform.OS === 'web'
    ? { outlineColor: '#21418d', outlineOffset: 1, outlineStyle: 'solid', outlineWidth: 2 }
    : undefined;

/** Takes the browser's own ring off an input whose frame shows the focus. */
export const withoutRing: TextStyle | undefined = Platform.OS === 'web' ? { outlineWidth: 0 } : undefined;
