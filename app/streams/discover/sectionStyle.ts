import { Themed, ThemeManager, useWindowData } from '../../ui';

const { Colors, FontSizes, FontStyles } = Themed;

/** Three square tiles or two wide ones stand side by side in a column. */
const COLUMN = 310;

export const SECTION_STYLE = ThemeManager.defineComponent('Discover.section', {
  section: { width: COLUMN, alignSelf: 'center', marginBottom: 20 },
  // On a tablet two columns' worth of tiles stands in each row.
  wideSection: { width: 2 * COLUMN },
  titleRow: { alignItems: 'flex-start', padding: 8, paddingLeft: 4 },
  title: { ...FontStyles.bold, fontSize: FontSizes.h4, lineHeight: 24, color: Colors.textDark },
  imageTitle: { width: 200, height: 50 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
});

export const useIsWide = () => useWindowData().width > 2 * COLUMN;
