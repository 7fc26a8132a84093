// The services as the random reader meets them, and what is true there: who has paid, and with what. Claims are written
// with the booking, unless the answer says otherwise: the app couldn't know it, so only the service could keep a reader
// who left meanwhile from paying again.
import { catalogue, promotions } from '../../../services/local/billing/catalogue';
import { type Answer, identity, network } from '../../../start/testing';
import { AuthUserType, UserTypeClaims } from '../../auth';

/** What the reader saw when they agreed to a payment. */
export interface Agreement {
  payer?: string;
  /** By its words. */
  plan: string;
  /** Its name, if there is one. */
  offer: string;
}

interface SubscribeCall {
  payer: string;
  /** The stored card, or the bank account that was captured last. */
  method: string;
  offer: string;
  answer: (answer: Answer) => void;
}

const subscriptionNumber = 'S1';
const accepted = { data: { success: true, subscriptionNumber } };
const refused = { data: { success: false, reasons: [{ fieldMessage: 'No' }] } };
const notEligible = { data: { success: false, reasons: [{ fieldName: 'promotionUserNotEligible' }] } };
const withoutClaims = { data: { success: false, message: 'WARN_CLAIMS_UPDATE_FAILED', subscriptionNumber } };

const NOBODY = 'nobody';

/** Anna's token is "uid-anna@readers.test-12". */
const ownerOf = (headers: Record<string, unknown>) => /^uid-(.+)-\d+$/.exec(String(headers.qduat))?.[1] ?? NOBODY;

const planOf = (id: unknown) => catalogue().ratePlans.find(({ ratePlanId }) => ratePlanId === id)?.descriptionText;
const offerOf = (code: unknown) => promotions.find(({ promoCode }) => promoCode === code)?.name ?? '';

export const openService = () => {
  const faults: string[] = [];
  /** By card or bank account. */
  const agreements = new Map<string, Agreement>();
  const captured = new Map<string, string>();
  /** What each payer was charged with. */
  const booked = new Map<string, string>();
  /** The payers whose call was booked and has ended, whatever they heard of it. */
  const settled = new Set<string>();
  const calls: SubscribeCall[] = [];
  const slowAnswers: (() => void)[] = [];
  const withLateClaims = new Set<string>();
  /** Cards and bank accounts that have reached the services. */
  const sent = new Set<string>();
  /** Those that hadn't when the reader was told that it failed. Only another press may send them. */
  const failed = new Set<string>();
  let isSlow = false;
  let lastPayer = '';

  const answerInTime = (answer: Answer) =>
    isSlow ? new Promise<Answer>((resolve) => slowAnswers.push(() => resolve(answer))) : answer;

  const onSent = (payer: string, method: string) => {
    if (failed.has(method)) faults.push(`${payer} pays without a press, after being told that it failed`);
    sent.add(method);
  };

  network.answer(/createorgetaccount/, ({ headers }) => {
    const owner = ownerOf(headers);
    return answerInTime(
      owner === NOBODY ? { status: 401 } : { data: { success: true, accountNumber: `account of ${owner}` } },
    );
  });
  network.answer(/getrsasignature/, () => answerInTime({ data: { tokens: {}, pageInfo: {} } }));
  network.answer(/getdebitpaymentgatewaymaps/, () =>
    answerInTime({ data: { success: true, debitPaymentGateWayMap: { abbrName: 'Z', doPaymentGateway: 'Partner' } } }),
  );
  network.answer(/validate(user)?promotion/, ({ body }) => {
    const promotion = promotions.find(({ promoCode }) => promoCode === (body as { promoCode: string }).promoCode);
    return answerInTime(promotion ? { data: { success: true, promotion } } : refused);
  });
  network.answer(/capturedebitorderdetails/, ({ headers, body }) => {
    const payer = ownerOf(headers);
    const { accountNumber = '', reference } = body as Record<string, string>;
    if (reference !== `account of ${payer}`) faults.push(`${payer}'s debit order names the ${reference}`);
    if (settled.has(payer)) faults.push(`${payer} has paid, and their bank details are captured`);
    captured.set(payer, accountNumber);
    onSent(payer, accountNumber);
    return answerInTime({ data: { success: true } });
  });
  network.answer(/account\/(user)?subscri/, ({ headers, body }) => {
    const payer = ownerOf(headers);
    const { newRatePlanId, discountPromoCode, defaultPaymentMethodInfo } = body as Record<string, unknown>;
    const card = (defaultPaymentMethodInfo as Record<string, string> | undefined)?.defaultPaymentMethodId;
    const method = card ?? captured.get(payer) ?? '';
    const paid = { payer, plan: planOf(newRatePlanId), offer: offerOf(discountPromoCode) };
    const agreed = JSON.stringify(agreements.get(method));
    if (JSON.stringify(paid) !== agreed) faults.push(`agreed to ${agreed}, sent ${JSON.stringify(paid)}`);
    const earlier = [booked.get(payer), ...calls.filter((call) => call.payer === payer).map((call) => call.method)];
    if (earlier.some((other) => other && other !== method)) faults.push(`${payer} pays twice`);
    onSent(payer, method);
    return new Promise((answer) => calls.push({ payer, method, offer: paid.offer, answer }));
  });

  const book = ({ payer, method }: SubscribeCall) => {
    if (!booked.has(payer)) booked.set(payer, method);
  };
  const writeClaims = (payer: string) => {
    withLateClaims.delete(payer);
    identity.giveClaims(payer, UserTypeClaims[AuthUserType.Subscribed]);
  };
  const end = (answer: Answer) => {
    const call = calls.shift();
    if (!call) return;
    lastPayer = call.payer;
    if (booked.has(call.payer)) settled.add(call.payer);
    call.answer(answer);
  };
  /** Something that happens to the call that has run for longest, where it can. */
  const toCall = (happen: (call: SubscribeCall) => void, can: (call: SubscribeCall) => boolean = () => true) => {
    return () => {
      const [call] = calls;
      if (!call || !can(call)) return false;
      happen(call);
      return true;
    };
  };
  const isUnpaid = ({ payer }: SubscribeCall) => !booked.has(payer);

  return {
    faults,
    agreements,
    /** A snackbar tells this reader of a payment. */
    onTold: (text: string, reader = NOBODY) => {
      if (reader !== lastPayer) faults.push(`${reader} hears "${text}" of ${lastPayer}'s payment`);
      if (text.includes('successful') && !booked.has(reader)) faults.push(`${reader} has not paid`);
    },
    onFailureShown: () => {
      for (const method of agreements.keys()) if (!sent.has(method)) failed.add(method);
    },
    onRetry: () => failed.clear(),
    /** Each says whether it could happen. A payment that is booked is so at once for the payer's next token, too. */
    answers: {
      'the payment is booked': toCall((call) => {
        book(call);
        writeClaims(call.payer);
      }, isUnpaid),
      'the payment is accepted': toCall((call) => {
        book(call);
        writeClaims(call.payer);
        end(accepted);
      }),
      'the payment is refused': toCall(() => end(refused), isUnpaid),
      'the payment is booked without its claims': toCall((call) => {
        book(call);
        withLateClaims.add(call.payer);
        end(withoutClaims);
      }, isUnpaid),
      'the offer is doubted': toCall(
        () => end(notEligible),
        ({ offer }) => offer !== '',
      ),
      'the answer is lost': toCall(() => end('no connection')),
      'the answer is a 500': toCall(() => end({ status: 500 })),
      'half an answer comes': toCall(() => end({ data: '{"succ' })),
    },
    writeLateClaims: () => {
      const [payer] = withLateClaims;
      if (payer) writeClaims(payer);
      return payer !== undefined;
    },
    setSlow: (slow: boolean) => {
      const hasChanged = slow !== isSlow;
      isSlow = slow;
      if (!slow) for (const answer of slowAnswers.splice(0)) answer();
      return hasChanged;
    },
  };
};
