/*
 * Holds the themed styles that the profile details screen and its rows share, read through one
 * hook.
 */
import { rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { row } from '../rowStyle';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * Spreads come first so that the values after them win: a row keeps 16 on the left and 12 on the
 * right whatever the shared row sets. The flex on data gives the value the width left over by the
 * label.
 */
const STYLE = ThemeManager.defineComponent('MyProfileDetailsScreen', {
  page: { backgroundColor: Colors.backgroundDefault },
  content: { ...rowColumn, paddingTop: 8, paddingBottom: 32 },
  commentingGuidelines: { marginHorizontal: 8, marginTop: 0, marginBottom: 0 },
  row: { ...row, paddingLeft: 16, paddingRight: 12 },
  blocked: { opacity: 0.5 },
  pending: { marginRight: 4 },
  label: { ...FontStyles.regular, fontSize: FontSizes.regular, color: Colors.textDark },
  data: {
    ...FontStyles.bold,
    flex: 1,
    marginLeft: 16,
    marginRight: 8,
    fontSize: FontSizes.menu,
    color: Colors.textDark,
    textAlign: 'right',
  },
  deletion: { marginTop: 48, paddingHorizontal: 16, gap: 8, alignItems: 'center' },
});

export const useDetailsStyle = () => useStyle(STYLE);
