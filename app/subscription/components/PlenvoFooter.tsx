/*
 * Builds the foot of a subscription screen: the status of the flow's task, a block of payment or
 * legal notes, and the call centre button. The status reads the flow state from the store itself,
 * so the caller passes nothing but the two promotion flags, which choose what the middle block
 * holds.
 */
import { Text, View } from 'react-native';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Icons, useTheme } from '../../ui';
import { Icon, Spinner } from '../../ui/ui';
import { getSubscriptionFlowState } from '../flow/selectors';
import { CallCenterButton } from './CallCenterButton';
import { useFlowStyle } from './style';
import { TermsAndPrivacy } from './TermsAndPrivacy';

export const SecurePaymentIcon = () => (
  <Icon color={useTheme().colors.securePaymentIcon} name={Icons.secure_payment_english} size={32} />
);

/**
 * Takes no room until the task has a status text. The spinner also needs `working`, so a text can
 * stand without one. The polite live region lets a screen reader announce a new text without
 * interrupting.
 */
const SubscriptionFlowStatus = () => {
  const styles = useFlowStyle();
  const { colors } = useTheme();
  const { task } = useSelector(getSubscriptionFlowState);
  return task?.statusText ? (
    <View accessibilityLiveRegion="polite" style={styles.status}>
      <Text style={styles.statusText}>{task.statusText}</Text>
      {task.working ? <Spinner color={colors.accent} /> : null}
    </View>
  ) : null;
};

/**
 * The flags are independent. `isPromoModal` puts the terms in the place of the secure payment icon
 * and drops the top padding; `isPromotion` just adds the line about new subscribers.
 */
export const PlenvoFooter = ({ isPromotion, isPromoModal }: { isPromotion?: boolean; isPromoModal?: boolean }) => {
  const { t } = useTranslation('subs');
  const styles = useFlowStyle();
  return (
    <View style={styles.footer}>
      <SubscriptionFlowStatus />
      <View style={[styles.footerBlock, isPromoModal && { paddingTop: 0 }]}>
        {isPromoModal ? null : <SecurePaymentIcon />}
        {isPromotion ? <Text style={styles.subtitle}>{t('The offer only applies to new subscribers')}</Text> : null}
        {isPromoModal ? <TermsAndPrivacy /> : null}
      </View>
      <CallCenterButton />
    </View>
  );
};
