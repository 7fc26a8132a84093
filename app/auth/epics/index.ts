import type { ReduxModule } from '../../core/types';
import { TokenWaitEpics } from '../tokenWait';
import { DialogEpics } from './dialog';
import { FailureEpics } from './failures';
import { GamesEpics } from './games';
import { GiftEpics } from './gifts';
import { MailedLinkEpics } from './mailedLinks';
import { PasswordResetEpics } from './passwordReset';
import { ReauthenticateEpics } from './reauthenticate';
import { SessionEpics } from './session';
import { SignInEpics } from './signIn';
import { TokenEpics } from './token';

const all = {
  ...DialogEpics,
  ...FailureEpics,
  ...GamesEpics,
  ...GiftEpics,
  ...MailedLinkEpics,
  ...PasswordResetEpics,
  ...ReauthenticateEpics,
  ...SessionEpics,
  ...SignInEpics,
  ...TokenEpics,
  ...TokenWaitEpics,
};

/**
 * By name, which is the order in which they answer an action: after a sign-in the dialog closes before the reader is
 * led on, and after a sign-out the token is cleared before the way on is forgotten.
 */
export const LegacyAuthEpics: ReduxModule['epics'] = Object.fromEntries(
  Object.entries(all).sort(([one], [other]) => (one < other ? -1 : 1)),
);
