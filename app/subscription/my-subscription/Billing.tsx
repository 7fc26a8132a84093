/*
 * Shows the reader how their subscription is billed and lets them change or cancel it. The billing
 * details come from the profile's state, and the page takes one of four forms: an error, a
 * spinner, a card with the subscriber number, or the full page with standing, payment method and
 * buttons. The buttons get a table of actions by biller and hide themselves when it has none for
 * this subscription, so the page needs no such checks of its own.
 */
import { ScrollView, Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useSelector } from '../../core';
import { ConfigSelectors } from '../../core/config';
import { useTranslation } from '../../i18n';
import { ProfileSelectors } from '../../profile';
import { billingTestIds, createIdFromPrefix, useTheme } from '../../ui';
import { Spinner } from '../../ui/ui';
import { PaymentMethodTypeId } from '../flow/types';
import { getBillingMapData } from '../products/billing';
import { cancelMethods, editMethods, ModifySubscriptionButton } from './ModifySubscriptionButton';
import { PaymentMethodView } from './PaymentMethodView';
import { StandingCard } from './StandingCard';
import { useBillingStyle } from './style';

/** The newspapers' own system bills these, and only the call centre can change them. */
const SubscriberNumberCard = ({ number }: { number?: string }) => {
  // The number may be undefined, and then the label stands alone. It is selectable so that the
  // reader can copy it for the call.
  const { t } = useTranslation('billing');
  const styles = useBillingStyle();
  const callCenterNumber = useSelector(ConfigSelectors.getCallCenterNumber);
  return (
    <View style={styles.card}>
      <Text style={styles.text}>
        <Text style={styles.label}>{t('Subscriber Number: ')}</Text>
        <Text selectable style={styles.bold}>
          {number}
        </Text>
      </Text>
      <Text style={styles.text}>
        {t('Please contact us on {{callCenterNumber}} to make changes to your subscription', { callCenterNumber })}
      </Text>
    </View>
  );
};

export const Billing = () => {
  const { t } = useTranslation('billing');
  const styles = useBillingStyle();
  const { colors } = useTheme();
  const subscription = useSelector(ProfileSelectors.getBilling);
  const { paymentMethod } = subscription;

  // Asked before the missing payment method, or a failed request that left none would show the
  // spinner for good. The hook inside the condition still runs on each render, because no return
  // comes before it.
  if (useSelector(ProfileSelectors.hasBillingError))
    return (
      <Text accessibilityRole="alert" style={styles.error}>
        {t('An error has occurred, please try again later')}
      </Text>
    );
  // A missing payment method counts as still loading.
  if (!paymentMethod) return <Spinner color={colors.accent} size="large" style={styles.loading} />;

  const type = paymentMethod.paymentMethodTypeId;
  // Leaves before the buttons are reached, so these subscribers can neither edit nor cancel here.
  if (type === PaymentMethodTypeId.SAP)
    return (
      <ScrollView contentContainerStyle={styles.page}>
        <SubscriberNumberCard number={paymentMethod.defaultPaymentMethod?.transactionId} />
      </ScrollView>
    );

  // Type 0 (UNDETERMINED) is falsy and reads as complimentary, while 4 looks up 'paymenttype-4'.
  // cancelMethods has an entry for 0 and editMethods has none, so type 0 has a way to cancel but
  // none to edit. VODACOM is in neither table.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <StandingCard subscription={subscription} />
      <View style={styles.card}>
        <View>
          <Text accessibilityRole="header" style={styles.heading}>
            {t('Payment Method')}
          </Text>
          <Text style={styles.type} testID={createIdFromPrefix(billingTestIds.COMP_SUB_TEXT)}>
            {type ? getBillingMapData('types', `paymenttype-${type}`) : t('Complimentary Subscription')}
          </Text>
        </View>
        <PaymentMethodView paymentMethod={paymentMethod} />
        <ModifySubscriptionButton
          analyticsName={AnalyticsEvents.EDIT_SUBSCRIPTION_LINK}
          backgroundColor={colors.accent}
          containerStyle={styles.edit}
          methods={editMethods()}
        >
          {t('Edit')}
        </ModifySubscriptionButton>
      </View>
      <ModifySubscriptionButton
        analyticsName={AnalyticsEvents.CANCEL_SUBSCRIPTION_LINK}
        containerStyle={styles.cancel}
        methods={cancelMethods}
        style={styles.cancelFace}
        textStyle={styles.cancelText}
      >
        {t('Cancel my subscription')}
      </ModifySubscriptionButton>
    </ScrollView>
  );
};
