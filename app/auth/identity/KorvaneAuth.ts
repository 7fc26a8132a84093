import isEqual from 'fast-deep-equal';
import type { IdTokenResult, User } from '../../../platform/identity';
import { createLogger, redactError, selectIsConnected } from '../../core';
import type { Action, AppStore } from '../../core/types';
import { OrvoConfigSelectors } from '../../framework';
import { AuthSelectors } from '../../framework/auth';
import { translate } from '../../i18n';
import {
  authTokenUpdated,
  firebaseUserStateChange,
  signInUpFail,
  signOutComplete,
  storeUnsafeFirebaseUser,
  userChanged,
} from '../actions';
import {
  endLeaving,
  finishSignOut,
  isLeaving,
  isTokenFresh,
  learnClock,
  markLeaving,
  orForget,
  readerChanged,
} from '../reader';
import { type AuthProviderType, providerMap } from '../reader/claims';
import { getUser, hasClaims } from '../selectors';
import type { AuthUser } from '../types';
import { type AuthProvider, NativeFirebaseAuthProvider, type SignedIn } from './authProvider';
import { createAuthUserFromFirebaseUser } from './authUser';
import { analyticsErrorMessage, errorMessage, namedError } from './errors';
import { identify } from './identify';
import { displayTextFromProviderMap } from './providerNames';
import type { Credentials, SignInProvider } from './signInProviders';

const logger = createLogger('auth');

/** The second code also comes after a change of password, and for a deleted account. */
const revocations = ['auth/invalid-refresh-token', 'auth/user-token-expired', 'auth/user-disabled'];
const isRevoked = (error: unknown) => revocations.includes((error as { code?: string } | undefined)?.code ?? '');

/** Stands between the app and the identity provider: the one place where the provider's user becomes the reader. */
class IdentityWrapper {
  readonly providers: SignInProvider[];
  /** The token read last. The debug screens show it. */
  jwtToken: IdTokenResult | null = null;

  readonly errorMessage = errorMessage;
  readonly analyticsErrorMessage = analyticsErrorMessage;
  readonly fetchSignInMethodsForEmail;
  readonly checkActionCode;
  readonly applyActionCode;
  readonly sendEmailVerification;
  readonly verifyBeforeUpdateEmail;
  readonly updatePassword;
  readonly sendPasswordResetEmail;
  readonly confirmPasswordReset;

  private store: AppStore | null = null;
  private listening = Promise.resolve();
  /** One user is read at a time, so that the last report has the last word and a new reader gets one profile. */
  private queue: Promise<unknown> = Promise.resolve();
  /** Counts the sign-outs. A user who is still being read then is not stored over the same account's next sign-in. */
  private era = 0;
  private leaving: { uid?: string; done: Promise<void>; end: () => void } | null = null;
  /** Whose registration broke off. The account may stand: without its profile, or with its answer lost on the way. */
  private unfinished = '';

  constructor(readonly authProvider: AuthProvider) {
    this.providers = authProvider.getProviders();
    this.fetchSignInMethodsForEmail = authProvider.fetchSignInMethodsForEmail;
    this.checkActionCode = authProvider.checkActionCode;
    this.applyActionCode = authProvider.applyActionCode;
    this.sendEmailVerification = authProvider.sendEmailVerification;
    this.verifyBeforeUpdateEmail = authProvider.verifyBeforeUpdateEmail;
    this.updatePassword = authProvider.updatePassword;
    this.sendPasswordResetEmail = authProvider.sendPasswordResetEmail;
    this.confirmPasswordReset = authProvider.confirmPasswordReset;
  }

  /** Listens to the provider from here on: before there is a store, nobody could be told. */
  attach(store: AppStore) {
    this.store = store;
    this.listening = finishSignOut().then(() => {
      this.authProvider.onAuthStateChanged((user) => this.authStateChanged(user));
      this.authProvider.onIdTokenChanged((user) => this.idTokenChanged(user));
    });
  }

  getState() {
    return this.store?.getState();
  }
  dispatch(action: Action) {
    this.store?.dispatch(action);
  }
  get user(): AuthUser | null | undefined {
    const state = this.getState();
    return state && getUser(state);
  }
  hasUser() {
    return Boolean(this.user);
  }
  hasClaim(claim: string) {
    const state = this.getState();
    return state !== undefined && hasClaims(state, [claim]);
  }
  isTokenExpired() {
    return !isTokenFresh(this.user ?? null);
  }

  authStateChanged(user: User | null) {
    logger.log('authStateChanged', user?.uid);
    if (user && !this.leaving) endLeaving().catch(this.logFailure);
    this.dispatch(firebaseUserStateChange({ user, syncToken: false }));
  }
  idTokenChanged(user: User | null) {
    logger.log('idTokenChanged', user?.uid);
    this.dispatch(firebaseUserStateChange({ user, syncToken: false }));
  }

  /**
   * Signs somebody in without a question, by the account that Google still holds on this device. The listeners report
   * the outcome. Call it once the stored state is back: only that tells of a reader whom the identity service has signed
   * out since, and whom the same account would bring back.
   */
  async initialize() {
    if (this.hasUser()) return;
    const state = this.getState();
    // Kept in one record with most of what is theirs.
    const former = state && AuthSelectors.user(state);
    try {
      await this.listening;
      await this.authProvider.ready();
      if (this.authProvider.currentUser()) return;
      if (former) {
        // The app ended before that record, or every feature, had heard that they left.
        this.dispatch(readerChanged());
        this.dispatch(signOutComplete());
        return;
      }
      for (const provider of this.providers) {
        const credential = await provider.getCredential();
        if (!credential) continue;
        const signIn = () => this.authProvider.signInWithCredential(credential);
        const result = await orForget(provider.name, provider.signOut, signIn).catch(this.logFailure);
        if (result?.user) return await this.learnClockFrom(result.user);
      }
    } catch (error) {
      this.logFailure(error);
    }
  }
  private logFailure = (error: unknown) => logger.error(redactError(error));

  /** Whether the provider still has this user, or still nobody. */
  private isSignedIn(user: User | null) {
    return this.authProvider.currentUser()?.uid === user?.uid;
  }

  /** Makes the provider's user the reader. Gives nothing when there is none, or when a later report has overtaken it. */
  setUser(user: User | null, syncToken = true): Promise<AuthUser | null> {
    const { era } = this;
    const isCurrent = () => era === this.era && !(user && this.leaving) && this.isSignedIn(user);
    const read = async () => (isCurrent() ? this.readUser(user, syncToken, isCurrent) : null);
    const result = this.queue.then(read);
    this.queue = result.catch(() => {});
    return result;
  }

  /** For whoever has just signed in here. Their token was made a moment ago, so it tells the clock. */
  private enter(user: User) {
    // Whoever the device hadn't let go is reported by their new token alone.
    if (!this.leaving) endLeaving().catch(this.logFailure);
    this.queue = this.queue.then(() => this.learnClockFrom(user)).catch(this.logFailure);
    return this.setUser(user, false);
  }

  private async readUser(user: User | null, syncToken: boolean, isCurrent: () => boolean): Promise<AuthUser | null> {
    const state = this.getState();
    if (!state || !selectIsConnected(state)) return this.getOfflineUser(user, isCurrent);
    logger.log('setUser', user?.uid, syncToken);
    if (!user) {
      // The identity service has signed the reader out. Google may still hold their account, and the next start would
      // sign them in again by it.
      if (this.hasUser()) void this.leaveProviders();
      return this.clearUser();
    }
    if (!user.email) return null;
    try {
      const { token, reader } = await identify(user, syncToken, OrvoConfigSelectors.paywallId(state));
      if (!isCurrent()) return null;
      this.makeRoomFor(reader);
      this.jwtToken = token;
      if (!isEqual(reader, this.user ?? null)) {
        this.dispatch(authTokenUpdated(token.token, reader));
        this.dispatch(userChanged(reader));
        this.dispatch(storeUnsafeFirebaseUser(user));
      }
      return reader;
    } catch (error) {
      console.error('Failed to setUser', redactError(error));
      return null;
    }
  }

  /** One reader leaves before the next one comes, so that nothing is handed on. */
  private makeRoomFor(reader: AuthUser | null) {
    if (reader && this.user && this.user.uid !== reader.uid) this.clearUser();
  }

  private clearUser() {
    this.jwtToken = null;
    this.dispatch(authTokenUpdated(null, null));
    this.dispatch(userChanged(null));
    return null;
  }

  /** Without a connection the provider's last token has to do. */
  async getOfflineUser(user: User | null, isCurrent = () => true): Promise<AuthUser | null> {
    const token = await user?.getIdTokenResult();
    if (!user || !token || !isCurrent()) return null;
    const reader = createAuthUserFromFirebaseUser(user, token);
    this.makeRoomFor(reader);
    this.dispatch(authTokenUpdated(token.token, reader));
    this.dispatch(userChanged(reader));
    return reader;
  }

  /** Gives nothing when the reader called it off, or when no reader came of it. */
  async signInWithProvider(name: AuthProviderType, data: object | null = null): Promise<AuthUser | null> {
    await this.leaving?.done;
    const provider = this.providers.find((each) => each.name === name);
    if (!provider) {
      const text = translate('error~signInWithProvider Invalid Argument name: {{name}}', { name });
      throw namedError('signInWithProvider_error', text);
    }
    const entrant = await orForget(provider.name, provider.signOut, async () => {
      const { user, providerId } = await this.askProvider(provider, data);
      if (!user || user.email) return user;
      throw namedError(
        'preference_error',
        translate(
          'error~Your {{user}} preferences do not allow us to access your email address. Please sign up using your email address.',
          { user: displayTextFromProviderMap(providerId) ?? 'auth provider' },
        ),
      );
    });
    return entrant && this.enter(entrant);
  }

  private async askProvider(provider: SignInProvider, data: object | null): Promise<SignedIn> {
    const answer = await provider.signIn(data as Credentials).catch((error) => {
      this.dispatch(signInUpFail(provider.name));
      console.warn(redactError(error));
      throw error;
    });
    if ('user' in answer) return answer.user;
    return answer.credential ? this.authProvider.signInWithCredential(answer.credential) : { user: null };
  }

  async signInWithCustomToken(token: string) {
    await this.leaving?.done;
    const { user } = await this.authProvider.signInWithCustomToken(token);
    const reader = await this.enter(user);
    // The new password that follows would be set for whoever is signed in by now.
    if (!this.isSignedIn(user)) throw new Error('auth/internal-error');
    return reader;
  }

  async register(email: string, password: string) {
    await this.leaving?.done;
    const { user } = await this.authProvider.createUserWithEmailAndPassword(email, password).catch((refusal) => {
      if (refusal?.code !== 'auth/email-already-in-use') this.unfinished = email;
      else if (email === this.unfinished) return this.goOnRegistering(email, password, refusal);
      throw refusal;
    });
    this.unfinished = email;
    return this.setUser(user);
  }

  /** Only with the account's own password. To whoever types another one the address is taken. */
  private goOnRegistering(email: string, password: string, refusal: unknown) {
    return this.authProvider.signInWithEmailAndPassword(email, password).catch((error) => {
      throw error?.code === 'auth/network-request-failed' ? error : refusal;
    });
  }

  /** From here on nothing of the reader who leaves is stored, and whoever signs in next waits until they have left. */
  beginSignOut() {
    this.era += 1;
    this.queue = Promise.resolve();
    if (this.leaving) return;
    markLeaving().catch(this.logFailure);
    let end = () => {};
    const done = new Promise<void>((resolve) => {
      end = resolve;
    });
    this.leaving = { uid: this.authProvider.currentUser()?.uid, done, end };
  }

  private leaveProviders() {
    return Promise.all(this.providers.map((provider) => provider.signOut()));
  }

  async signOut() {
    this.beginSignOut();
    const uid = this.leaving?.uid;
    const present = this.authProvider.currentUser();
    // Another tab has let somebody else in meanwhile, and taken the mark away.
    const next = uid && present && present.uid !== uid && !(await isLeaving().catch(() => true)) ? present : null;
    try {
      if (!next) {
        // Google and Facebook let the account go even if the device refuses the sign-out. Else the next press on "Google"
        // would sign in the same account, without asking which.
        await this.authProvider.signOut().finally(() => this.leaveProviders());
        await endLeaving();
      }
    } catch (error) {
      this.logFailure(error);
      this.clearUser();
    }
    this.leaving?.end();
    this.leaving = null;
    if (next) this.authStateChanged(next);
    return true;
  }

  async reAuthenticate(password: string) {
    if (!password) throw new Error('auth/empty-password');
    if (!this.user) throw new Error('auth/internal-error');
    await this.authProvider.reauthenticate(this.user.email, password);
  }

  /** `socialAuthProviderType` is the token's own name of the provider, such as "google.com". */
  async reAuthenticateWithProvider({ socialAuthProviderType: id }: { socialAuthProviderType: string }) {
    const provider = this.providers.find(({ name }) => name === providerMap[id]);
    if (!this.user || !provider) throw new Error('auth/internal-error');
    await this.authProvider.reauthenticateWithProvider(provider);
  }

  /** The new token reaches the app through the listener. */
  async refreshAuthToken() {
    await this.authProvider.ready();
    const user = this.authProvider.currentUser();
    if (user) await this.renew(user);
    // The provider has forgotten the reader of the last start.
    else if (this.hasUser()) await this.setUser(null);
  }

  private async learnClockFrom(user: User, isForced = false) {
    const { issuedAtTime } = await user.getIdTokenResult(isForced);
    learnClock(Date.parse(issuedAtTime));
  }

  /** A phone that wakes up may lose the first request. */
  private async renew(user: User) {
    const renewal = () => this.learnClockFrom(user, true);
    try {
      await renewal().catch((error) => (isRevoked(error) ? Promise.reject(error) : renewal()));
    } catch (error) {
      if (!isRevoked(error)) throw error;
      // Nothing renews a sign-in that was revoked. Requests that wait go on once the provider reports nobody.
      if (this.isSignedIn(user)) await this.authProvider.signOut();
    }
  }
}

export const KorvaneAuth = new IdentityWrapper(NativeFirebaseAuthProvider);
