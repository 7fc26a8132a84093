/*
 * Holds the styles of a news article and the hook that hands them out. The rows of the head are a
 * plain exported object, so another page can spread them into its own styles.
 */
import { Dimensions } from 'react-native';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { textColumn } from '../components/column';

const { Colors } = Themed;

/** Time and edition side by side, and below the byline its logo and the way to the comments. */
export const headRows = {
  timeStrapHeadContainer: { flexDirection: 'row' },
  separator: {
    width: 1,
    alignSelf: 'stretch',
    marginHorizontal: 8,
    marginBottom: 8,
    backgroundColor: Colors.primaryDark,
  },
  twoColumns: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 12 },
} as const;

/**
 * The window height is read once, when the module loads: a window of 800 gives the background a
 * minimum of 750.
 */
const STYLE = ThemeManager.defineComponent('NewsArticle', {
  parent: { flex: 1, backgroundColor: Colors.primaryLight },
  background: { minHeight: Dimensions.get('window').height - 50, backgroundColor: Colors.primaryLight },
  padding: textColumn,
  body: { paddingTop: 12 },
  ...headRows,
  adBackground: { backgroundColor: Colors.backgroundDefault },
  loading: { alignSelf: 'center', margin: 20 },
});

export const useNewsArticleStyle = () => useStyle(STYLE);
