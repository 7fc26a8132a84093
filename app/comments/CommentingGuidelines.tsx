import { type StyleProp, Text, type ViewStyle } from 'react-native';
import { configGet, PlatformConstants } from '../core/config';
import { useTranslation } from '../i18n';
import { navigateTo, RouteActions } from '../navigation';
import { Themed, ThemeManager, useStyle } from '../ui';
import { Touchable } from '../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('CommentingGuidelines', {
  box: {
    marginVertical: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.accentSecondary,
    backgroundColor: Colors.backgroundMedium,
  },
  text: {
    ...FontStyles.regular,
    fontSize: FontSizes.medium,
    lineHeight: 20,
    color: Colors.accentSecondary,
    textAlign: 'center',
  },
  link: { textDecorationLine: 'underline' },
});

const goToPolicy = () => navigateTo(RouteActions.WebBrowser(configGet().comments?.policy ?? ''));

/** How we talk to each other, in short. The whole box opens the policy. */
export const CommentingGuidelines = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  return (
    <Touchable accessibilityRole="link" onPress={goToPolicy} style={[styles.box, style]}>
      <Text style={styles.text}>
        {t('commentingPolicy', { appName: PlatformConstants.instance.name })}{' '}
        <Text style={styles.link}>{t('commentingPolicyLink')}</Text>.
      </Text>
    </Touchable>
  );
};
