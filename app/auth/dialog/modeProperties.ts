/*
 * Gives each dialog mode the names under which it is reported to analytics, the call centre flag
 * and, for one mode, an action to dispatch on dismissal. `entry` turns typed keys into the names
 * behind them, the table assigns the results to modes, and `modeProperties` looks them up. Several
 * modes share one object, so a change to a returned value would show in the others.
 */
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens, FirebaseScreenNames } from '../../analytics';
import type { Action } from '../../core/types';
import { PopStack } from '../../navigation';
import { type DialogState, DialogStates } from '../dialogStates';

interface ModeProperties {
  analyticsViewName: string;
  analyticsParams: Record<string, unknown>;
  /** Logged when the reader closes the dialog by its frame. */
  analyticsDismissName: string;
  showCallCenter?: boolean;
  /**
   * A function, so that each dismissal gets a fresh action. `dismiss` in `useAuthDialog` runs it
   * for `ExistingSubscriber` only; on another mode it would have no effect there.
   */
  dismissAction?: () => Action;
}

/**
 * `more` replaces its default as a whole and isn't merged with it. Without a fourth argument the
 * call centre is shown, with `{}` it isn't, and `ExistingSubscriber` has to repeat
 * `showCallCenter: true` beside its `dismissAction`.
 */
const entry = (
  screen: keyof typeof AnalyticsScreens,
  title: keyof typeof FirebaseScreenNames,
  close: keyof typeof AnalyticsEvents,
  more: Pick<ModeProperties, 'showCallCenter' | 'dismissAction'> = { showCallCenter: true },
): ModeProperties => ({
  analyticsViewName: AnalyticsScreens[screen],
  analyticsParams: { [AnalyticsParams.SCREEN_NAME]: FirebaseScreenNames[title] },
  analyticsDismissName: AnalyticsEvents[close],
  ...more,
});

/**
 * Also the base of the fallback in `modeProperties`, which copies it before turning the call
 * centre off, so the registration modes keep theirs.
 */
const register = entry('REGISTER', 'SUBSCRIBE_SIGN_UP', 'REGISTER_CLOSE');
const subscribe = entry('SUBSCRIBE_MODAL', 'SUBSCRIBE_SIGN_UP', 'SUBSCRIBE_PROMPT_VIEW_CLOSE');
const createPassword = entry('CREATE_PASSWORD', 'SUBSCRIBE_CREATE_PASSWORD', 'CREATE_PASSWORD_CLOSE');

/**
 * Partial, so the compiler doesn't ask for an entry when a mode is added. `SignInEmail`,
 * `SignInPasswordInput` and `SessionLimit` have none and get the fallback.
 */
const properties: Partial<Record<DialogState, ModeProperties>> = {
  [DialogStates.Subscribe]: subscribe,
  [DialogStates.SignUpGeneral]: register,
  [DialogStates.SignUpFeature]: register,
  [DialogStates.SignUpArticle]: subscribe,
  [DialogStates.SignUpComment]: subscribe,
  [DialogStates.ResetPassword]: createPassword,
  [DialogStates.SignIn]: entry('SIGN_IN', 'SUBSCRIBE_SIGN_IN', 'LOGIN_CLOSE'),
  [DialogStates.GiftArticle]: entry(
    'ARTICLE_LOCKED_SHARE_VIEW',
    'SUBSCRIBE_GIFT_ARTICLES',
    'GIFT_ARTICLES_MODAL_CLOSE',
    {},
  ),
  [DialogStates.PasswordMail]: entry('PASSWORD_RESET', 'SUBSCRIBE_RESET_PASSWORD', 'PASSWORD_RESET_CLOSE', {}),
  [DialogStates.CancelSubscription]: entry('UNSUBSCRIBE', 'SUBSCRIBE_CANCEL', 'CHANGED_MY_MIND_LINK', {}),
  [DialogStates.SubscribeSuccess]: entry('SUBSCRIBE_SUCCESS_VIEW', 'SUBSCRIBE_SUCCESS', 'SUBSCRIBE_CLOSE', {}),
  [DialogStates.SignInSubscribe]: entry('SUBSCRIBE_LOGIN', 'SUBSCRIBE_SIGN_IN', 'SUBSCRIBED_ALREADY_CLOSE'),
  [DialogStates.ExistingSubscriber]: entry(
    'SUBSCRIBED_ALREADY',
    'SUBSCRIBE_IS_SUBSCRIBED',
    'SUBSCRIBED_ALREADY_CLOSE',
    { showCallCenter: true, dismissAction: () => PopStack() },
  ),
  [DialogStates.SignUpGiftArticle]: subscribe,
  [DialogStates.ReactivateSubscription]: entry('SUSPENDED_PROMPT_VIEW', 'SUBSCRIBE_SUCCESS', 'SUSPENDED_PROMPT_CLOSE'),
  [DialogStates.SignUpCreatePassword]: createPassword,
};

/** What the dialog tells the statistics in a mode. One without an entry counts as a registration. */
export const modeProperties = (mode?: DialogState): ModeProperties =>
  (mode && properties[mode]) ?? { ...register, showCallCenter: false };
