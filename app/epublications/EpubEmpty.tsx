/*
 * Fills an empty list's place with a large icon above a centred line of text.
 */
import { Text, View } from 'react-native';
import { type GlyphName, Themed, ThemeManager, useStyle } from '../ui';
import { Icon } from '../ui/ui';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('EpubEmpty', {
  container: {
    flex: 1,
    alignItems: 'center',
    paddingTop: 116,
    paddingHorizontal: 16,
    backgroundColor: Colors.backgroundDefault,
  },
  icon: { fontSize: 90, color: Colors.emptyStateText },
  text: { ...FontStyles.bold, fontSize: 24, marginTop: 40, textAlign: 'center', color: Colors.emptyStateText },
});

/**
 * Replaces each no-break space by an ordinary one, thanks to the g flag: two words joined by such
 * a space may then break over two lines, where the joined text could not.
 */
export const EpubEmpty = ({ text, icon }: { text: string; icon: GlyphName }) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.container}>
      <Icon name={icon} style={styles.icon} />
      {/* Some of these texts are joined by no-break spaces, and wider than a phone. */}
      <Text style={styles.text}>{text.replace(/\u00a0/g, ' ')}</Text>
    </View>
  );
};
