/*
 * Defines the looks of comment cards, their actions, the input field and the buttons. Small
 * fragments for text and rows are spread into the larger entries, where a later key wins over an
 * earlier one. Most entries are registered once, when the module loads, and reach components
 * through the hook at the end; the small text and the framed box are exported as plain objects.
 */
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../ui';

const { Colors, FontStyles } = Themed;

/**
 * The base of the counters, the notice, the age and the button text, so a change here reaches all
 * of them unless they override the key.
 */
export const small: SheetEntry = { ...FontStyles.regular, fontSize: 12, lineHeight: 16, color: Colors.textDark };
/**
 * Sets no textTransform: an entry that needs upper case adds it itself, as topCommentText does.
 */
const capitals: SheetEntry = { ...FontStyles.bold, fontSize: 10, lineHeight: 16, letterSpacing: 0.8 };
const counter: SheetEntry = { ...small, fontSize: 11 };
const row: SheetEntry = { flexDirection: 'row', alignItems: 'center' };

/** The framed box of the guidelines and of the closed notice. */
export const notice = {
  box: {
    marginVertical: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.accentSecondary,
    backgroundColor: Colors.backgroundMedium,
  },
  text: { ...small, lineHeight: 17, textAlign: 'center', color: Colors.accentSecondary },
} satisfies Record<string, SheetEntry>;

/**
 * The radius is half the minimum height, so the ends are full half circles at 30. A taller button
 * keeps 15 and gets straight sides.
 */
const pill: SheetEntry = {
  minHeight: 30,
  paddingHorizontal: 12,
  borderRadius: 15,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: Colors.commentsButton,
};

/**
 * Order within an entry matters: characterTextLimit spreads counter first, since spread last it
 * would bring its dark colour back over the error colour. postcontainerLimit and postInputLimit
 * hold only what differs and have to be applied after postContainer and postInput, whereas the
 * characterText variants are complete and can stand alone.
 */
const STYLE = ThemeManager.defineComponent('comment', {
  commentItem: { paddingTop: 4, backgroundColor: Colors.backgroundLight },
  commentCard: {
    marginBottom: 8,
    paddingTop: 12,
    paddingBottom: 4,
    paddingHorizontal: 8,
    borderRadius: 2,
    boxShadow: '0 1px 2px #21212114',
  },
  indent: { marginLeft: 12 },
  last: { marginBottom: 24 },
  childView: { marginTop: 4, marginBottom: 4, borderLeftWidth: 1, borderColor: '#e1e1e1' },

  line: { ...row, gap: 4 },
  topCommentText: { ...capitals, marginRight: 4, textTransform: 'uppercase', color: Colors.accent },
  age: { ...small, fontSize: 11, color: Colors.separator },
  author: { ...FontStyles.bold, flexShrink: 1, fontSize: 15, lineHeight: 24, color: Colors.textDark },
  userIsAuthor: { marginRight: 4, color: Colors.accentSecondary },
  myCommentText: { ...capitals, opacity: 0.5, color: Colors.textDark },

  actions: { ...row, flexWrap: 'wrap', columnGap: 8 },
  // On a narrow phone this room gives way before an action takes a line of its own.
  actionGap: { flexGrow: 1, maxWidth: 8 },
  action: { ...row, gap: 4, minHeight: 44 },
  atRight: { marginLeft: 'auto' },
  actionText: small,
  actionTaken: { ...FontStyles.bold },
  editText: { ...capitals, fontSize: 12, color: Colors.textDark },
  icon: { color: Colors.textDark },
  iconInteracted: { color: Colors.backgroundDark },
  iconDisabled: { color: Colors.disabled },
  disabled: { color: Colors.textDarkDisabled },

  postContainer: { marginVertical: 4, padding: 8, borderWidth: 1, borderRadius: 4, borderColor: '#d9d9d9' },
  postcontainerLimit: { borderColor: Colors.error, backgroundColor: Colors.accentDisabled },
  postInput: { ...FontStyles.regular, fontSize: 14, lineHeight: 20, color: Colors.textDark },
  postInputLimit: { color: Colors.error },
  characterText: counter,
  characterTextWarn: { ...counter, color: Colors.error },
  characterTextLimit: { ...counter, ...FontStyles.bold, color: Colors.error },
  editItemContainer: { ...row, alignSelf: 'flex-end', gap: 24, marginTop: -14 },

  buttonCt: { marginBottom: 8 },
  button: pill,
  buttonText: { ...small, ...FontStyles.bold, fontSize: 13, textAlign: 'center' },
});

/** The look of a comment's card. The comment form and the paging buttons use parts of it. */
export const useCommentStyle = () => useStyle(STYLE);
