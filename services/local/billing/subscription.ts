import { randomInt } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import {
  BankInformationApi,
  GiftedArticleApi,
  type Promotion,
  type PromotionAnswer,
  SubscriptionApi,
  SubscriptionV2Api,
} from '../../subscription';
import { answer, refuse } from '../answer';
import { findStory, newsDayOf } from '../content/newsDay';
import { giftsOf } from '../gifts';
import { outboxOf } from '../outside/outbox';
import type { Reader } from '../readers/readers';
import { readersIn } from '../readers/signedIn';
import { environmentsOf, type Twin, type World } from '../twin';
import { CREDIT_CARD, DEBIT_ORDER, newAccount, storedCard, storedDebitOrder, subscribe } from './account';
import { accountBodies, giftBodies } from './bodies';
import { catalogue, findPlan, promotions } from './catalogue';
import { bankInformation, cancellationReasons } from './tables';

const GIFTS_A_MONTH = 5;
const GIFT_DAYS = 14;
const done = { success: true };
const failed = (fieldName: string, fieldMessage: string) => ({
  success: false,
  reasons: [{ fieldName, fieldMessage }],
});

/** The catalogue has a service of its own. */
export const subscriptions: Twin = {
  name: 'subscriptions',
  at: environmentsOf('subscriptions'),
  routes(app) {
    answer(app, SubscriptionV2Api, {
      v2SubscriptionProductsPaywallIdGet: (_paywallId, methods) => catalogue(methods),
      v2SubscriptionProductsPaywallIdRatePlanIdGet: (_paywallId, ratePlanId, methods) => {
        if (!findPlan(ratePlanId)) refuse(404, `There is no rate plan ${ratePlanId}`);
        return catalogue(methods, ratePlanId);
      },
    });
  },
};

/** Accounts, payments, promotions and gifted articles, on the profile service. */
export function accountRoutes(app: FastifyInstance, world: World) {
  const readers = readersIn(world);
  const outbox = outboxOf(world);
  const gifts = giftsOf(world);
  const day = newsDayOf(world);

  async function startSubscription(reader: Reader, ratePlanId: string, type: number | undefined, day?: number) {
    if (!findPlan(ratePlanId)) return failed('newRatePlanId', 'This plan is no longer on sale.');
    if (type !== CREDIT_CARD && type !== DEBIT_ORDER) return failed('paymentMethod', 'Choose a way to pay.');
    if (reader.account?.subscription?.status === 'Active') return failed('userId', 'You subscribe already.');
    const method = type === CREDIT_CARD ? storedCard(reader.name) : captured().get(reader.uid);
    if (!method) return failed('paymentMethod', 'Give us your bank details first.');
    reader.account = subscribe(reader.account ?? newAccount(), ratePlanId, { type, method, day });
    await readers.updateClaims(reader);
    outbox().mail({ to: reader.email, subject: 'Welcome to Zentora', text: 'Your subscription has started.' });
    return { success: true, subscriptionNumber: reader.account.subscription?.subscriptionNumber };
  }
  /** Bank details wait here between their capture and the subscribe call, by reader. */
  const captured = world.seeded(() => new Map<string, ReturnType<typeof storedDebitOrder>>());

  const checkPromotion = (promoCode: string): PromotionAnswer & { promotion?: Promotion } => {
    const promotion = promotions.find((each) => each.promoCode === promoCode.toLowerCase());
    return promotion ? { success: true, promotion } : failed('promoCode', 'Invalid or expired promo code.');
  };

  answer(
    app,
    SubscriptionApi,
    {
      v1SubscriptionProductsPaywallIdGet: (_paywallId, methods) => catalogue(methods),
      v1SubscriptionZuoraGetrsasignaturePaywallIdGet: (_paywallId, reply) => {
        readers.signedIn(reply);
        const once = `${Date.now()}-${randomInt(1e6)}`;
        return {
          tokens: { tenantId: '1', token: once, signature: `signature-${once}`, key: 'local-key' },
          pageInfo: { pageId: 'card-page', uri: `${world.addresses.payments}/card`, locale: 'en_ZA' },
        };
      },
      v1SubscriptionAccountCreateorgetaccountPaywallIdGet: (_paywallId, reply) => {
        const reader = readers.signedIn(reply);
        reader.account ??= newAccount();
        const accountNumber = reader.account.basicInfo?.accountNumber ?? '';
        return { success: true, accountId: `account-${accountNumber}`, accountNumber };
      },
      v1SubscriptionAccountSubscribePost: (body, reply) => {
        const reader = readers.signedIn(reply);
        if (body.userId !== reader.uid) return failed('userId', 'Sign in again to subscribe.');
        return startSubscription(reader, body.newRatePlanId, body.paymentMethod, body.billingCycleDay);
      },
      v1SubscriptionAccountUsersubscriptionwithpromoPost: (body, reply) => {
        const { promotion, ...refused } = checkPromotion(body.discountPromoCode);
        if (!promotion) return refused;
        return startSubscription(readers.signedIn(reply), body.newRatePlanId, body.paymentTypeId, body.billingCycleDay);
      },
      v1SubscriptionAccountUpdatePut: (_body, reply) => {
        readers.signedIn(reply);
        return done;
      },
      v1SubscriptionAccountUpdateaccountsetdefaultpaymentmethodPut: (_body, reply) => {
        readers.signedIn(reply);
        return done;
      },
      v1SubscriptionAccountUpdatepaymentinfoPost: async ({ subscriptionNumber, debitOrderDetails }, reply) => {
        const reader = readers.signedIn(reply);
        const subscription = reader.account?.subscription;
        if (!subscription || subscription.subscriptionNumber !== subscriptionNumber)
          return failed('subscriptionNumber', 'We could not find this subscription.');
        subscription.paymentMethod = debitOrderDetails
          ? { paymentMethodTypeId: DEBIT_ORDER, defaultPaymentMethod: storedDebitOrder(debitOrderDetails) }
          : { paymentMethodTypeId: CREDIT_CARD, defaultPaymentMethod: storedCard(reader.name) };
        // A paused subscription runs again once it can be paid.
        if (subscription.status === 'Suspended') subscription.status = 'Active';
        await readers.updateClaims(reader);
        return done;
      },
      v1SubscriptionAccountGetaccountsummaryPaywallIdGet: (_paywallId, reply) => readers.signedIn(reply).account ?? {},
      v1SubscriptionPaymentCapturedebitorderdetailsPost: (details, reply) => {
        const reader = readers.signedIn(reply);
        if (/^0+$/.test(details.accountNumber))
          return failed('accountNumber', 'The bank refused: "Account number cannot be zero."');
        if (!bankInformation.banks.some(({ value }) => value === details.branchCode))
          return failed('branchCode', 'The bank refused: "Branch code not found."');
        captured().set(reader.uid, storedDebitOrder(details));
        return done;
      },
      v1SubscriptionPaymentGetdebitpaymentgatewaymapsPaywallIdGet: () => ({
        success: true,
        debitPaymentGateWayMap: {
          abbrName: 'ZENTORA',
          doPaymentGateway: 'Kettingbrug Payments',
          companyName: 'Korvane Media',
        },
      }),
      v1SubscriptionAccountEmailinvoicesPost: ({ invoiceIds }, reply) => {
        const reader = readers.signedIn(reply);
        const invoices = (reader.account?.invoices ?? []).filter(({ id }) => invoiceIds.includes(id));
        if (invoices.length)
          outbox().mail({
            to: reader.email,
            subject: 'Your Zentora invoices',
            text: invoices.map(({ invoiceNumber, amount }) => `${invoiceNumber}: R${amount}`).join('\n'),
          });
        return { emailedInvoices: invoices.map(({ id }) => id) };
      },
      v1SubscriptionProductsCancellationreasonsPaywallIdGet: () => ({ cancellationReasons }),
      v1SubscriptionAccountCancelPost: async ({ subscriptionNumber }, reply) => {
        const reader = readers.signedIn(reply);
        const subscription = reader.account?.subscription;
        if (!subscription || subscription.subscriptionNumber !== subscriptionNumber)
          return failed('subscriptionNumber', 'We could not find this subscription.');
        subscription.status = 'Cancelled';
        subscription.subscriptionEndDate = new Date().toISOString();
        await readers.updateClaims(reader);
        return done;
      },
      v1SubscriptionProductsValidatepromotionPost: ({ promoCode }) => checkPromotion(promoCode),
      v1SubscriptionProductsValidateuserpromotionPost: ({ promoCode }, reply) => {
        const { account } = readers.signedIn(reply);
        const isNew = !account?.subscription;
        if (promoCode.toLowerCase() === 'welcome29' && !isNew)
          return failed('promotionUserNotEligible', 'This offer is for new subscribers.');
        return checkPromotion(promoCode);
      },
    },
    accountBodies,
  );

  answer(app, BankInformationApi, { v1BankInformationGet: () => bankInformation });

  answer(
    app,
    GiftedArticleApi,
    {
      v1GiftedArticleGet: (reply) => ({ count: readers.signedIn(reply).giftedArticles.length, limit: GIFTS_A_MONTH }),
      v1GiftedArticlePost: ({ permatitle, toEmailAddress }, reply) => {
        const { name, giftedArticles } = readers.signedIn(reply);
        if (!findStory(day(), permatitle)) refuse(400, `There is no article ${permatitle} to give away`);
        if (giftedArticles.length >= GIFTS_A_MONTH) refuse(404, 'All articles of this month are given away');
        giftedArticles.push(permatitle);
        const gift = `gift-${randomInt(1e9)}`;
        gifts().set(gift, { permatitle, expiresAt: Date.now() + GIFT_DAYS * 24 * 3600_000 });
        if (toEmailAddress)
          outbox().mail({
            to: toEmailAddress,
            subject: `${name || 'A Zentora reader'} shares an article with you`,
            text: `Read it for free within the next ${GIFT_DAYS} days.`,
            link: `${world.addresses.site}/giftedarticle/${gift}`,
          });
        return { maxNumberOfArticles: GIFTS_A_MONTH, numberOfArticles: giftedArticles.length };
      },
    },
    giftBodies,
  );
}
