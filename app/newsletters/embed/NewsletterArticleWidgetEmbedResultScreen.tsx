/*
 * Shows the outcome of a sign-up made from an article, as a dialog with two ways out: back to the
 * article, or on to the newsletter screen. The epic for article sign-ups opens it with the outcome
 * as a route parameter. It asks the service for nothing and reads no newsletter state.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { DialogPage, TextLink, useLeave } from '../../auth/verification/ui';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions, type ScreenProps } from '../../navigation';
import { Icons, Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Button, Icon, OrvoModal } from '../../ui/ui';

const { Colors, FontSizes, FontStyles } = Themed;

/**
 * The button stretches because `content` centres its children, which would otherwise shrink it to
 * its label.
 */
const STYLE = ThemeManager.defineComponent('NewsletterArticleWidgetEmbedResultScreen', {
  content: { alignItems: 'center', paddingHorizontal: 24, paddingBottom: 16 },
  title: {
    ...FontStyles.bold,
    fontSize: FontSizes.xlarge,
    lineHeight: 30,
    marginTop: 12,
    marginBottom: 24,
    textAlign: 'center',
    color: Colors.textDark,
  },
  button: { alignSelf: 'stretch', marginBottom: 8 },
  link: {
    ...FontStyles.regular,
    fontSize: FontSizes.medium,
    textAlign: 'center',
    textDecorationLine: 'underline',
    color: Colors.textDark,
  },
});

/**
 * Derived from the route action, so a change to the parameters there shows up here as a type
 * error.
 */
type Props = ScreenProps<typeof RouteActions.NewsletterArticleWidgetEmbedResultScreenModal>;

/** How a sign-up from an article has ended. */
export const NewsletterArticleWidgetEmbedResultScreen = ({ route }: Props) => {
  // False covers both a refusal by the service and a call that failed, since the epic turns errors
  // into false. The text therefore names no cause.
  const { status } = route.params;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('newsletter');
  // The button wraps this in a function of its own, because `leave` takes an optional callback and
  // would otherwise receive the press event as one. The link uses that callback to hand over the
  // navigation to the newsletter screen.
  const leave = useLeave();
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK}>
      <DialogPage>
        <View style={styles.content}>
          <Icon color={colors.accent} name={status ? Icons.icon_news : Icons.icon_warning} size={80} />
          <Text accessibilityRole="header" style={styles.title}>
            {status ? t('Thank you for subscribing!') : t('Oops, something has gone wrong!')}
          </Text>
          <Button
            analyticsName={AnalyticsEvents.NAVIGATE_BACK}
            backgroundColor={colors.accent}
            containerStyle={styles.button}
            onPress={() => leave()}
          >
            {t('Back to my article')}
          </Button>
          <TextLink
            analyticsName={AnalyticsEvents.NEWSLETTER_LINK}
            onPress={() => leave(() => navigateTo(RouteActions.Newsletter()))}
            textStyle={styles.link}
          >
            {t('Manage all your newsletters')}
          </TextLink>
        </View>
      </DialogPage>
    </OrvoModal>
  );
};
