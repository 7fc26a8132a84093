import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { Loader, OrvoModal } from '../../ui/ui';
import { Paragraph, ProfileDialog, useProfileDialogStyle } from '../ProfileDialog';
import { DPDialableText } from './kit';

const STYLE = ThemeManager.defineComponent('DPLoaderModal', {
  column: { alignItems: 'center', gap: 16, paddingHorizontal: 20, paddingVertical: 48 },
});

/** The backdrop closes it, and the deletion goes on. */
export const DPLoaderModal = () => {
  const { paragraph, bold } = useProfileDialogStyle();
  const { t } = useTranslation('profile');
  return (
    <OrvoModal analyticsCloseEvent={AnalyticsEvents.NAVIGATE_BACK} hideCloseButton>
      <View style={useStyle(STYLE).column}>
        <Loader />
        <Text style={[paragraph, bold]}>{t('Please wait, while we delete your profile.')}</Text>
      </View>
    </OrvoModal>
  );
};

export const DPErrorNoticeModal = () => {
  const { t } = useTranslation('profile');
  return (
    <ProfileDialog iconName="icon_warning" title={t('Oops! Something has gone wrong')}>
      <Paragraph>{t('Kindly try again or call us on')}</Paragraph>
      <DPDialableText />
    </ProfileDialog>
  );
};
