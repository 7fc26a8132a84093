import { identity, type User } from '../../../platform/identity';
import { dispatch } from '../../core';
import type { OrvoError } from '../base/errors';
import { OrvoAuthErrorCreators } from './errors';
import { AuthActions } from './slice';
import { AuthTokenExtractor, AuthUserMapper } from './user';

const failed = ({ message }: OrvoError) => AuthActions.userUpdateFailure({ errorMessage: message });

const outcomeFor = async (user: User) => {
  const token = await AuthTokenExtractor.extractFromUser(user).catch(() => null);
  if (!token) return failed(OrvoAuthErrorCreators.retrieveIdTokenResultFailed());
  try {
    return AuthActions.userUpdated({ user: AuthUserMapper.mapUser(user, token) });
  } catch {
    return failed(OrvoAuthErrorCreators.mapUserDataFailed());
  }
};

/** Keeps the slice in step with the identity service's user and token. Gives what would end that. */
export const setAuthListeners = () => {
  let latest = 0;
  return identity.onIdTokenChanged(async (user) => {
    const own = ++latest;
    const outcome = user ? await outcomeFor(user) : AuthActions.userUpdated({});
    // A token that comes after a sign-out would bring the reader back.
    if (own === latest) dispatch(outcome);
  });
};
