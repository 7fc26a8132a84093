import { Text, View } from 'react-native';
import { PlatformConstants } from '../../core/config';
import { SubscriptionStatus } from '../../framework';
import { useTranslation } from '../../i18n';
import type { SubscriptionDetails } from '../../profile';
import { SupportEmailLink } from '../../profile/ui';
import { billingTestIds, createIdFromPrefix } from '../../ui';
import { getBillingMapData } from '../products/billing';
import { formatDate, presentPrice } from './formats';
import { StateFlag } from './StateFlag';
import { useBillingStyle } from './style';

interface FactProps {
  label: string;
  value?: string;
  after?: string;
  labelId?: string;
  valueId?: string;
}

const Fact = ({ label, value, after, labelId, valueId }: FactProps) => {
  const styles = useBillingStyle();
  return (
    <Text style={styles.text}>
      <Text style={styles.label} testID={labelId && createIdFromPrefix(labelId)}>{`${label}:\u00a0`}</Text>
      <Text style={styles.bold} testID={valueId && createIdFromPrefix(valueId)}>
        {value}
      </Text>
      {after}
    </Text>
  );
};

const Facts = ({ subscription }: { subscription: SubscriptionDetails }) => {
  const { t } = useTranslation('billing');
  if (!subscription.paymentMethod?.paymentMethodTypeId) {
    const end = formatDate(subscription.subscriptionEndDate, 'D MMMM YYYY');
    return end ? <Fact label={t('Expires')} value={end} /> : null;
  }
  const { price, until } = presentPrice(subscription);
  return (
    <>
      <Fact
        after={until && ` ${t('until')} ${until}`}
        label={t('Amount')}
        labelId={billingTestIds.BILLING_AMOUNT_TITLE}
        value={price}
        valueId={billingTestIds.BILLING_AMOUNT}
      />
      <Fact
        label={t('Billing date')}
        labelId={billingTestIds.BILLING_DATE_TITLE}
        value={subscription.subscriptionType.billingDate}
        valueId={billingTestIds.BILLING_DATE}
      />
    </>
  );
};

/** What the subscription costs, when it is billed, and whether it runs. */
export const StandingCard = ({ subscription }: { subscription: SubscriptionDetails }) => {
  const { t } = useTranslation('billing');
  const styles = useBillingStyle();
  const isPaused = subscription.status === SubscriptionStatus.Suspended;
  const status = isPaused ? t('Paused') : getBillingMapData('status', subscription.status?.toLowerCase());
  return (
    <View style={styles.card}>
      {isPaused ? (
        <View style={styles.paused}>
          <SupportEmailLink />
        </View>
      ) : null}
      <Text accessibilityRole="header" style={styles.title}>
        {`${PlatformConstants.instance.brandName}\u00a0${t('subscriber')}`}
      </Text>
      <View style={styles.standing}>
        <View style={styles.lines}>
          <Facts subscription={subscription} />
        </View>
        <View style={styles.flag}>
          <StateFlag tone={isPaused ? 'paused' : 'paid'} word={status} />
        </View>
      </View>
    </View>
  );
};
