// Checks a purchase and books it: the subscription, its discount and its first invoice.
import type { DebitOrderDetails, DefaultPaymentMethod, PromotionAnswer, SubscribeAnswer } from '../../subscription';
import { outboxOf } from '../outside/outbox';
import { providerIn } from '../payments/cards';
import type { Reader } from '../readers/readers';
import { readersIn } from '../readers/signedIn';
import type { World } from '../twin';
import { CREDIT_CARD, DEBIT_ORDER, newAccount, purchased, storedDebitOrder } from './account';
import { findPlan, promotions } from './catalogue';
import { bankInformation } from './tables';

/**
 * The reasons form a list, but the checks stop at the first fault, so an answer built here names
 * one field.
 */
export const failed = (fieldName: string, fieldMessage: string) => ({
  success: false,
  reasons: [{ fieldName, fieldMessage }],
});

/** What the bank says against an account, if anything. */
export function bankRefusal({ accountNumber, branchCode }: DebitOrderDetails) {
  const refusal = (field: string, words: string) => failed(field, `The bank refused: "${words}"`);
  // Tested before the lookup, which would otherwise report an empty code as not found.
  if (!branchCode) return refusal('branchCode', 'Branch Code cannot be empty');
  if (!bankInformation.banks.some(({ value }) => value === branchCode))
    return refusal('branchCode', 'Branch code not found.');
  // Comes before the length check, so "0000" is refused for being zero and not for being short.
  if (/^0+$/.test(accountNumber)) return refusal('accountNumber', 'Account number cannot be zero.');
  if (accountNumber.length < 8)
    return refusal('accountNumber', 'The account length is too short. Must be 8 digits or longer');
  return undefined;
}

/**
 * Without an account or a status the empty string is looked up, which is not in the list. A
 * subscription with a status other than these two does not stand in the way of a new purchase.
 */
const hasSubscription = ({ account }: Reader) => ['Active', 'Suspended'].includes(account?.subscription?.status ?? '');

/** With a reader, also whether the offer is for them. */
export function checkPromotion(promoCode: string, reader?: Reader): PromotionAnswer {
  // The typed code is lowered before the comparison, so "SUMMER49" works, and codes in the
  // catalogue have to be written in lower case.
  const promotion = promotions.find((each) => each.promoCode === promoCode.toLowerCase());
  if (!promotion) return failed('promoCode', 'Invalid or expired promo code.');
  // The welcome offer is barred by a subscription of whatever status, the other one just by a
  // subscription that is active or suspended. Without a reader both sides are undefined, and the
  // code is judged on its own.
  const isBarred =
    promotion.promoCode === 'welcome29' ? reader?.account?.subscription : reader && hasSubscription(reader);
  return isBarred
    ? failed('promotionUserNotEligible', 'This offer is for new subscribers.')
    : { success: true, promotion };
}

/**
 * `refId` names a card and is not read for a debit order, whose details come from an earlier
 * capture.
 */
interface Order {
  ratePlanId: string;
  type?: number;
  day?: number;
  refId?: string;
  promoCode?: string;
}

export function purchasesIn(world: World) {
  const readers = readersIn(world);
  const provider = providerIn(world);
  const outbox = outboxOf(world);
  /** Bank details wait here between their capture and the subscribe call, by reader. */
  const captured = world.seeded(() => new Map<string, DefaultPaymentMethod>());
  /** The subscription's number, by the card or the bank details that paid it. */
  const booked = new WeakMap<DefaultPaymentMethod, string>();

  // Makes its checks before the first write, so a refused order leaves the reader as they were.
  // There is no await in it, so no other request can come between the checks and the booking. Keep
  // it synchronous.
  function book(reader: Reader, { ratePlanId, type, day, refId, promoCode }: Order): SubscribeAnswer {
    if (type !== CREDIT_CARD && type !== DEBIT_ORDER) return failed('paymentMethod', 'Choose a way to pay.');
    const card = type === CREDIT_CARD ? provider.cardOf(reader.uid, refId) : undefined;
    // Bank details must have been captured beforehand for the same reader. The object found here
    // is also the key into `booked`, which goes by identity and not by content.
    const method = type === CREDIT_CARD ? card?.method : captured().get(reader.uid);
    if (!method)
      return failed('paymentMethod', `Give us your ${type === CREDIT_CARD ? 'card' : 'bank details'} first.`);
    // The app's "Retry" after a lost answer, or a browser that sends again by itself.
    if (booked.has(method)) return { success: true, subscriptionNumber: booked.get(method) };

    // A missing code means a purchase without a discount, whereas a code that is given but unknown
    // stops the purchase.
    const offer = promoCode === undefined ? undefined : checkPromotion(promoCode, reader);
    if (offer && !offer.success) return offer;
    const promotion = offer?.promotion;
    // A discount holds for its own plan: "summer49" together with "plan-yearly" is refused, as the
    // promotion names "plan-monthly".
    if (!findPlan(ratePlanId) || (promotion && promotion.ratePlanId !== ratePlanId))
      return failed('newRatePlanId', 'This plan is not on sale.');
    // Has to follow the look into `booked`, or a repeated request would be refused because of the
    // subscription that it started itself.
    if (hasSubscription(reader)) return failed('userId', 'You subscribe already.');
    // A day of 0 or none skips this check. Day 2 is refused, day 4 is accepted.
    if (day && !bankInformation.billingCycleDays.some(({ key }) => key === day))
      return failed('billingCycleDay', 'We do not bill on this day.');
    // Concerns cards alone, as `card` is undefined for a debit order.
    if (card && !card.hasFunds) return failed('paymentMethod', 'The first payment did not go through.');

    reader.account = purchased(reader.account ?? newAccount(), ratePlanId, { type, method, day }, promotion);
    const subscriptionNumber = reader.account.subscription?.subscriptionNumber ?? '';
    // Set once the purchase has succeeded, so an order that was refused can be sent again and is
    // judged afresh.
    booked.set(method, subscriptionNumber);
    outbox().mail({ to: reader.email, subject: 'Welcome to Zentora', text: 'Your subscription has started.' });
    return { success: true, subscriptionNumber };
  }

  return {
    capture(reader: Reader, details: DebitOrderDetails) {
      const refusal = bankRefusal(details);
      // A new capture replaces the reader's earlier details, and a refused one leaves them in
      // place.
      if (!refusal) captured().set(reader.uid, storedDebitOrder(details));
      return refusal ?? { success: true };
    },
    async buy(reader: Reader, order: Order) {
      const outcome = book(reader, order);
      // A repeated request counts as a success as well, so it brings the claims up to date once
      // more.
      if (outcome.success) await readers.updateClaims(reader);
      return outcome;
    },
  };
}
