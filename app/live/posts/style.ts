/*
 * Registers two named style sheets for live articles: one for the article's own parts and its
 * grouped posts, the other for the single items in the feed. Both build on shared text and layout
 * fragments, spread first so that the keys after them win.
 */
import { Colors as Palette, Themed, ThemeManager } from '../../ui';
import { bold, raised, regular, row } from '../style';

const { Colors } = Themed;

/**
 * The dot and the rule must move together: the rule starts at 16 and is 1 wide, so its middle is
 * 16.5, which the dot meets with a margin of 8.5 plus half its width of 16. The rule sets no top,
 * bottom or height, so its user has to supply them. The caption band is pinned to three edges and
 * lies over its container's foot.
 */
export const COMPONENTS_STYLE = ThemeManager.defineComponent('liveArticleComponents', {
  header: { padding: 16 },
  title: { ...bold, fontSize: 24, lineHeight: 32, marginTop: 4 },
  updated: { ...row, gap: 6, marginVertical: 8 },
  time: { ...bold, fontSize: 12 },
  author: { ...regular, fontSize: 11, lineHeight: 16 },
  twoColumns: { ...row, justifyContent: 'space-between', marginTop: 5, marginBottom: 3 },
  introduction: { marginTop: 15 },
  featuredImage: { marginBottom: 16 },
  captionBand: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: Colors.backgroundCaption },
  caption: { ...regular, fontSize: 12, padding: 10, color: Colors.textLight },
  bookStart: { ...row, marginVertical: 16, marginLeft: 13 },
  bookEnd: { ...row, justifyContent: 'center', gap: 4, paddingVertical: 16 },
  bookEndTitle: { ...bold, fontSize: 10, letterSpacing: 0.6 },
  readMore: {
    alignSelf: 'flex-start',
    marginBottom: 8,
    paddingVertical: 6,
    paddingHorizontal: 13,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: Colors.primaryDark,
    backgroundColor: Colors.primaryDark,
  },
  readMoreTitle: { ...bold, fontSize: 10, lineHeight: 14, letterSpacing: 0.6, color: Colors.textLight },
  card: { ...raised, margin: 8 },
  line: { position: 'absolute', left: 16, width: 1, backgroundColor: Colors.listDivider },
  group: { ...row, gap: 8, paddingVertical: 8, paddingRight: 8 },
  // Its middle lies on the rule.
  groupDot: { ...raised, width: 16, height: 16, marginLeft: 8.5, borderRadius: 8, backgroundColor: Colors.accent },
  groupTitle: {
    ...bold,
    flexShrink: 1,
    paddingVertical: 4,
    paddingHorizontal: 8,
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: 0.6,
    borderRadius: 4,
    color: Colors.onAccent,
    backgroundColor: Colors.accent,
  },
  divider: { height: 10 },
});

/**
 * In textCard the boxShadow comes after the raised fragment and replaces any shadow set there, and
 * paddingLeft overrides the general padding on that one side.
 */
export const ITEMS_STYLE = ThemeManager.defineComponent('liveItemsGeneral', {
  stampRow: { ...row, minHeight: 16 },
  icon: { marginLeft: 10, color: Colors.primaryDark },
  bullet: { marginLeft: 13, color: Colors.primaryDark },
  timeStamp: { ...bold, fontSize: 12, letterSpacing: 0.22, marginLeft: 6 },
  textCard: {
    ...raised,
    boxShadow: `0 0.5px 1.6px ${Palette.liveItemShadow}`,
    marginLeft: 26,
    marginRight: 8,
    marginVertical: 12,
    padding: 8,
    paddingLeft: 16,
  },
  twitterBody: { marginLeft: 16, padding: 12 },
  embedBody: { marginTop: 12, marginLeft: 24, marginRight: 8 },
});
