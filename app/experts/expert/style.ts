import { rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { page } from '../style';

const STYLE = ThemeManager.defineComponent('expertView', {
  container: page,
  content: rowColumn,
  // Covers the questions that pass beneath it.
  card: { paddingTop: 8, backgroundColor: Themed.Colors.backgroundDefault },
  loading: { alignItems: 'center', justifyContent: 'center', marginTop: 40 },
  // As high with its spinner as without: a list whose length changes reports its end again, and would ask for a failing page for ever.
  footer: { height: 66, marginTop: 0 },
});

export const useExpertViewStyle = () => useStyle(STYLE);
