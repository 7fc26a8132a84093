import { useStyle } from '../theme/context';
import { Themed } from '../theme/Themed';
import { ThemeManager } from '../theme/ThemeManager';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('trafficEmpty', {
  container: {
    flexGrow: 1,
    alignItems: 'center',
    paddingTop: 100,
    paddingHorizontal: 32,
    backgroundColor: Colors.backgroundDefault,
  },
  text: {
    ...FontStyles.bold,
    marginTop: 16,
    fontSize: 24,
    lineHeight: 32,
    textAlign: 'center',
    color: Colors.emptyStateText,
  },
  button: { width: '100%', maxWidth: 420, marginVertical: 32 },
});

/** A large glyph over one sentence, where a page has nothing to list: the traffic and the search. */
export const useEmptyStyle = () => useStyle(STYLE);
