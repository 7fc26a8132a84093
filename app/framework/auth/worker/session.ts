import { type AuthCredential, identity, type SignedIn } from '../../../../platform/identity';
import { socialSignIn } from '../../../../platform/socialSignIn';
import { endLeaving, learnClock, orForget } from '../../../auth/reader';
import { redactError } from '../../../core';
import { OrvoAuthErrorCreators } from '../errors';
import type { EmailAndPassword } from '../types';
import { AuthTokenExtractor, AuthUserMapper } from '../user';
import { currentUser, signedInUser } from './shared';
import { askFor } from './socialRequests';

type AskFor = () => Promise<AuthCredential>;

const enter = async (signIn: () => Promise<SignedIn>, forceRefresh?: boolean) => {
  // An account without an address is shown nowhere, so nobody could sign it out: it counts as nobody.
  if ((await currentUser())?.email) throw OrvoAuthErrorCreators.alreadySignedIn();
  const credential = await signIn();
  // The device may have refused their last sign-out.
  await endLeaving().catch((error) => console.error('The mark of a sign-out stays', redactError(error)));
  const token = await AuthTokenExtractor.extractFromCredential(credential, forceRefresh);
  learnClock(Date.parse(token.issuedAtTime));
  return AuthUserMapper.mapCredential(credential, token);
};

const forgetGoogle = () => socialSignIn.google.signOut().catch(() => {});
const forgetFacebook = () => socialSignIn.facebook.logOut().catch(() => {});

const letIn = (ask: AskFor) => async () => identity.signInWithCredential(await ask());

export const createRegisterAuthWorker = () => ({
  registerWithEmailAndPassword: ({ email, password }: EmailAndPassword) =>
    enter(() => identity.createUserWithEmailAndPassword(email, password), true),
});

export const createSignInAuthWorker = () => ({
  signInWithEmailAndPassword: ({ email, password }: EmailAndPassword) =>
    enter(() => identity.signInWithEmailAndPassword(email, password)),
  signInWithApple: () => enter(letIn(askFor.apple)),
  signInWithGoogle: () => enter(() => orForget('google', forgetGoogle, letIn(askFor.google))),
  signInWithFacebook: () => enter(() => orForget('facebook', forgetFacebook, letIn(askFor.facebook))),
  signInWithCustomToken: ({ customToken }: { customToken: string }) =>
    enter(() => identity.signInWithCustomToken(customToken)),
});

export const createRefreshTokenAuthWorker = () => ({
  refreshToken: async () => {
    const user = await signedInUser();
    return AuthUserMapper.mapUser(user, await AuthTokenExtractor.extractFromUser(user, true));
  },
});

const proveWith = (ask: AskFor) => async () => identity.reauthenticate(await signedInUser(), await ask());

export const createReauthenticateAuthWorker = () => ({
  reauthenticateWithEmailAndPassword: async ({ password }: { password: string }) => {
    const user = await signedInUser();
    if (!user.email) throw OrvoAuthErrorCreators.noEmail();
    await identity.reauthenticate(user, identity.credentials.email(user.email, password));
  },
  reauthenticateWithApple: proveWith(askFor.apple),
  reauthenticateWithGoogle: proveWith(askFor.google),
  reauthenticateWithFacebook: proveWith(askFor.facebook),
});

export const createSignOutAuthWorker = () => ({
  signOut: async () => {
    await signedInUser();
    await identity.signOut();
    await forgetGoogle();
  },
});
