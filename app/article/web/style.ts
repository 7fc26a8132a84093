import { Themed, ThemeManager, useStyle } from '../../ui';

const STYLE = ThemeManager.defineComponent('WebBrowser', {
  wrapper: { flex: 1, backgroundColor: Themed.Colors.backgroundLight },
  loadingContainer: { flex: 1, justifyContent: 'center' },
  /** At the top, where it hides little of a page that is drawn before it has loaded. */
  firstLoad: { position: 'absolute', top: 48, alignSelf: 'center', pointerEvents: 'none' },
  errorButton: { minWidth: 320 },
});

export const useWebScreenStyle = () => useStyle(STYLE);
