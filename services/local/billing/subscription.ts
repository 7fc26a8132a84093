/*
 * Connects the billing operations of the API with the code that carries them out. `subscriptions`
 * serves the catalogue as a service of its own, while `accountRoutes` adds accounts, purchases,
 * changes, bank details and gifted articles to an app that it is given. Most handlers find the
 * signed-in reader and pass them on to `purchasesIn`, `changesIn` or `checkPromotion`; gifts and
 * invoice mails are dealt with here. State lives on the reader and in stores that belong to the
 * world, so handlers see each other's changes: bank details must be captured before a debit order
 * can subscribe.
 */
import { randomInt } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import {
  BankInformationApi,
  GiftedArticleApi,
  type PromotionSubscribeBody,
  type SubscribeBody,
  SubscriptionApi,
  SubscriptionV2Api,
} from '../../subscription';
import { answer, refuse } from '../answer';
import { findStory, newsDayOf } from '../content/newsDay';
import { giftsOf } from '../gifts';
import { outboxOf } from '../outside/outbox';
import { providerIn } from '../payments/cards';
import { readersIn } from '../readers/signedIn';
import { environmentsOf, type Twin, type World } from '../twin';
import { isEntitled, newAccount } from './account';
import { accountBodies, giftBodies } from './bodies';
import { catalogue, findPlan } from './catalogue';
import { changesIn } from './changes';
import { checkPromotion, failed, purchasesIn } from './purchase';
import { bankInformation, cancellationReasons } from './tables';

/**
 * Limits the gifts and is also reported to the app as the allowance.
 */
const GIFTS_A_MONTH = 5;
const GIFT_DAYS = 14;
const done = { success: true };

/**
 * Takes what both purchase bodies have in common. The way to pay is left to the callers, because
 * one body calls it `paymentMethod` and the other `paymentTypeId`.
 */
const orderOf = (body: SubscribeBody | PromotionSubscribeBody) => ({
  ratePlanId: body.newRatePlanId,
  day: body.billingCycleDay,
  refId: body.defaultPaymentMethodInfo?.defaultPaymentMethodId,
});

/** The catalogue has a service of its own. */
export const subscriptions: Twin = {
  name: 'subscriptions',
  at: environmentsOf('subscriptions'),
  routes(app) {
    answer(app, SubscriptionV2Api, {
      v2SubscriptionProductsPaywallIdGet: (_paywallId, methods) => catalogue(methods),
      v2SubscriptionProductsPaywallIdRatePlanIdGet: (_paywallId, ratePlanId, methods) => {
        // Without this check an unknown id would be answered with a catalogue that has no rate
        // plans.
        if (!findPlan(ratePlanId)) refuse(404, `There is no rate plan ${ratePlanId}`);
        return catalogue(methods, ratePlanId);
      },
    });
  },
};

/** Accounts, payments, promotions and gifted articles, on the profile service. */
export function accountRoutes(app: FastifyInstance, world: World) {
  // `outbox`, `gifts` and `day` are functions that the handlers call at each request. Calling them
  // here and keeping the result would fix it at the moment when the routes are registered.
  const readers = readersIn(world);
  const outbox = outboxOf(world);
  const gifts = giftsOf(world);
  const day = newsDayOf(world);
  const provider = providerIn(world);
  const purchases = purchasesIn(world);
  const changes = changesIn(world);

  answer(
    app,
    SubscriptionApi,
    {
      v1SubscriptionProductsPaywallIdGet: (_paywallId, methods) => catalogue(methods),
      v1SubscriptionZuoraGetrsasignaturePaywallIdGet: (_paywallId, reply) => {
        const { uid, name } = readers.signedIn(reply);
        // The card holder's name is filled in from the reader's own.
        return { ...provider.sign(uid), defaultBillingAddress: { creditCardHolderName: name } };
      },
      v1SubscriptionAccountCreateorgetaccountPaywallIdGet: (_paywallId, reply) => {
        const reader = readers.signedIn(reply);
        // Creates the account on the first call and keeps it afterwards, so repeated calls answer
        // with the same account number.
        reader.account ??= newAccount();
        const accountNumber = reader.account.basicInfo?.accountNumber ?? '';
        return { success: true, accountId: `account-${accountNumber}`, accountNumber };
      },
      v1SubscriptionAccountSubscribePost: (body, reply) => {
        const reader = readers.signedIn(reply);
        // The body names a user as well, and it has to be the one who is signed in. A mismatch is
        // answered as a failed purchase before `buy` is reached.
        if (body.userId !== reader.uid) return failed('userId', 'Sign in again to subscribe.');
        return purchases.buy(reader, { ...orderOf(body), type: body.paymentMethod });
      },
      // This body carries no user id, so the reader comes from the sign-in alone. The code is
      // checked again inside `buy`, whatever an earlier validation said.
      v1SubscriptionAccountUsersubscriptionwithpromoPost: (body, reply) =>
        purchases.buy(readers.signedIn(reply), {
          ...orderOf(body),
          type: body.paymentTypeId,
          promoCode: body.discountPromoCode,
        }),
      // Nothing from the body is stored. The reader is looked up, and the answer is the same
      // success each time; the operation below does likewise.
      v1SubscriptionAccountUpdatePut: (_body, reply) => {
        readers.signedIn(reply);
        return done;
      },
      v1SubscriptionAccountUpdateaccountsetdefaultpaymentmethodPut: (_body, reply) => {
        readers.signedIn(reply);
        return done;
      },
      v1SubscriptionAccountUpdatepaymentinfoPost: (change, reply) => changes.payment(readers.signedIn(reply), change),
      // A reader without an account gets an empty object, not an error.
      v1SubscriptionAccountGetaccountsummaryPaywallIdGet: (_paywallId, reply) => readers.signedIn(reply).account ?? {},
      v1SubscriptionPaymentCapturedebitorderdetailsPost: (details, reply) =>
        purchases.capture(readers.signedIn(reply), details),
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
        // Starts from the reader's own invoices, so ids that are unknown or belong to somebody
        // else drop out without an error.
        const invoices = (reader.account?.invoices ?? []).filter(({ id }) => invoiceIds.includes(id));
        // When no id matched, no mail goes out.
        if (invoices.length)
          outbox().mail({
            to: reader.email,
            subject: 'Your Zentora invoices',
            text: invoices.map(({ invoiceNumber, amount }) => `${invoiceNumber}: R${amount}`).join('\n'),
          });
        // Tells the app which of the requested invoices were really sent, which can be fewer than
        // it asked for.
        return { emailedInvoices: invoices.map(({ id }) => id) };
      },
      v1SubscriptionProductsCancellationreasonsPaywallIdGet: () => ({ cancellationReasons }),
      v1SubscriptionAccountCancelPost: ({ subscriptionNumber }, reply) =>
        changes.cancel(readers.signedIn(reply), subscriptionNumber),
      // Knows no reader, so "welcome29" passes here even for somebody who subscribes. The
      // operation below judges the same code for the signed-in reader and can refuse it.
      v1SubscriptionProductsValidatepromotionPost: ({ promoCode }) => checkPromotion(promoCode),
      v1SubscriptionProductsValidateuserpromotionPost: ({ promoCode }, reply) =>
        checkPromotion(promoCode, readers.signedIn(reply)),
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
        // `giftedArticles` is the reader's own array, not a copy, so the push below is what uses
        // up the allowance.
        const { name, giftedArticles, account } = readers.signedIn(reply);
        // The three checks stand before the push, so a refused gift does not count towards the
        // month.
        if (!isEntitled(account)) refuse(403, 'Only subscribers give articles away');
        if (!findStory(day(), permatitle)) refuse(400, `There is no article ${permatitle} to give away`);
        // With four given the fifth still goes through, and with five the next is refused. Giving
        // the same article twice counts twice.
        if (giftedArticles.length >= GIFTS_A_MONTH) refuse(404, 'All articles of this month are given away');
        giftedArticles.push(permatitle);
        const gift = `gift-${randomInt(1e9)}`;
        // The expiry is in milliseconds: 14 × 24 × 3,600,000 is 1,209,600,000 after now. The gift
        // is stored whether or not a mail follows.
        gifts().set(gift, { permatitle, expiresAt: Date.now() + GIFT_DAYS * 24 * 3600_000 });
        if (toEmailAddress)
          outbox().mail({
            to: toEmailAddress,
            subject: `${name || 'A Zentora reader'} shares an article with you`,
            text: `Read it for free within the next ${GIFT_DAYS} days.`,
            link: `${world.addresses.site}/giftedarticle/${gift}`,
          });
        // Counted after the push, so the first gift is answered with 1.
        return { maxNumberOfArticles: GIFTS_A_MONTH, numberOfArticles: giftedArticles.length };
      },
    },
    giftBodies,
  );
}
