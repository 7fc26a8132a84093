/*
 * Draws the name under a tab's icon, bold while the tab is in focus, with a thin line below it if
 * the feature gate asks for one.
 */
import { Text, View } from 'react-native';
import { useIsFeatureGated, useStrings } from '../../core/config';
import { Themed, ThemeManager, useStyle } from '../../ui';
import type { TabFacts } from './tabFacts';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('MainTabs.Label', {
  label: { ...FontStyles.regular, fontSize: 12, lineHeight: 16, textAlign: 'center' },
  focused: FontStyles.bold,
  indicator: { height: 2, backgroundColor: Colors.primaryBrandColor2 },
});

interface TabBarLabelProps {
  labelKey: TabFacts['slot'];
  color: string;
  focused: boolean;
}

/** A tab's configured name. */
export const TabBarLabel = ({ labelKey, color, focused }: TabBarLabelProps) => {
  const styles = useStyle(STYLE);
  const hasIndicator = useIsFeatureGated('hasIndicatorOnFooterNav');
  // The configured text may be one string or a list of parts: 'Home' stays 'Home', ['My ', 'News']
  // becomes 'My News', and a missing one becomes an empty label.
  const text = [useStrings()[labelKey]].flat().join('');
  return (
    <View>
      <Text allowFontScaling={false} numberOfLines={1} style={[styles.label, focused && styles.focused, { color }]}>
        {text}
      </Text>
      {focused && hasIndicator ? <View style={styles.indicator} /> : null}
    </View>
  );
};
