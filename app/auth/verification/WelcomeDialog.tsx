/*
 * Thanks a new reader for signing up, in a plain modal with no action of its own; closing it logs
 * an event.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { createIdFromPrefix, Icons, featureDialogsTestIds as ids, ThemeManager, useStyle } from '../../ui';
import { Heading, Icon, OrvoModal } from '../../ui/ui';
import { pieces } from './style';

/**
 * The name registered here differs from the component's, so a search for WelcomeDialog won't lead
 * to it. The bottom padding of 40 replaces any that the shared container brings.
 */
const STYLE = ThemeManager.defineComponent('auth.Dialogs', {
  container: { ...pieces.container, paddingBottom: 40 },
  icon: pieces.icon,
  title: pieces.heading,
  content: pieces.message,
});

/** Nothing opens it at present: a registration ends with the question for a mobile number. */
export const WelcomeDialog = () => {
  const { t } = useTranslation('featureDialogs');
  const styles = useStyle(STYLE);
  // The content sits straight in the modal and not in a DialogPage, so it neither scrolls nor
  // carries the call centre button.
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.WELCOME_DIALOG_CLOSE}>
      <View style={styles.container}>
        <Icon name={Icons.icon_trophy} size={62} style={styles.icon} />
        <Heading style={styles.title} testID={createIdFromPrefix(ids.WELCOME_TITLE)}>
          {t('Thanks for signing up!')}
        </Heading>
        <Text style={styles.content} testID={createIdFromPrefix(ids.WELCOME_CONTENT)}>
          {t('You can now access our exclusive newsletters, save articles for later and more.')}
        </Text>
      </View>
    </OrvoModal>
  );
};
