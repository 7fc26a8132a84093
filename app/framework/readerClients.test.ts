/** @jest-environment node */
import axios from 'axios';
import { jwtDecode } from 'jwt-decode';
import { ArticlesApi } from '../../services/content';
import { startServices } from '../../services/local/testing';
import { ProfileError } from '../../services/profile';

/**
 * Started once for all tests here and not reset before the last one. What a test changes stays, so
 * tests that change a reader make a new one.
 */
let services: Awaited<ReturnType<typeof startServices>>;
/**
 * The clients are required on call, once the services run, and not while this file loads.
 */
const load = () => ({
  ...(require('./ApiManager') as typeof import('./ApiManager')),
  ProfileApi: (require('./ProfileApi') as typeof import('./ProfileApi')).default,
  SubscriptionApi: (require('./SubscriptionApi') as typeof import('./SubscriptionApi')).default,
});
let framework: ReturnType<typeof load>;
/**
 * One password serves for all readers, the seeded ones and those made by `newReader`.
 */
let password: string;

beforeAll(async () => {
  services = await startServices();
  framework = load();
  password = (await services.readers())[0]?.password ?? '';
}, 60_000);
afterAll(() => services.stop());
// The clients share the token in `ApiManager`; left there, it would sign the next test in as this
// one's reader.
afterEach(() => framework.ApiManager.setToken(null));

async function identity(operation: string, body: object): Promise<{ idToken: string; localId: string }> {
  const address = `${services.addresses.identity}/identitytoolkit.googleapis.com/v1/accounts:${operation}?key=any`;
  // No status rejects, so a refused sign-in returns its `{ error }` body for the test to look at.
  const { data } = await axios.post(address, body, { validateStatus: () => true });
  return data;
}
const signIn = async (email: string) => {
  const { idToken, localId } = await identity('signInWithPassword', { email, password, returnSecureToken: true });
  // From here on the clients act for this reader. Signing in a second reader replaces the first.
  framework.ApiManager.setToken(idToken);
  return { idToken, uid: localId };
};
const newReader = (kind: string) => services.ask<{ email: string }>('/readers', { kind });
/**
 * Claims are fixed when a token is issued, so this signs in anew to see what has changed since. It
 * also leaves that reader signed in.
 */
const claimsOf = async (email: string) => jwtDecode<Record<string, unknown>>((await signIn(email)).idToken);

describe('the profile', () => {
  it('registers with the token it is given, and the next token knows the reader', async () => {
    const email = 'new@readers.test';
    const { idToken } = await identity('signUp', { email, password, returnSecureToken: true });
    expect(jwtDecode(idToken)).not.toHaveProperty('zq_userType');
    // Another reader's token is current while the new one registers. The claims below appear only
    // if `register` uses the token it is given.
    await signIn('johan@readers.test');
    await framework.ProfileApi.register(idToken, 2);
    expect(await claimsOf(email)).toMatchObject({ zq_registered: 'true', zq_userType: 1 });
  });

  it('changes a mobile number by the PIN in the text message, once', async () => {
    await signIn((await newReader('registered')).email);
    const phoneNumber = '+27605550188';
    const wrong = { success: false, error: ProfileError.OtpVerificationFailed };
    expect(await framework.ProfileApi.sendOTPForMobileNumberUpdate(phoneNumber)).toEqual({ success: true });
    const [message] = await services.ask<{ to: string; text: string }[]>('/texts');
    expect(message?.to).toBe(phoneNumber);
    const pin = message?.text.slice(0, 4) ?? '';
    // A digit in front makes five characters of the four, so this can't be the right PIN by
    // chance.
    expect(await framework.ProfileApi.checkOTPAndUpdateMobileNumber(`9${pin}`, phoneNumber)).toEqual(wrong);
    expect(await framework.ProfileApi.checkOTPAndUpdateMobileNumber(pin, phoneNumber)).toEqual({ success: true });
    // The right PIN again: its first use has spent it.
    expect(await framework.ProfileApi.checkOTPAndUpdateMobileNumber(pin, phoneNumber)).toEqual(wrong);
    expect((await framework.ProfileApi.getProfile()).data.profile?.phonenumber).toBe(phoneNumber);

    // A second reader asks for the number that the first now has. Sending the PIN still succeeds;
    // the refusal comes when the PIN is checked.
    await signIn((await newReader('registered')).email);
    expect(await framework.ProfileApi.sendOTPForMobileNumberUpdate(phoneNumber)).toEqual({ success: true });
    // The first entry is read again for the later message, so the newest text has to stand first
    // in the list.
    const [second] = await services.ask<{ text: string }[]>('/texts');
    expect(
      await framework.ProfileApi.checkOTPAndUpdateMobileNumber(second?.text.slice(0, 4) ?? '', phoneNumber),
    ).toEqual({
      success: false,
      error: ProfileError.PhoneNumberAlreadyInUse,
    });
  });

  it('takes the steps of a change of address only after its request, and more than once', async () => {
    // Taken off the object and called on their own, so these methods must work without `this`.
    const { logUpdateRequest, executeCurrentRequest, completeCurrentRequest } = framework.ProfileApi;
    await signIn((await newReader('registered')).email);
    await expect(executeCurrentRequest()).rejects.toThrow();
    await expect(completeCurrentRequest()).rejects.toThrow();
    await logUpdateRequest('other@readers.test', 2);
    // The first step runs twice and has to succeed both times, so a caller may repeat it.
    for (const step of [executeCurrentRequest, executeCurrentRequest, completeCurrentRequest])
      expect(await step()).toEqual({ success: true });
  });

  it('sends a typed name as one piece of the address, or not at all', async () => {
    await signIn((await newReader('registered')).email);
    const answer = await framework.ProfileApi.updateUsername('a/b?c');
    expect(answer.reasons?.[0]?.fieldMessage).toContain('letters');
    const [request] = await services.requests('v1ProfileUpdateusernameUsernamePost');
    // The slash and the question mark arrive escaped, in one path segment, and the service can
    // judge the name as typed.
    expect(request?.path).toBe('/v1/profile/updateusername/a%2Fb%3Fc');
    // Escaping doesn't alter dots, and a URL takes `..` for the parent path. Such a name has to be
    // refused before a request is made.
    await expect(framework.ProfileApi.updateUsername('..')).rejects.toThrow('username');
  });

  it('takes 204 for an empty list and an answer without a result for a refused device', async () => {
    await signIn('johan@readers.test');
    await services.fault({ operation: 'v1BookmarksGet', status: 204, body: '' });
    expect(await framework.ProfileApi.listBookmarks()).toEqual([]);
    // A fault holds for one request: the first call below meets it and gets false, the second gets
    // the real answer.
    await services.fault({ operation: 'v1SessionDeviceIdGet', body: {} });
    expect(await framework.ProfileApi.getDeviceSession('phone')).toBe(false);
    expect(await framework.ProfileApi.getDeviceSession('phone')).toBe(true);
  });

  it('reports an exception in a successful answer, except where callers take the whole answer', async () => {
    await signIn('johan@readers.test');
    const headers = { 'x-exception-message': 'TimeoutPolicy reached' };
    // Silences the one error line expected from the failing call.
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    await services.fault({ operation: 'v1BookmarksGet', headers });
    await expect(framework.ProfileApi.listBookmarks()).rejects.toMatchObject({ name: 'ApiError', retry: true });
    // `getProfile` hands over the whole response, so its caller sees status 200 and has to look at
    // the header itself.
    await services.fault({ operation: 'v1ProfileGet', headers });
    expect((await framework.ProfileApi.getProfile()).status).toBe(200);
  });
});

describe('newsletters', () => {
  it('gives one record for each entry of each group', async () => {
    const entry = { data: { list_id: 101, email_status: 'subscribed' } };
    await services.fault({
      operation: 'v1NewsletterSubscriptionsAllBandGet',
      body: [{ collection: [entry, {}] }, {}, { collection: [entry] }],
    });
    // The first group gives two records, the second has no collection and gives none, the third
    // gives one. An entry without data still counts, as `{}`.
    const lists = await framework.ProfileApi.listAllUserNewsletterSubscriptionsByBand('halvexband');
    expect(lists).toEqual([entry.data, {}, entry.data]);
  });

  it('signs up a reader who is not signed in under their address', async () => {
    // Nobody is signed in here, so the address is all that tells the service who subscribes;
    // without it the answer is 400.
    const subscribe = (email?: string) =>
      framework.ProfileApi.updateUserNewsletterSubscriptions('halvex', { 5375: 0 }, false, email);
    expect(await subscribe('matric@readers.test')).toBe(true);
    const mails = await services.ask<{ to: string }[]>('/mails');
    expect(mails.map(({ to }) => to)).toContain('matric@readers.test');
    await expect(subscribe()).rejects.toMatchObject({ status: 400 });
  });
});

describe('subscribing', () => {
  // Payment method 4 is `CreditCard` in `SubscribeApiPaymentMethod`. There is no card in here;
  // tests add one with `withCard`.
  const payload = (userId: string) => ({ paymentMethod: 4, paywallId: 2, userId, newRatePlanId: 'plan-monthly-web' });

  /** As the provider's form does it. */
  const storeCard = async (creditCardNumber = '5100000000000008', change = {}) => {
    // The card goes straight to the payment provider together with the fields signed for this
    // page. Only the `refId` in its answer is used afterwards.
    const { tokens, pageInfo } = await framework.SubscriptionApi.createPaymentToken(2);
    // Drops `key` from what is sent. `change` is spread last, so a test can overwrite a signed
    // field.
    const { key: _, ...signed } = { ...tokens, id: pageInfo.pageId, ...change };
    const expiry = { creditCardExpirationMonth: '09', creditCardExpirationYear: '2099' };
    const card = { creditCardHolderName: 'T Meyer', creditCardNumber, cardSecurityCode: '731', ...expiry };
    return (await axios.post(`${services.addresses.payments}/cards`, { signed, card })).data;
  };
  // Made to be spread into an order. The card is stored under the reader signed in at that moment.
  const withCard = async (number?: string) => ({
    defaultPaymentMethodInfo: { defaultPaymentMethodId: (await storeCard(number)).refId, paywallId: 2 },
  });

  // The number 4242424242424224 has its last two digits swapped: its Luhn sum is 78, not a
  // multiple of ten. The declined card passes that check with a sum of 10. In the last row
  // undefined selects the default number, while '' in the second is sent as it is.
  it.each([
    ['a wrong check digit', '4242424242424224', {}, { errors: [{ key: 'creditCardNumber', code: '002' }] }],
    ['no number', '', {}, { errors: [{ key: 'creditCardNumber', code: '001' }] }],
    ['a declined card', '4000000000000002', {}, { success: false }],
    ['a forged signature', undefined, { signature: 'mine' }, { errors: [{ key: 'error' }] }],
  ])('the provider stores no card for %s', async (_, number, change, expected) => {
    await signIn((await newReader('registered')).email);
    const answer = await storeCard(number, change);
    expect(answer).toMatchObject(expected);
    expect(answer.refId).toBeUndefined();
    // The services' own record of the request must not show the card either.
    expect((await services.requests('storeCard')).at(-1)?.body).toBe('(hidden)');
  });

  it("takes no purchase without a card, with another reader's, or with one that can't pay", async () => {
    await signIn((await newReader('registered')).email);
    // Stored before the second reader signs in, so it belongs to the first.
    const others = await withCard();
    const { uid } = await signIn((await newReader('registered')).email);
    // The last card passes the provider's checks and is stored, but fails when it has to pay.
    for (const card of [{}, others, await withCard('4000000000000028')])
      expect(await framework.SubscriptionApi.accountSubscribe({ ...payload(uid), ...card })).toMatchObject({
        success: false,
      });
  });

  it('books a promotion once although its answer is lost, and not for a former subscriber', async () => {
    const order = { newRatePlanId: 'plan-monthly', paymentTypeId: 4, discountPromoCode: 'welcome29' };
    await signIn((await newReader('former subscriber')).email);
    // The refusal arrives as an answer with reasons, not as a rejection.
    const refused = await framework.SubscriptionApi.userSubscriptionWithPromo({ ...order, ...(await withCard()) });
    expect(refused.reasons?.[0]?.fieldName).toBe('promotionUserNotEligible');

    await signIn((await newReader('registered')).email);
    const paid = { ...order, ...(await withCard()) };
    // The order is carried out and only its answer gets lost: the client sees a network error, yet
    // the summary below shows a booked subscription.
    await services.fault({ operation: 'v1SubscriptionAccountUsersubscriptionwithpromoPost', lose: true });
    await expect(framework.SubscriptionApi.userSubscriptionWithPromo(paid)).rejects.toThrow('Network Error');
    const booked = await framework.SubscriptionApi.accountSummary(2);
    expect(booked).toMatchObject({
      subscription: {
        discountedPrice: 29,
        paymentMethod: { defaultPaymentMethod: { cardNumber: '************0008' } },
      },
      invoices: [{ amount: '29.00', paid: true }],
    });
    // The same order again returns the number of the existing subscription, and the summary stays
    // equal, without a second invoice.
    const again = await framework.SubscriptionApi.userSubscriptionWithPromo(paid);
    expect(again).toEqual({ success: true, subscriptionNumber: booked.subscription?.subscriptionNumber });
    expect(await framework.SubscriptionApi.accountSummary(2)).toEqual(booked);
  });

  it('opens every article from the next token on, and cancelling leaves them open for the paid period', async () => {
    const { email } = await newReader('registered');
    const { uid } = await signIn(email);
    await framework.SubscriptionApi.accountCreate(2);
    const order = { ...payload(uid), ...(await withCard()) };
    const { success, subscriptionNumber } = await framework.SubscriptionApi.accountSubscribe(order);
    expect(success).toBe(true);
    // Read from a new token; the one from before the purchase doesn't have these claims.
    expect(await claimsOf(email)).toMatchObject({ zq_subscribed: 'true', zq_articles: 'true', zq_userType: 3 });
    const { subscription } = await framework.SubscriptionApi.accountSummary(2);
    expect(subscription).toMatchObject({ status: 'Active', subscriptionNumber });

    // The twin refuses a cancellation with any further field.
    const cancellation = { paywallId: 2, subscriptionNumber, subscriptionStatus: 'Active', cancellationReasons: [] };
    // Success proves that the client picks out the known fields and doesn't pass on the object it
    // gets.
    const further = { ...cancellation, password: 'not to be sent' };
    expect(await framework.SubscriptionApi.cancelSubscription(further)).toEqual({ success: true });
    expect((await framework.SubscriptionApi.accountSummary(2)).subscription?.status).toBe('Cancelled');
    expect(await claimsOf(email)).toHaveProperty('zq_subscribed');
  });

  // The last column is the HTTP status that the outcome keeps. A dropped connection has no
  // response and so no status.
  it.each([
    ['a server error', { status: 500 }, 500],
    ['an exception in a successful answer', { headers: { 'x-exception-message': 'Billing is closed' } }, 200],
    ['broken JSON', { body: '{"success": tr' }, 200],
    ['an empty answer', { status: 204, body: '' }, 204],
    ['a dropped connection', { drop: true }, undefined],
  ])('never rejects: %s', async (_, fault, status) => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    // The token is kept to search the outcome for it: an axios error carries the headers of its
    // request.
    const { idToken, uid } = await signIn((await newReader('registered')).email);
    await services.fault({ operation: 'v1SubscriptionAccountSubscribePost', ...fault });
    const outcome = await framework.SubscriptionApi.accountSubscribe(payload(uid));
    // A failure resolves to an outcome of the usual shape, with `retry` set and an empty
    // subscription number, so callers need no `catch`.
    expect(outcome).toMatchObject({ success: false, retry: true, subscriptionNumber: '' });
    expect(outcome.response?.status).toBe(status);
    // Outcomes are logged, mailed and stored.
    expect(JSON.stringify(outcome)).not.toContain(idToken);
    jest.restoreAllMocks();
  });

  it('takes a debit order once it has the bank details', async () => {
    const { uid } = await signIn((await newReader('registered')).email);
    // A function, so that the same order can be sent before and after the bank details; method 5
    // is `DebitOrder`.
    const subscribe = () => framework.SubscriptionApi.accountSubscribe({ ...payload(uid), paymentMethod: 5 });
    expect(await subscribe()).toMatchObject({ success: false, error: 'Give us your bank details first.' });
    const name = { reference: 'A1', initials: 'T', firstName: 'Thabo', lastName: 'Meyer' };
    const bank = { accountType: 'savings', accountNumber: '62001234567', branchCode: '900101', billingCycleDay: 3 };
    await framework.SubscriptionApi.debitOrderCapture({ ...name, ...bank, paywallId: 2 });
    expect(await subscribe()).toMatchObject({ success: true });
  });

  it('gives away five articles a month, each by a link that opens it', async () => {
    await signIn((await newReader('subscriber')).email);
    const gift = { permatitle: 'formulaone-kyalami-bid-r640-million', toEmailAddress: 'friend@readers.test' };
    // The count in the answer rises with each gift, from 1 to 5. The sixth is refused with 404.
    for (let given = 1; given <= 5; given += 1)
      expect((await framework.SubscriptionApi.giftArticle(gift)).data.numberOfArticles).toBe(given);
    await expect(framework.SubscriptionApi.giftArticle(gift)).rejects.toThrow('code 404');
    const [mail] = await services.ask<{ link?: string }[]>('/mails');
    // The token is the last segment of the mailed link. All five gifts are of one article, so any
    // of their mails would do.
    const token = mail?.link?.split('/').pop() ?? '';
    const articles = new ArticlesApi({ basePath: services.addresses.services.content.live });
    const { data } = await articles.v2ArticlesGiftedarticleHashGet(token, 2);
    expect(data.article?.title).toContain('Kyalami');
  });
});

it('lets a test say how a sign-in fails', async () => {
  const error = { code: 400, message: 'USER_DISABLED' };
  await services.fault({ operation: 'signInWithPassword', status: 400, body: { error } });
  expect(await identity('signInWithPassword', { email: 'johan@readers.test', password })).toEqual({ error });
  // The fault is used up by the sign-in above, and this one goes through.
  expect(await claimsOf('johan@readers.test')).toHaveProperty('zq_subscribed');
});

it('has the seeded readers back after a reset', async () => {
  await signIn('naledi@readers.test');
  await framework.ProfileApi.deleteProfile();
  // The account is gone, and the error comes back in the body because `identity` doesn't reject.
  expect(await identity('signInWithPassword', { email: 'naledi@readers.test', password })).toHaveProperty('error');
  await services.reset();
  expect(await claimsOf('naledi@readers.test')).toHaveProperty('zq_registered');
});
