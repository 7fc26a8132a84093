import type { ViewStyle } from 'react-native';

const EDGE = 16;
/** Lines of 73 characters; longer ones tire the eye. */
const TEXT = 576;

/** Where an article's text stands: 16 from both edges of a phone, in the middle of a tablet. */
export const textColumn = {
  width: '100%',
  maxWidth: TEXT + 2 * EDGE,
  alignSelf: 'center',
  paddingHorizontal: EDGE,
} as const satisfies ViewStyle;

/** For a caption that spans the screen, and whose text begins at the article's edge. */
export const textInset = (windowWidth: number) => Math.max(EDGE, (windowWidth - TEXT) / 2);
