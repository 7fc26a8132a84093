import { Pressable, Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { deployment } from '../../../deployments';
import { AnalyticsEvents } from '../../analytics';
import { getVersion, openLink, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { TrackedTouchable } from '../../ui/ui';
import { onDebugNavigation } from './hiddenEntry';

const IAB_LINK = deployment.industryBody;
/**
 * Used whole as the accessibility label, but drawn as one capitalised word per line: "DIGITAL",
 * "PRESS", "GUILD". Three lines of height 10 make 30, which fits beside the 32-high drawing as
 * long as font scaling stays off.
 */
const GUILD = 'Digital Press Guild';
const DIVISION = 'Halvex';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The `cursor` and `userSelect` values keep the notice looking like plain text where there is a
 * pointer, so quick repeated presses do not select its words.
 */
const STYLE = ThemeManager.defineComponent('IabButton', {
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 16,
    paddingTop: 26,
    paddingBottom: 48,
  },
  logo: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  name: { ...FontStyles.bold, fontSize: 9, lineHeight: 10, letterSpacing: 0.5, color: Colors.separator },
  notice: { flexShrink: 1, minHeight: 44, justifyContent: 'center', cursor: 'auto' },
  text: {
    ...FontStyles.regular,
    fontSize: FontSizes.small,
    lineHeight: 16,
    color: Colors.separator,
    textAlign: 'right',
    userSelect: 'none',
  },
});

/** The footer: the industry body's mark, and the notice line. */
export const IabButton = () => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('profile');
  // Ends the notice, after the year that the device clock gives at render time.
  const version = useSelector(getVersion);
  return (
    <View style={styles.footer}>
      <TrackedTouchable
        accessibilityLabel={GUILD}
        accessibilityRole="link"
        analyticsName={AnalyticsEvents.IAB_LINK}
        onPress={() => openLink(IAB_LINK)}
        style={styles.logo}
      >
        <Svg fill="none" height={32} stroke={colors.separator} viewBox="0 0 32 32" width={32}>
          <Circle cx={16} cy={16} r={15.25} strokeWidth={1.5} />
          <Path d="M8.5 10.25h15M8.5 16h15M8.5 21.75h9" strokeWidth={2.5} />
        </Svg>
        <Text allowFontScaling={false} style={styles.name}>
          {GUILD.toUpperCase().replaceAll(' ', '\n')}
        </Text>
      </TrackedTouchable>
      <Pressable accessible={false} onPress={onDebugNavigation} style={styles.notice} tabIndex={-1}>
        <Text style={styles.text}>
          {`© ${new Date().getFullYear()} ${DIVISION}\n${t('All rights reserved')} · ${version}`}
        </Text>
      </Pressable>
    </View>
  );
};
