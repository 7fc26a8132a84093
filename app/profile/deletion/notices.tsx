/*
 * Holds the two dialogs that report on a deletion under way: one while it runs and one after it
 * failed. Neither starts, stops or repeats anything. They show text and ways to reach the call
 * centre, and a new attempt begins again at the profile page.
 */
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { pieces } from '../../auth/verification/ui';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Loader, OrvoModal } from '../../ui/ui';
import { DPDialableText, DPFooter, DPHeader, DPParagraph, DPStep } from './kit';

/**
 * The loader sits in a bare modal and not in a DPStep, so it brings its own padding and spacing.
 */
const STYLE = ThemeManager.defineComponent('DPLoaderModal', {
  column: { alignItems: 'center', gap: 16, paddingHorizontal: 20, paddingVertical: 48 },
  text: { ...pieces.message, ...Themed.FontStyles.bold },
});

/** The backdrop closes it, and the deletion goes on. */
export const DPLoaderModal = () => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('profile');
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK} hideCloseButton>
      <View style={styles.column}>
        <Loader />
        <Text style={styles.text}>{t('Please wait, while we delete your profile.')}</Text>
      </View>
    </OrvoModal>
  );
};

/**
 * The phone number appears when one is configured. The footer is passed separately and doesn't
 * depend on that check here.
 */
export const DPErrorNoticeModal = () => {
  const { t } = useTranslation('profile');
  return (
    <DPStep footer={<DPFooter />}>
      <DPHeader iconName="icon_warning" title={t('Oops! Something has gone wrong')} />
      <DPParagraph text={t('Kindly try again or call us on')} />
      <DPDialableText />
    </DPStep>
  );
};
