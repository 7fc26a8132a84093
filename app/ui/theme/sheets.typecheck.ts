// Never run: the type check reads it, and fails when one of these slips starts to compile.
import { useStyle } from './context';
import { Themed } from './Themed';
import { ThemeManager } from './ThemeManager';

const STYLE = ThemeManager.defineComponent('Sound', {
  row: {
    flexDirection: 'row',
    margin: Themed.Metrics.baseMargin,
    shadowOffset: { width: 0, height: Themed.Metrics.section },
  },
  title: { ...Themed.FontStyles.bold, fontSize: Themed.FontSizes.h4, color: Themed.Colors.accent },
  picture: { resizeMode: 'cover', width: '50%' },
  _iconSize: Themed.Metrics.navBarIcon,
});
const WIDE_STYLE = ThemeManager.defineVariant(STYLE, 'Wide', { row: { margin: 0 }, rule: { height: 1 } });

ThemeManager.defineComponent('Slips', {
  // @ts-expect-error a wrong key
  key: { flex: 1, flexDirektion: 'row' },
  // @ts-expect-error a wrong value
  value: { flexDirection: 'rov' },
  // @ts-expect-error a colour where a number belongs
  token: { fontSize: Themed.Colors.accent },
  // @ts-expect-error a token is no number before the sheet is compiled
  sum: { margin: Themed.Metrics.baseMargin * 2 },
});
// @ts-expect-error a wrong value in a variant
ThemeManager.defineVariant(STYLE, 'Slip', { row: { flexDirection: 'rov' } });

export const useSlips = () => {
  const styles = useStyle(STYLE);
  const wide = useStyle(WIDE_STYLE);
  const standIn: typeof STYLE = WIDE_STYLE;
  // @ts-expect-error a sheet that lacks an entry can't stand in for another
  const lacking: typeof WIDE_STYLE = STYLE;
  return [
    [styles.row, styles._row, styles._iconSize, wide.title, wide.rule, standIn, lacking],
    // @ts-expect-error a name that no definition returned
    useStyle('Suond'),
    // @ts-expect-error a wrong entry
    styles.titel,
    // @ts-expect-error a wrong plain entry
    styles._titel,
    // @ts-expect-error an entry of the variant alone
    styles.rule,
  ];
};
