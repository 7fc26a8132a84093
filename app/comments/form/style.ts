/*
 * Holds the style sheet of the comment form and works out how high its field may become, so that
 * field, padding and border together stay within the frame's limit.
 */
import { device } from '../../../platform/device';
import { rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { small } from '../style';

const { Colors, FontStyles } = Themed;

/**
 * Used twice: as the field's vertical padding and in the height below. 2 * (11 + 1) = 24 goes off
 * 250, which leaves 226; the 1 is the `borderWidth` of `frame`, so a change there belongs here
 * too.
 */
const PADDING = 11;
/** The frame is at most 250 high. */
export const HIGHEST_FIELD = 250 - 2 * (PADDING + 1);

/**
 * `frameLimit` recolours the border that `frame` sets, so in a style array it has to follow
 * `frame`.
 */
const STYLE = ThemeManager.defineComponent('commentReply', {
  container: { width: '100%', borderTopWidth: 1, borderColor: '#f1f1f1', backgroundColor: Colors.backgroundLight },
  column: { ...rowColumn, paddingTop: 8, paddingBottom: 12, paddingHorizontal: 16 },
  about: { flexDirection: 'row', alignItems: 'flex-start', gap: 6, marginTop: 2, marginBottom: 8 },
  lines: { flex: 1, alignItems: 'flex-start' },
  line: { ...small, fontSize: 10 },
  name: { ...FontStyles.bold },
  link: { color: Colors.accentSecondary, textDecorationLine: 'underline' },
  error: { ...small, marginBottom: 8, marginHorizontal: 24, color: Colors.error },
  frame: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 40, borderColor: '#d9d9d9' },
  frameLimit: { borderColor: Colors.error, backgroundColor: Colors.backgroundAccent },
  field: { flex: 1, paddingLeft: 24, paddingVertical: PADDING },
  post: { minHeight: 42, justifyContent: 'center', paddingLeft: 16, paddingRight: 20 },
  postText: {
    ...FontStyles.bold,
    marginTop: device.os === 'ios' ? 4 : 0,
    fontSize: 14,
    letterSpacing: 0.6,
    color: Colors.accentSecondary,
  },
  counter: { marginTop: 6, marginRight: 20, textAlign: 'right' },
});

export const useFormStyle = () => useStyle(STYLE);
