/*
 * Proves again who the reader is before running an action carried inside the request. One factory
 * builds both effects; they differ in the action type they listen for and in how the proof is
 * made, by password or through a social provider. A resolved proof emits the success action and
 * then the carried one, while a rejected proof emits only a failure with its message.
 */
import { catchError, defer, mergeMap, of, switchMap, takeUntil } from 'rxjs';
import { ofType, unhandledError } from '../../core';
import type { Action, ActionOf, Effect } from '../../core/types';
import { reauthFailed, reauthSuccess } from '../actions';
import * as Types from '../actionTypes';
import { KorvaneAuth } from '../identity/KorvaneAuth';
import { whileSameReader } from '../reader';

type Request = typeof Types.RE_AUTHENTICATE_WITH_ACTION | typeof Types.RE_AUTHENTICATE_SOCIAL_WITH_ACTION;

/** The reader proves who they are, and only then the carried action happens. */
const reauthenticating =
  <Type extends Request>(type: Type, prove: (request: ActionOf<Type>) => Promise<void>): Effect =>
  (actions, state) =>
    actions.pipe(
      ofType(type),
      switchMap((request) =>
        defer(() => prove(request)).pipe(
          takeUntil(actions.pipe(ofType(Types.REAUTH_DROPPED))),
          // Otherwise the action would happen to whoever is signed in by then.
          whileSameReader(state),
          mergeMap((): Action[] => [reauthSuccess(), request.payload.action]),
          catchError((error) => of(reauthFailed({ message: KorvaneAuth.errorMessage(error) }))),
        ),
      ),
      catchError(unhandledError),
    );

/**
 * A newer password request replaces one still pending through switchMap, so the older carried
 * action is not emitted.
 */
const reauthenticateAndCallActionEpic = reauthenticating(Types.RE_AUTHENTICATE_WITH_ACTION, ({ payload }) =>
  KorvaneAuth.reAuthenticate(payload.password),
);
/**
 * Has its own switchMap, so a social request doesn't cancel a pending password one. REAUTH_DROPPED
 * ends both.
 */
const reauthenticateWithSocialAndCallActionEpic = reauthenticating(
  Types.RE_AUTHENTICATE_SOCIAL_WITH_ACTION,
  ({ payload: { socialAuthProviderType } }) => KorvaneAuth.reAuthenticateWithProvider({ socialAuthProviderType }),
);

export const ReauthenticateEpics = { reauthenticateAndCallActionEpic, reauthenticateWithSocialAndCallActionEpic };
