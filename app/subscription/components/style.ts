/*
 * Holds the look that the subscription screens share: text styles, the centred column, the tinted
 * card and a sheet with the parts of a page. The exported entries are plain objects for other
 * sheets to spread into their own, while the sheet is reached through `useFlowStyle`. As entries
 * are built by spreading, a change to `smallText` or `column` also changes the ones derived from
 * it.
 */
import { type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;

/** Forms and plans are 420 wide on a tablet. */
export const column: SheetEntry = { width: '100%', maxWidth: 452, alignSelf: 'center', paddingHorizontal: 16 };
export const smallText: SheetEntry = { ...FontStyles.regular, fontSize: FontSizes.small, color: Colors.textDark };
/**
 * Keeps the font and the colour of `smallText` and replaces the size. The spread has to come
 * first, since the later key wins.
 */
export const mediumText: SheetEntry = { ...smallText, fontSize: FontSizes.medium };

/** The plan that is chosen keeps its tint through every step. */
export const chosenCard: SheetEntry = {
  paddingHorizontal: 15,
  paddingVertical: 11,
  borderWidth: 1,
  borderRadius: 4,
  borderColor: Colors.selectedProductCardAccent,
  backgroundColor: Colors.selectedProductCardBackground,
};

/**
 * `content` and `asked` both grow, so the grey part reaches the bottom of the page even under a
 * short form. `footer` has an automatic top margin, which pushes it down as far as its parent has
 * free height. `statusText` may shrink, so a long text wraps instead of pushing the spinner out of
 * the row. Entries that spread `column` get its side padding and width limit and add just their
 * vertical room.
 */
const STYLE = ThemeManager.defineComponent('PlenvoSubscription', {
  screen: {
    flex: 1,
    backgroundColor: Colors.productScreenBackground,
    borderTopWidth: 2,
    borderTopColor: Colors.productBorder,
  },
  content: { flexGrow: 1 },
  column,
  /** White holds what is chosen, grey what is asked. */
  chosen: { ...column, paddingVertical: 16, gap: 16 },
  asked: { flexGrow: 1, backgroundColor: Colors.backgroundDefault },
  buttonContainer: { marginHorizontal: 0 },
  button: { backgroundColor: Colors.accent },
  buttonDisabled: { backgroundColor: Colors.accentDisabled },
  note: { ...mediumText, marginTop: 8, marginBottom: 4, textAlign: 'center' },
  status: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', padding: 16, gap: 8 },
  statusText: {
    ...mediumText,
    flexShrink: 1,
    fontSize: FontSizes.large,
    color: Colors.primaryDark,
    textAlign: 'center',
  },
  footer: { marginTop: 'auto' },
  footerBlock: { ...column, alignItems: 'center', paddingVertical: 24, gap: 8 },
  subtitle: { ...smallText, color: Colors.separator, textAlign: 'center' },
  waiting: { ...column, alignItems: 'center', paddingVertical: 48, gap: 16 },
  waitingText: { ...mediumText, textAlign: 'center' },
});

/** What the screens of the flow share. */
export const useFlowStyle = () => useStyle(STYLE);
