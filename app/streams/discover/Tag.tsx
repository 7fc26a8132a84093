import { Text, View } from 'react-native';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';

const { Colors, FontStyles } = Themed;
const HEIGHT = 13;

const STYLE = ThemeManager.defineComponent('tagStyles', {
  tag: {
    height: HEIGHT,
    marginHorizontal: 4,
    paddingLeft: 10,
    paddingRight: 5,
    maxWidth: '100%',
    overflow: 'hidden',
    borderTopRightRadius: 2,
    borderBottomRightRadius: 2,
  },
  // Leans over by 8, around its middle: the left edge runs from the corner at the bottom to 8 in at the top.
  slope: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 4,
    right: -10,
    backgroundColor: Colors.accent,
    transform: [{ skewX: '-31.6deg' }],
  },
  text: { ...FontStyles.bold, fontSize: 8, lineHeight: HEIGHT, letterSpacing: 0.5, color: Colors.onAccent },
});

/** A word over a tile, such as "new". */
export const Tag = ({ text }: { text: string }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  const word = text.toUpperCase();
  return (
    <View style={styles.tag} testID={`tag ${word}`}>
      <View style={styles.slope} />
      <Text
        accessibilityLabel={`${t('tag')} ${word}`}
        adjustsFontSizeToFit
        allowFontScaling={false}
        numberOfLines={1}
        style={styles.text}
      >
        {word}
      </Text>
    </View>
  );
};
