import type { ReduxModule } from '../../core/types';
import * as dialog from './dialog';
import * as failures from './failures';
import * as games from './games';
import * as gifts from './gifts';
import * as mailedLinks from './mailedLinks';
import * as passwordReset from './passwordReset';
import * as reauthenticate from './reauthenticate';
import * as session from './session';
import * as signIn from './signIn';
import * as token from './token';

const all = {
  ...dialog,
  ...failures,
  ...games,
  ...gifts,
  ...mailedLinks,
  ...passwordReset,
  ...reauthenticate,
  ...session,
  ...signIn,
  ...token,
};

/**
 * By name, which is the order in which they answer an action: after a sign-in the dialog closes before the reader is
 * led on, and after a sign-out the token is cleared before the way on is forgotten.
 */
export const LegacyAuthEpics: ReduxModule['epics'] = Object.fromEntries(
  Object.entries(all).sort(([one], [other]) => (one < other ? -1 : 1)),
);
