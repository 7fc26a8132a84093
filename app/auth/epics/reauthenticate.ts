import { catchError, defer, map, of, switchMap } from 'rxjs';
import { ofType } from '../../core/ofType';
import type { Action, Effect } from '../../core/types';
import { unhandledError } from '../../core/unhandledError';
import { reauthFailed } from '../actions';
import * as Types from '../actionTypes';
import { KorvaneAuth } from '../identity/KorvaneAuth';

/** The reader proves who they are, and only then the carried action happens. */
const reauthenticating =
  (type: string, prove: (payload: Action['payload']) => Promise<void>): Effect =>
  (actions) =>
    actions.pipe(
      ofType(type),
      switchMap(({ payload }) =>
        defer(() => prove(payload)).pipe(
          map((): Action => payload.action),
          catchError((error) => of(reauthFailed({ message: KorvaneAuth.errorMessage(error) }))),
        ),
      ),
      catchError(unhandledError),
    );

export const reauthenticateAndCallActionEpic = reauthenticating(Types.RE_AUTHENTICATE_WITH_ACTION, ({ password }) =>
  KorvaneAuth.reAuthenticate(password),
);
export const reauthenticateWithSocialAndCallActionEpic = reauthenticating(
  Types.RE_AUTHENTICATE_SOCIAL_WITH_ACTION,
  ({ socialAuthProviderType }) => KorvaneAuth.reAuthenticateWithProvider({ socialAuthProviderType }),
);
