// What a subscriber changes: how they pay, and whether.
import type { Outcome, PaymentInfoBody } from '../../subscription';
import { providerIn } from '../payments/cards';
import type { Reader } from '../readers/readers';
import { readersIn } from '../readers/signedIn';
import type { World } from '../twin';
import { CREDIT_CARD, cancelled, DEBIT_ORDER, isBilledByPartner, storedDebitOrder } from './account';
import { bankRefusal, failed } from './purchase';

/**
 * One object shared by both methods and by every request, so it must not be modified.
 */
const notFound = failed('subscriptionNumber', 'We could not find this subscription.');

/**
 * Both changes follow one path: check that the number is that of the reader's own subscription,
 * refuse before anything is written, change the account, then finish through `done`.
 */
export function changesIn(world: World) {
  const readers = readersIn(world);
  const provider = providerIn(world);
  // Has to come last, because `updateClaims` is handed the reader as the change has left it.
  const done = async (reader: Reader) => {
    await readers.updateClaims(reader);
    return { success: true };
  };

  return {
    async payment(reader: Reader, change: PaymentInfoBody): Promise<Outcome> {
      const { subscription, basicInfo } = reader.account ?? {};
      // Without an account or a subscription the left side is undefined, which equals no number,
      // so such readers end here too. Past this line the subscription is known to exist.
      if (subscription?.subscriptionNumber !== change.subscriptionNumber) return notFound;
      const { debitOrderDetails: details, defaultPaymentMethod } = change;
      // Bank details win when a request brings both these and a card.
      if (details) {
        const refusal = bankRefusal(details);
        if (refusal) return refusal;
        subscription.paymentMethod = {
          paymentMethodTypeId: DEBIT_ORDER,
          defaultPaymentMethod: storedDebitOrder(details),
        };
        // A day of 0 or none leaves the billing day as it was.
        if (basicInfo && details.billingCycleDay) basicInfo.billCycleDay = details.billingCycleDay;
      } else {
        // An unknown card and one without funds get the same refusal.
        const card = provider.cardOf(reader.uid, defaultPaymentMethod?.defaultPaymentMethodId);
        if (!card?.hasFunds) return failed('defaultPaymentMethodId', 'We cannot charge this card.');
        subscription.paymentMethod = { paymentMethodTypeId: CREDIT_CARD, defaultPaymentMethod: card.method };
      }
      // A paused subscription runs again once it can be paid.
      if (subscription.status === 'Suspended') subscription.status = 'Active';
      return done(reader);
    },
    async cancel(reader: Reader, subscriptionNumber: string): Promise<Outcome> {
      const { account } = reader;
      if (account?.subscription?.subscriptionNumber !== subscriptionNumber) return notFound;
      if (isBilledByPartner(account.subscription))
        return failed('subscriptionNumber', 'Only the partner who bills this subscription can cancel it.');
      // Replaces the account as a whole, so the `account` read above is out of date from here on.
      reader.account = cancelled(account);
      return done(reader);
    },
  };
}
