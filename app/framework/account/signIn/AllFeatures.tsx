/*
 * Draws the configured feature list as ticked lines for the register dialog, or an empty container
 * when the configuration has no such list.
 */
import { View } from 'react-native';
import { TextWithCheckMark } from '../../../auth/ui';
import { Themed, ThemeManager, useStyle, useTheme } from '../../../ui';
import { OrvoConfigSelectors } from '../../configSelectors';
import { useOrvoSelector } from '../../hooks';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('allFeatures', {
  list: { alignSelf: 'center', maxWidth: '100%', marginTop: 8 },
  text: {
    ...FontStyles.bold,
    flexShrink: 1,
    fontSize: FontSizes.menu,
    lineHeight: 22,
    paddingVertical: 3,
    marginLeft: 8,
    color: Colors.textDark,
  },
});

/** What a free profile offers, in the configuration's own words. */
export const AllFeatures = () => {
  const styles = useStyle(STYLE);
  const { colors, fontSizes } = useTheme();
  // Spread into each line, so that the ticks look alike and follow the current theme. The lines
  // use their text as React key, which means that no two configured features may have the same
  // wording.
  const tick = { iconColor: colors.accentSecondary, iconSize: fontSizes.navIconRegular };
  return (
    <View style={styles.list}>
      {useOrvoSelector(OrvoConfigSelectors.subscriptionCTAs)?.featureList?.map((text) => (
        <TextWithCheckMark {...tick} key={text} text={text} textStyle={styles.text} />
      ))}
    </View>
  );
};
