/*
 * Renders the numbered terms of a debit order, filled in with the plan's price, the debit day, the
 * gateway's names and the account number. Each paragraph is a list of text pieces that Fragments
 * puts together. The component is memoised, so it renders again only when a prop or something its
 * hooks read changes.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Fragments } from '../../ui/ui';
import { column, mediumText } from '../components/style';
import type { RatePlan } from '../products/types';
import type { DebitPaymentGatewayMap } from './actions';
import { getBillCycleDay } from './validators';

const STYLE = ThemeManager.defineComponent('debit_order.Mandate', {
  sheet: { backgroundColor: Themed.Colors.backgroundDefault },
  paragraphs: { ...column, paddingVertical: 18, gap: 12 },
  text: { ...mediumText, lineHeight: 20 },
});

interface MandateProps {
  plan: RatePlan;
  paymentDay: number;
  /**
   * Its companyName may be an empty string, since the gateway epic accepts an answer without one.
   */
  gateway: DebitPaymentGatewayMap;
  /** Of the reader's account with us, not with their bank. */
  accountNumber: string;
}

/** What the reader agrees to. Only their own facts are bold. */
export const Mandate = memo(({ plan, paymentDay, gateway, accountNumber }: MandateProps) => {
  const { t } = useTranslation('subs');
  const styles = useStyle(STYLE);
  // Fixed words and filled-in facts alternate, so the facts stand at the odd indexes, and an extra
  // piece in between would shift those after it. A priceValue of 99 with the period "Month" reads
  // "R99 / month."
  const paragraphs = [
    [t('1. I am authorised to provide these banking details.')],
    [
      t('2. My debit date is the '),
      getBillCycleDay(paymentDay),
      ` ${t('of each month or nearest working day in the event of a weekend or public holiday.')}`,
    ],
    [t('3. The reference on my bank statement will be '), `${gateway.abbrName} ${accountNumber}`, '.'],
    [t('4. My selected product has an amount of '), `R${plan.priceValue} / ${plan.billingPeriod.toLowerCase()}.`],
    [
      t('5. I authorise '),
      gateway.companyName,
      ` ${t('acting through its appointed partner ')}`,
      gateway.doPaymentGateway,
      ` ${t('to issue a debit order against my bank account to collect the amount payable for my subscription.')}`,
    ],
    [
      t(
        '6. This agreement will become effective on the specified debit day and will continue monthly thereafter until this Authority and Mandate is terminated by myself by giving notice of no less than one calendar month.',
      ),
    ],
  ];
  // The first piece serves as the key because it opens with the paragraph's own number.
  return (
    <View style={styles.sheet}>
      <View style={styles.paragraphs}>
        {paragraphs.map((pieces) => (
          <Fragments key={pieces[0]} pieces={pieces} style={styles.text} />
        ))}
      </View>
    </View>
  );
});
