import { Themed, ThemeManager, useStyle } from '../../ui';

const STYLE = 'WebBrowser';

const sheet = {
  wrapper: { flex: 1, backgroundColor: Themed.Colors.backgroundLight },
  loadingContainer: { flex: 1, justifyContent: 'center' },
  errorButton: { minWidth: 320 },
};
ThemeManager.defineComponent(STYLE, sheet);

export const useWebScreenStyle = () => useStyle<keyof typeof sheet>(STYLE);
