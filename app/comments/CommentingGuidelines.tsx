/*
 * Draws a notice whose box and text styles come from the shared `notice`, with a link style added.
 * The translated sentence gets the app's name filled in, and the underlined words are only a
 * nested text: the press belongs to the box around them.
 */
import { type StyleProp, Text, type ViewStyle } from 'react-native';
import { configGet, PlatformConstants } from '../core/config';
import { useTranslation } from '../i18n';
import { navigateTo, RouteActions } from '../navigation';
import { ThemeManager, useStyle } from '../ui';
import { Touchable } from '../ui/ui';
import { notice } from './style';

const STYLE = ThemeManager.defineComponent('CommentingGuidelines', {
  ...notice,
  link: { textDecorationLine: 'underline' },
});

/**
 * Reads the config at the moment of the press, not when the module loads.
 */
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
