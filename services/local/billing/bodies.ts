/*
 * Describes the bodies of the billing POST requests as schemas, filed under the operation names
 * that the handlers in subscription.ts use. That module hands each record to `answer` next to its
 * handlers, so a renamed operation has to change in both places. The schemas check shape and size;
 * whether a branch, a day or a plan exists is decided later, in purchase.ts.
 */
import Type from 'typebox';

const Text = Type.String({ minLength: 1 });
/**
 * A bare record of properties, not a schema, because it is spread into both purchase bodies and so
 * falls under their ban on further properties. A `billingCycleDay` of 0 passes here, and `book`
 * treats it like a missing day.
 */
const PaymentResult = {
  sourceSystem: Type.Optional(Type.Object({})),
  billingCycleDay: Type.Optional(Type.Integer({ minimum: 0, maximum: 31 })),
  defaultPaymentMethodInfo: Type.Optional(
    Type.Object(
      { defaultPaymentMethodId: Type.Optional(Text), paywallId: Type.Integer() },
      { additionalProperties: false },
    ),
  ),
};
/**
 * Serves both as the whole body of the capture request and as a part of the payment change. It is
 * looser than `bankRefusal` on purpose of wording: the account number "1234567" passes here, and
 * is then refused there with a message about its length.
 */
const DebitOrder = Type.Object(
  {
    paywallId: Type.Integer(),
    accountType: Text,
    reference: Type.String(),
    initials: Type.String({ minLength: 1, maxLength: 5 }),
    firstName: Type.String({ minLength: 1, maxLength: 15 }),
    lastName: Type.String({ minLength: 1, maxLength: 15 }),
    accountNumber: Type.String({ pattern: '^\\d{1,18}$' }),
    branchCode: Type.String(),
    billingCycleDay: Type.Integer({ minimum: 0, maximum: 31 }),
    paymentFrequency: Type.Optional(Type.String()),
    productCharge: Type.Optional(Type.Number()),
  },
  { additionalProperties: false },
);

export const accountBodies = {
  v1SubscriptionAccountSubscribePost: Type.Object(
    {
      paymentMethod: Type.Optional(Type.Integer()),
      paywallId: Type.Integer(),
      userId: Text,
      newRatePlanId: Text,
      ...PaymentResult,
    },
    { additionalProperties: false },
  ),
  v1SubscriptionAccountUsersubscriptionwithpromoPost: Type.Object(
    {
      newRatePlanId: Type.String(),
      paymentTypeId: Type.Optional(Type.Integer()),
      discountPromoCode: Type.String(),
      ...PaymentResult,
    },
    { additionalProperties: false },
  ),
  v1SubscriptionAccountUpdatepaymentinfoPost: Type.Object(
    {
      subscriptionNumber: Type.String(),
      subscriptionStatus: Type.String(),
      defaultPaymentMethod: Type.Optional(
        Type.Object({ paywallId: Type.Integer(), defaultPaymentMethodId: Text }, { additionalProperties: false }),
      ),
      debitOrderDetails: Type.Optional(DebitOrder),
    },
    { additionalProperties: false },
  ),
  v1SubscriptionPaymentCapturedebitorderdetailsPost: DebitOrder,
  v1SubscriptionAccountEmailinvoicesPost: Type.Object(
    { invoiceIds: Type.Array(Type.String(), { minItems: 1 }), paywallId: Type.Integer() },
    { additionalProperties: false },
  ),
  v1SubscriptionAccountCancelPost: Type.Object(
    {
      paywallId: Type.Integer(),
      subscriptionNumber: Type.String(),
      subscriptionStatus: Type.String(),
      cancellationReasons: Type.Array(
        Type.Object({ Key: Type.String(), Value: Type.String() }, { additionalProperties: false }),
      ),
    },
    { additionalProperties: false },
  ),
  v1SubscriptionProductsValidatepromotionPost: Type.Object(
    { paywallId: Type.Integer(), promoCode: Type.String(), paymentTypeId: Type.Integer() },
    { additionalProperties: false },
  ),
  v1SubscriptionProductsValidateuserpromotionPost: Type.Object(
    { promoCode: Type.String(), paymentTypeId: Type.Integer() },
    { additionalProperties: false },
  ),
};

/**
 * The address needs only something without spaces on both sides of an "@": "a@b" passes, "a b@c"
 * does not.
 */
export const giftBodies = {
  v1GiftedArticlePost: Type.Object(
    {
      permatitle: Text,
      site: Type.Optional(Type.String()),
      toEmailAddress: Type.Optional(Type.String({ pattern: '^\\S+@\\S+$' })),
    },
    { additionalProperties: false },
  ),
};
