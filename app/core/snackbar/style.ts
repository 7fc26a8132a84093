import { Themed, ThemeManager } from '../../ui';

export const STYLE = ThemeManager.defineComponent('Snackbar', {
  frame: { justifyContent: 'flex-end', alignItems: 'center', paddingHorizontal: 16 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    maxWidth: 560,
    minHeight: 48,
    borderRadius: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: Themed.Colors.primaryDark,
  },
  message: { flex: 1 },
  text: { ...Themed.FontStyles.regular, fontSize: 14, lineHeight: 20, color: Themed.Colors.primaryLight },
  action: { ...Themed.FontStyles.bold, marginLeft: 16, fontSize: 14, lineHeight: 20 },
});
