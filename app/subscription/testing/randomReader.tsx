// A reader who does whatever the subscribe dialog offers, on the real screens, while the world goes its way.
import { act, cleanup, fireEvent, isHiddenFromAccessibility, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ActivityIndicator, Text } from 'react-native';
import { WebView } from '../../../platform/webView';
import { promotions } from '../../../services/local/billing/catalogue';
import { ANNA, identity, takeNewPhone, wait } from '../../../start/testing';
import { getUser, signInWithEmail, signOut } from '../../auth';
import { AuthDialog } from '../../auth/dialog/AuthDialog';
import { EnterMobileNumberNewSubscriberDialog } from '../../auth/verification/EnterMobileNumberDialog';
import { connectionChanged, READY_FOR_DISPLAY } from '../../core';
import { getNavigator, isRouteOpen, navigateBack, RouteNames } from '../../navigation';
import { deepLink } from '../../navigation/links';
import { Navigator } from '../../navigation/ui';
import { PickerActions } from '../../ui/picker';
import { Pickers } from '../components/dropdownItems';
import { subscribe, subscriptionProducts } from '../flow/actions';
import { EnterPromoCodeModal } from '../promotions/EnterPromoCodeModal';
import { PromoCodeErrorModal } from '../promotions/PromoCodeErrorModal';
import { SubscribeStackContainer } from '../screens/SubscribeStack';
import { startShop } from '.';
import { openService } from './payingServices';

const BEN = 'ben@readers.test';
const PROMOTION = 'zentora://open/subscription/promotion/';

const { SubscribeProductDialog, SubscribeDialogStart, SubscribeEnterPromoCode } = RouteNames;
const { SubscribePaymentDialog, SubscribeCreditCardDialog, SubscribeDebitOrderDialog } = RouteNames;
const paying = [SubscribePaymentDialog, SubscribeCreditCardDialog, SubscribeDebitOrderDialog];

const Home = () => <Text>Home</Text>;
const screens: ComponentProps<typeof Navigator>['screens'] = {
  tabs: [{ name: RouteNames.StreamsTab, component: Home }],
  pages: [],
  dialogs: [
    { name: RouteNames.SubscribeDialog, component: SubscribeStackContainer },
    { name: SubscribeEnterPromoCode, component: EnterPromoCodeModal },
    { name: RouteNames.SubscribePromoCodeError, component: PromoCodeErrorModal },
    { name: RouteNames.AuthDialog, component: AuthDialog },
    { name: RouteNames.EnterMobileNumberNewSubscriber, component: EnterMobileNumberNewSubscriberDialog },
  ],
  forceUpdate: Home,
};

interface Step {
  /** Says whether it could be done. */
  take: () => boolean;
  /** How often it is tried, beside the others. */
  often: number;
  /** Milliseconds until the next step. */
  lasts?: number;
}

/**
 * Undefined as long as there is no navigator or no current route; callers treat that as being on
 * none of their screens.
 */
const inFront = () => getNavigator()?.getCurrentRoute()?.name;

/** Presses these words, if the screen in front is one of these and has them. */
const tap =
  (words: string, ...where: string[]) =>
  () => {
    // An empty list when another screen is in front, so words on a covered screen are not pressed.
    // Of several matches the first is taken. The result says that the words were found, not that
    // the press had an effect.
    const [found] = where.includes(inFront() ?? '') ? screen.queryAllByText(words) : [];
    if (found) fireEvent.press(found);
    return found !== undefined;
  };

/**
 * The service compares this text with the plan's descriptionText, so it must be the whole
 * sentence, as in "Billed at R990 once a year". Without a price on screen it is empty.
 */
const shownPlan = () => String(screen.queryAllByText(/^Billed at/)[0]?.props.children ?? '');
/**
 * An empty string means no offer, the same value that the service uses for a call without a known
 * code.
 */
const shownOffer = () => promotions.find(({ name }) => screen.queryAllByText(name).length > 0)?.name ?? '';

/**
 * Sets up one run: a fresh phone, a shop, the paying services and the whole Navigator. The caller
 * gets named steps to take in whatever order it likes, and a list of faults that should stay
 * empty.
 */
export const startReader = async () => {
  cleanup();
  // What mocks remember would fill the memory after some hundred runs. The clock of the test preset is one, too.
  jest.restoreAllMocks();
  // Drops the recorded calls of mocks that restoring doesn't cover.
  jest.clearAllMocks();
  // Date.now is looked up at each call, so this clock follows the fake timers that are installed
  // below.
  performance.now = () => Date.now();
  await takeNewPhone();
  // Tokens are told apart by the second of their issue, so each run begins at the same one.
  jest.useFakeTimers({ now: 1e12 });
  const shop = await startShop();
  identity.addAccount(BEN);
  // Comes before the render, so that requests from the screens meet these answers.
  const service = openService();
  shop.render(<Navigator screens={screens} />);
  shop.dispatch({ type: READY_FOR_DISPLAY });
  await wait(1000);

  const reader = () => getUser(shop.getState())?.email;
  // State of this run that the steps share: the offer seen when a way to pay was chosen, the
  // number of cards and accounts made so far, how many snackbars were already judged, and the
  // report of a card still being checked.
  let offer = '';
  let methods = 0;
  let heard = 0;
  let reportCard: (() => void) | undefined;

  /** A new card or bank account, with which the reader agrees to what the form shows. */
  const agree = () => {
    // The counter makes each one unique: the first is 62001, the second 62002. The service uses
    // this string as the key by which it recognises a card or account.
    const method = `6200${++methods}`;
    // The service compares agreements as JSON text, so the keys must stay in the order payer,
    // plan, offer. Another order would count as a fault though the values agree.
    service.agreements.set(method, { payer: reader(), plan: shownPlan(), offer });
    return method;
  };
  const choose = (way: string) => () => {
    // Read before the tap, because the press can leave the screen that shows the offer. It is
    // stored only if the tap was possible, so a failed try leaves the earlier choice alone.
    const shown = shownOffer();
    if (!tap(way, SubscribePaymentDialog)()) return false;
    offer = shown;
    return true;
  };
  const enterCard = () => {
    // Only one card is checked at a time; while a report is pending, no other can be entered.
    if (reportCard || inFront() !== SubscribeCreditCardDialog) return false;
    const [form] = screen.UNSAFE_queryAllByType(WebView);
    if (!form) return false;
    // Kept to recognise this very form later. If another has taken its place, its source differs
    // and the report goes nowhere.
    const { source } = form.props;
    // The agreement is recorded on entry, while the form still shows its plan, and not when the
    // bank reports.
    const refId = agree();
    reportCard = () => {
      // A form that was closed meanwhile reports nothing.
      const open = screen.UNSAFE_queryAllByType(WebView).find(({ props }) => props.source === source);
      // The form's page carries a key in its html, and the report has to repeat it.
      const pageKey = /pageKey = "(.*?)"/.exec(source.html)?.[1];
      open?.props.onMessage(JSON.stringify({ pageKey, success: true, response: { refId } }), { url: 'about:blank' });
    };
    return true;
  };
  const checkCard = () => {
    const report = reportCard;
    // Cleared before the report runs, so that it is given once at most and another card can be
    // entered afterwards.
    reportCard = undefined;
    if (report) act(report);
    return report !== undefined;
  };
  /** Short of memory, while the reader is at the bank's app. */
  const endForm = () => {
    const [form] = screen.UNSAFE_queryAllByType(WebView);
    if (form) act(() => form.props.onEnded());
    return form !== undefined;
  };
  const agreeToDebitOrder = () => {
    if (inFront() !== SubscribeDebitOrderDialog || !screen.queryByText('Agree and pay')) return false;
    // The bank is chosen straight through the picker's action, since no picker is among the
    // screens of this run.
    shop.dispatch(PickerActions.selectIndexFromPicker({ index: 0, pickerName: Pickers.Bank }));
    // The new method doubles as the account number. It reaches the service with the captured bank
    // details, which is how the later payment is matched to this agreement.
    const typed = { Initials: 'A', 'First name': 'Anna', Surname: 'Smit', 'Account Number': agree() };
    for (const [field, text] of Object.entries(typed)) fireEvent.changeText(screen.getByPlaceholderText(field), text);
    return tap('Agree and pay', SubscribeDebitOrderDialog)();
  };
  const tapRetry = () => {
    // A snackbar whose time is over is not returned by bar, so its button can't be pressed any
    // more.
    const action = shop.bar()?.action;
    if (action?.text !== 'Retry') return false;
    // Must come before the press. It lifts the ban on sending methods that were reported as
    // failed, and the press may send one at once.
    service.onRetry();
    act(() => action.onPress?.());
    return true;
  };
  const tryAgain = () => {
    // The card that failed last is sent again by the same words.
    service.onRetry();
    return tap('Please Try Again', ...paying)();
  };
  const typeCode = () => {
    if (inFront() !== SubscribeEnterPromoCode) return false;
    fireEvent.changeText(screen.getByPlaceholderText('My promo code'), 'welcome29');
    return tap('Continue', SubscribeEnterPromoCode)();
  };
  const goBack = (isFromForm: boolean) => () => {
    // Going back from a form and going back from elsewhere in the dialog are separate steps, so
    // that each has its own frequency. The comparison lets exactly one of the two happen at a
    // time.
    const isAtForm = inFront() === SubscribeCreditCardDialog || inFront() === SubscribeDebitOrderDialog;
    if (!isRouteOpen(RouteNames.SubscribeDialog) || isAtForm !== isFromForm) return false;
    act(navigateBack);
    return true;
  };
  const openPlans = () => {
    if (isRouteOpen(RouteNames.SubscribeDialog)) return false;
    shop.dispatch(subscriptionProducts());
    return true;
  };
  const follow = (link: string) => () => {
    // Not awaited, so the link may still be at work when later steps are taken.
    void deepLink(link);
    return true;
  };
  const signIn = (email: string, isOnTop: boolean) => () => {
    // With isOnTop the sign-in needs somebody else to be signed in already; without it, nobody may
    // be. While Anna is signed in, "Ben signs in on top" is possible and "Ben signs in" is not.
    if (reader() === email || Boolean(reader()) !== isOnTop) return false;
    shop.dispatch(signInWithEmail(email, identity.PASSWORD));
    return true;
  };
  const leave = () => {
    if (!reader()) return false;
    shop.dispatch(signOut());
    return true;
  };
  const connect = (isConnected: boolean) => () => {
    // Compared before the dispatch, since afterwards the state would already hold the new value.
    const hasChanged = shop.getState().network.isConnected !== isConnected;
    shop.dispatch(connectionChanged(isConnected));
    return hasChanged;
  };
  const giveTokens = (given: boolean) => () => {
    // No replacement in tokens.next means that tokens are given. Asking for failure then compares
    // true with false and counts as a change; asking for tokens compares true with true and
    // doesn't.
    const hasChanged = (identity.tokens.next === undefined) !== given;
    identity.tokens.next = given ? undefined : async () => Promise.reject(new Error('500'));
    return hasChanged;
  };

  // The keys are the names by which take finds a step, and begin and end use some of them
  // literally, so a renamed step must be renamed there too. A step without lasts is followed by
  // 300 milliseconds.
  const steps: Record<string, Step> = {
    'chooses a card': { take: choose('Credit / Debit Card'), often: 12, lasts: 2800 },
    'chooses a debit order': { take: choose('Debit Order'), often: 12 },
    'enters a card': { take: enterCard, often: 24 },
    'the card is checked': { take: checkCard, often: 16 },
    'the phone ends the card form': { take: endForm, often: 2 },
    'agrees to a debit order': { take: agreeToDebitOrder, often: 24 },
    'taps "Retry"': { take: tapRetry, often: 8 },
    'taps "Please Try Again"': { take: tryAgain, often: 4 },
    'goes back to the ways to pay': { take: goBack(true), often: 8 },
    'goes back': { take: goBack(false), often: 1 },
    'opens the plans': { take: openPlans, often: 12 },
    'chooses the yearly plan': { take: tap('Billed at R990 once a year', SubscribeProductDialog), often: 2 },
    'taps "Subscribe now"': { take: tap('Subscribe now', SubscribeProductDialog), often: 12 },
    'taps "Subscribe using email"': { take: tap('Subscribe using email', SubscribeDialogStart), often: 12 },
    'taps "Switch plan"': { take: tap('Switch plan', SubscribeDialogStart, ...paying), often: 1 },
    'follows a link with a code': { take: follow(`${PROMOTION}summer49`), often: 1 },
    'follows a link without a code': { take: follow(PROMOTION), often: 1 },
    'types a code': { take: typeCode, often: 8 },
    'taps "Continue"': { take: tap('Continue', RouteNames.AuthDialog), often: 8 },
    'signs out': { take: leave, often: 1 },
    'Anna signs in': { take: signIn(ANNA, false), often: 12 },
    'Ben signs in': { take: signIn(BEN, false), often: 8 },
    'Anna signs in on top': { take: signIn(ANNA, true), often: 1 },
    'Ben signs in on top': { take: signIn(BEN, true), often: 1 },
    ...Object.fromEntries(Object.entries(service.answers).map(([name, take]) => [name, { take, often: 6 }])),
    'late claims are written': { take: service.writeLateClaims, often: 2 },
    'the services become slow': { take: () => service.setSlow(true), often: 1 },
    'the services answer': { take: () => service.setSlow(false), often: 2 },
    'the connection goes': { take: connect(false), often: 1 },
    'the connection returns': { take: connect(true), often: 2 },
    'no token can be had': { take: giveTokens(false), often: 1 },
    'tokens can be had again': { take: giveTokens(true), often: 2 },
    'a second passes': { take: () => true, often: 2, lasts: 1000 },
    'ten seconds pass': { take: () => true, often: 2, lasts: 10_000 },
  };

  // Does one step by name and then judges what the reader sees. An unknown or impossible step
  // gives false and lets no time pass, but new snackbars are still checked.
  const take = async (name: string) => {
    const step = steps[name];
    const isTaken = step?.take() ?? false;
    if (isTaken) await wait(step?.lasts ?? 300);
    // Only snackbars since the last look are judged, and only those about a payment. They are held
    // against whoever is signed in after the wait, which exposes news that reaches the wrong
    // reader.
    for (const text of shop.told().slice(heard))
      if (/^(Subscription Error|Your payment|WARN)/.test(text)) service.onTold(text, reader());
    heard = shop.told().length;
    // Marks the agreed methods that haven't reached the services yet. If one of them is sent later
    // without a retry, that is a fault.
    if (screen.queryByText("We're sorry.")) service.onFailureShown();
    return isTaken;
  };

  // The names repeat each step as often as its weight, so an even pick from the list favours the
  // frequent ones: "enters a card" stands there 24 times, "signs out" once. The faults are the
  // service's own array and go on filling.
  return {
    faults: service.faults,
    names: Object.entries(steps).flatMap(([name, { often }]) => Array<string>(often).fill(name)),
    take,
    /** From the chosen plan to the ways to pay. */
    begin: async (ratePlanId: string) => {
      // Starts at the chosen plan without the plans screen, so a run can reach the payment in few
      // steps.
      shop.dispatch(subscribe(ratePlanId, 'product'));
      await wait(300);
      await take('taps "Subscribe using email"');
    },
    /** Once everything is answered and some time has passed, no screen may still wait. */
    end: async () => {
      // Puts the world in order first; a step with nothing to restore just gives false.
      for (const name of ['the connection returns', 'tokens can be had again', 'the services answer']) await take(name);
      // Each pass writes the claims of one payer, until none is left.
      while (await take('late claims are written'));
      for (let round = 0; round < 6; round++) {
        await wait(10_000);
        // Ends every call that is open now. Time passing may have started new ones, hence the
        // repeated rounds.
        while (await take('the answer is a 500'));
      }
      const spinners = screen.UNSAFE_queryAllByType(ActivityIndicator);
      // Spinners on covered screens are hidden from accessibility and don't count; a visible one
      // is a fault under the name of the front screen.
      if (spinners.some((spinner) => !isHiddenFromAccessibility(spinner))) service.faults.push(`${inFront()} waits`);
    },
  };
};
