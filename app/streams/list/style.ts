/*
 * Holds the themed sheets for the list of articles and for the two messages that can stand in its
 * place, each read through its own hook.
 */
import { rowColumn, type SheetEntry, Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontStyles } = Themed;
/**
 * Shared by both messages, which add only their margins.
 */
const message: SheetEntry = {
  ...FontStyles.bold,
  fontSize: 21,
  lineHeight: 28,
  textAlign: 'center',
  color: Colors.emptyStateText,
};
/**
 * Grows with the space it is given, so the background fills the page behind a short message.
 */
const page: SheetEntry = { flexGrow: 1, backgroundColor: Colors.backgroundDefault };

/** Cards stand in one column, which on a wide screen doesn't grow with it. */
const column: SheetEntry = { ...rowColumn, paddingTop: 4 };

/**
 * The footer keeps its height with or without a spinner, so asking for a page doesn't move the
 * list's end.
 */
const STYLE = ThemeManager.defineComponent('ArticleStream', {
  list: { flex: 1, backgroundColor: Colors.backgroundDefault },
  column,
  listFooter: { height: 150, opacity: 1, paddingTop: 24 },
});
const EMPTY_STYLE = ThemeManager.defineComponent('ArticleStreamEmpty', {
  container: { ...page, alignItems: 'center', paddingTop: 100, paddingHorizontal: 32 },
  text: { ...message, marginVertical: 32 },
  button: { minWidth: '60%' },
  buttonFace: { paddingHorizontal: 12 },
});
const OFFLINE_STYLE = ThemeManager.defineComponent('ArticleStreamOffline', {
  container: { ...page, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  text: { ...message, marginBottom: 16 },
  action: { minWidth: 100 },
});

export const useStreamStyle = () => useStyle(STYLE);
export const useEmptyStyle = () => useStyle(EMPTY_STYLE);
export const useOfflineStyle = () => useStyle(OFFLINE_STYLE);
