import { Themed, ThemeManager, useStyle } from '../../ui';

const STYLE = ThemeManager.defineComponent('WebBrowser', {
  wrapper: { flex: 1, backgroundColor: Themed.Colors.backgroundLight },
  loadingContainer: { flex: 1, justifyContent: 'center' },
  errorButton: { minWidth: 320 },
});

export const useWebScreenStyle = () => useStyle(STYLE);
