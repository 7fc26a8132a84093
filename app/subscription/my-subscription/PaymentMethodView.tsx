/*
 * Prints the payment details as labelled lines, chosen from a table by the type of the payment
 * method, and shows nothing for types without an entry.
 */
import { Text, View } from 'react-native';
import { asText } from '../../core';
import { useTranslation } from '../../i18n';
import type { SubscriptionDetails } from '../../profile';
import { PaymentMethodTypeId } from '../flow/types';
import { useBillingStyle } from './style';

/**
 * Pairs of a label to translate and the field to read. The const assertion keeps both as literals,
 * so the compiler can check the field names where they are used.
 */
const cardLines = [
  ['Name', 'cardHolderName'],
  ['Card number', 'cardNumber'],
  ['Expiry date', 'expirationDate'],
  ['Card type', 'cardType'],
] as const;

const debitOrderLines = [
  ['Name', 'name'],
  ['Account number', 'accountNumber'],
  ['Branch code', 'branchCode'],
  ['Reference', 'reference'],
] as const;

const linesByType: Partial<Record<number, typeof cardLines | typeof debitOrderLines>> = {
  [PaymentMethodTypeId.CREDITCARD]: cardLines,
  [PaymentMethodTypeId.DEBITORDER]: debitOrderLines,
};

/** The card or the bank account, with the numbers as the service has masked them. */
export const PaymentMethodView = ({
  paymentMethod,
}: {
  paymentMethod: NonNullable<SubscriptionDetails['paymentMethod']>;
}) => {
  const { t } = useTranslation('billing');
  const styles = useBillingStyle();
  const lines = linesByType[paymentMethod.paymentMethodTypeId];
  // Reached by store-billed subscriptions, for instance: APPLE and GOOGLE have no lines here.
  if (!lines) return null;
  return (
    <View>
      {lines.map(([label, field]) => (
        <Text key={field} style={styles.text}>
          <Text style={styles.label}>{`${t(label)}: `}</Text>
          {asText(paymentMethod.defaultPaymentMethod?.[field])}
        </Text>
      ))}
    </View>
  );
};
