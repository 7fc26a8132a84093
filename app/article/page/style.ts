import { Dimensions } from 'react-native';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { textColumn } from '../components/column';

const { Colors } = Themed;
const STYLE = 'NewsArticle';

const sheet = {
  parent: { flex: 1, backgroundColor: Colors.primaryLight },
  background: { minHeight: Dimensions.get('window').height - 50, backgroundColor: Colors.primaryLight },
  padding: textColumn,
  body: { paddingTop: 12 },
  timeStrapHeadContainer: { flexDirection: 'row' },
  separator: {
    width: 1,
    alignSelf: 'stretch',
    marginHorizontal: 8,
    marginBottom: 8,
    backgroundColor: Colors.primaryDark,
  },
  adBackground: { backgroundColor: Colors.backgroundDefault },
  twoColumns: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 12 },
  loading: { alignSelf: 'center', margin: 20 },
};
ThemeManager.defineComponent(STYLE, sheet);

export const useNewsArticleStyle = () => useStyle<keyof typeof sheet>(STYLE);
