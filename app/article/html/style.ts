/*
 * Holds the look of article markup as one table keyed by tag name, and picks out the part of an
 * entry that passes on to nested text. Entries are built by spreading: the font first, then shared
 * paragraph values, then the entry's own values. A later value replaces an earlier one, so the
 * order inside an entry matters.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { Colors, FontStyles } from '../../ui';

export type HtmlStyleEntry = TextStyle & ViewStyle;
/** By tag name; a few entries name parts that a tag is drawn with. */
export type HtmlStyleSheet = Record<string, HtmlStyleEntry>;

const { regular, bold, regularItalics, boldItalics } = FontStyles;
/**
 * Taken once when the module loads, so the entries below hold plain values rather than lookups
 * made at render time.
 */
const { textDark, textDarkDisabled, primaryDark, emptyStateText, link } = Colors;

/**
 * Shared by `p` and `h1` to `h4`. A change of the bottom margin here moves all five, while `h5`
 * sets its own spacing.
 */
const paragraph: HtmlStyleEntry = { textAlign: 'left', marginTop: 0, marginBottom: 16, color: textDark };

/** How texts of the services look. The colours don't follow the theme; the product gives links theirs. */
export const HtmlStyle: HtmlStyleSheet = {
  hr: { borderTopWidth: 2, borderColor: emptyStateText, marginTop: 16, marginBottom: 32 },
  div: { ...regular, fontSize: 14, lineHeight: 24, textAlign: 'center', marginTop: 0, color: textDarkDisabled },
  p: { ...regular, ...paragraph, fontSize: 18, lineHeight: 24 },
  sub: { ...regular, fontSize: 12, color: textDark },
  h1: { ...bold, ...paragraph, fontSize: 24, lineHeight: 28 },
  h2: { ...bold, ...paragraph, fontSize: 22, lineHeight: 24 },
  h3: { ...bold, ...paragraph, fontSize: 20, lineHeight: 24 },
  h4: { ...regular, ...paragraph, fontSize: 18, lineHeight: 24 },
  h5: { ...regular, fontSize: 15, lineHeight: 20, textAlign: 'center', marginTop: -8, color: textDark },
  ul: { marginVertical: 0, color: textDark },
  ol: { marginVertical: 0, color: textDark },
  li: {
    ...bold,
    fontSize: 18,
    textAlign: 'left',
    marginLeft: 16,
    marginRight: 16,
    marginBottom: 8,
    letterSpacing: 0,
    flexShrink: 1,
  },
  li_ct: { flexDirection: 'row' },
  li_bullet: { alignSelf: 'flex-start', marginTop: 12 },
  a: { ...regular, textAlign: 'left', color: link, textDecorationLine: 'underline' },
  strong: { ...bold, textAlign: 'left' },
  em: { ...regularItalics, textAlign: 'left' },
  strong_em: { ...boldItalics, textAlign: 'left' },
  img: { marginVertical: 12, marginHorizontal: -12 },
  iframe: { marginVertical: 12, marginHorizontal: -12 },
  videoContainer: { marginBottom: 16 },
  embeddedVideo: { backgroundColor: primaryDark, marginHorizontal: -12 },
  blockquote: {
    ...bold,
    fontSize: 20,
    lineHeight: 26,
    textAlign: 'left',
    alignSelf: 'stretch',
    flexShrink: 1,
    letterSpacing: 0,
    color: textDark,
  },
  blockquote_ct: { flexDirection: 'row', paddingBottom: 16, marginRight: 8, width: '100%' },
  blockquote_left: { width: 4, marginLeft: 8, marginRight: 16, backgroundColor: primaryDark },
};

/**
 * The list decides what is inherited: a name added here starts to flow into nested text. For `h5`,
 * `inheritable` keeps the font, size 15, line height 20, centring and colour, but drops
 * `marginTop: -8`, which would otherwise be applied again inside the element. Names that an entry
 * lacks are left out rather than set to undefined, so spreading the result over another style
 * doesn't wipe values there. `satisfies` makes the compiler reject a name that is no style key.
 */
const textual = [
  'color',
  'fontFamily',
  'fontSize',
  'fontStyle',
  'fontWeight',
  'letterSpacing',
  'lineHeight',
  'textAlign',
  'textDecorationLine',
] as const satisfies (keyof HtmlStyleEntry)[];

/** What an element hands down to the text inside it. Its margins and borders are its own. */
export const inheritable = (style: HtmlStyleEntry): HtmlStyleEntry =>
  Object.fromEntries(textual.filter((name) => name in style).map((name) => [name, style[name]]));
