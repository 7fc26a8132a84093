import { Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontStyles } = Themed;
const message = { ...FontStyles.bold, fontSize: 21, lineHeight: 28, textAlign: 'center', color: Colors.emptyStateText };
const page = { flexGrow: 1, backgroundColor: Colors.backgroundDefault };

/** Cards stand in one column, which on a wide screen doesn't grow with it. */
const column = { width: '100%', maxWidth: 608, alignSelf: 'center', paddingTop: 4 };

ThemeManager.defineComponent('ArticleStream', {
  list: { flex: 1, backgroundColor: Colors.backgroundDefault },
  column,
  listFooter: { height: 150, opacity: 1, paddingTop: 24 },
});
ThemeManager.defineComponent('ArticleStreamEmpty', {
  container: { ...page, alignItems: 'center', paddingTop: 100, paddingHorizontal: 32 },
  text: { ...message, marginVertical: 32 },
  button: { minWidth: '60%' },
});
ThemeManager.defineComponent('ArticleStreamOffline', {
  container: { ...page, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  text: { ...message, marginBottom: 16 },
  action: { minWidth: 100 },
});

export const useStreamStyle = (
  name: 'ArticleStream' | 'ArticleStreamEmpty' | 'ArticleStreamOffline' = 'ArticleStream',
) => useStyle(name);
