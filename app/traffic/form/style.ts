/*
 * Defines the themed styles of the area form, in which the drop-down and the heading share one
 * height so that an open list covers the heading and leaves the fields free.
 */
import { type SheetEntry, setOpacity, Themed, ThemeManager } from '../../ui';

const { Colors, FontStyles } = Themed;

/**
 * Less the two borders, 213 remain for rows of at least 47: four take 188, and 25 are left for the
 * fifth. A change here or to the row height moves that cut.
 */
const DROP_DOWN_HEIGHT = 215;
/**
 * Spread first wherever it is used, so that a later size, line height or bold font replaces the
 * one given here.
 */
const words: SheetEntry = { ...FontStyles.regular, fontSize: 16, lineHeight: 22, color: Colors.textDark };

export const STYLE = ThemeManager.defineComponent('trafficForm', {
  form: { width: '100%', maxWidth: 460, alignSelf: 'center', paddingHorizontal: 20, paddingBottom: 24, gap: 12 },
  // As high as a drop-down, which then hides no field.
  head: { minHeight: DROP_DOWN_HEIGHT, alignItems: 'center', justifyContent: 'center', gap: 16 },
  title: { ...words, ...FontStyles.bold, fontSize: 20, lineHeight: 26, textAlign: 'center' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: Colors.backgroundDefault,
  },
  fieldText: { ...words, flex: 1 },
  placeholder: { color: Colors.emptyStateText },
  alertRow: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingLeft: 16 },
  alertText: { ...words, flex: 1, fontSize: 14, lineHeight: 20 },
  save: { marginTop: 12, marginHorizontal: 0 },
  dropDown: {
    position: 'absolute',
    top: 0,
    left: 20,
    right: 20,
    height: DROP_DOWN_HEIGHT,
    overflow: 'hidden',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Colors.listDivider,
    backgroundColor: Colors.primaryLight,
  },
  // The fifth row is cut, which shows that there are more.
  row: {
    minHeight: 47,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: Colors.listDivider,
  },
  chosenRow: { backgroundColor: Colors.backgroundDefault },
  rowText: words,
  spinner: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: setOpacity('#fff', 0.85) },
});
