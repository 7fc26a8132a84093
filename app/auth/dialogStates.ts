/** What the sign-in dialog shows. */
export const DialogStates = {
  Subscribe: 'SUBSCRIBE',
  ExistingSubscriber: 'EXISTING_SUBSCRIBER',
  SignIn: 'SIGN_IN',
  SignInEmail: 'SIGN_IN_EMAIL',
  SignInSubscribe: 'SIGN_IN_SUBSCRIBE',
  SignInPasswordInput: 'SignInPasswordInput',
  SignUpCreatePassword: 'SignUpCreatePassword',
  SignUpGeneral: 'SIGN_UP_GENERAL',
  SignUpArticle: 'SIGN_UP_ARTICLE',
  SignUpGiftArticle: 'SIGN_UP_GIFT_ARTICLE',
  SignUpFeature: 'SIGN_UP_FEATURE',
  SignUpComment: 'SIGN_UP_COMMENT',
  PasswordMail: 'PASSWORD_MAIL',
  ResetPassword: 'RESET_PASSWORD',
  CancelSubscription: 'CANCEL_SUBSCRIPTION',
  SubscribeSuccess: 'SUBSCRIBE_SUCCESS',
  GiftArticle: 'GIFT_ARTICLE',
  SessionLimit: 'SESSION_LIMIT',
  ReactivateSubscription: 'REACTIVATE_SUBSCRIPTION',
} as const;
/**
 * The union of the values, not of the keys: 'SIGN_IN' is a `DialogState`, 'SignIn' isn't. It
 * follows the object by itself, but only thanks to `as const`, without which the values would
 * widen to `string` and any text would pass.
 */
export type DialogState = (typeof DialogStates)[keyof typeof DialogStates];
