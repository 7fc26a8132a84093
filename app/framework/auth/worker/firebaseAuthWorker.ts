import { handledBy } from '../../base/errors';
import type { CapiSettings } from '../../capi/types';
import {
  createCaptureMobileNumberAuthWorker,
  createResetPasswordAuthWorker,
  createUpdateEmailAuthWorker,
  createUpdatePasswordAuthWorker,
  createVerifyEmailAddressAuthWorker,
} from './account';
import {
  createReauthenticateAuthWorker,
  createRefreshTokenAuthWorker,
  createRegisterAuthWorker,
  createSignInAuthWorker,
  createSignOutAuthWorker,
} from './session';
import { withErrorHandler_ } from './shared';

/** Talks to the identity service, the sign-in sheets and the profile service, and fails only with an `OrvoError`. */
export const createFirebaseAuthWorker = (settings: CapiSettings) =>
  handledBy(withErrorHandler_, {
    ...createRegisterAuthWorker(),
    ...createSignInAuthWorker(),
    ...createRefreshTokenAuthWorker(),
    ...createReauthenticateAuthWorker(),
    ...createUpdateEmailAuthWorker(settings),
    ...createResetPasswordAuthWorker(settings),
    ...createUpdatePasswordAuthWorker(),
    ...createSignOutAuthWorker(),
    ...createCaptureMobileNumberAuthWorker(settings),
    ...createVerifyEmailAddressAuthWorker(),
  });

export type AuthWorker = ReturnType<typeof createFirebaseAuthWorker>;
