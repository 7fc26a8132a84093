import type { IdTokenResult, SignedIn, User } from '../../../platform/identity';
import { providerMap } from '../../auth/reader';
import { OrvoAuthErrorCreators } from './errors';
import { AuthClaim, AuthUserType, type OrvoAuthUser, SignInProvider } from './types';

export const AuthTokenExtractor = {
  extractFromUser: (user: User, forceRefresh = false) => user.getIdTokenResult(forceRefresh),
  extractFromCredential: ({ user }: SignedIn, forceRefresh = false) => user.getIdTokenResult(forceRefresh),
};

export const AuthUtils = {
  checkClaim: (claim: AuthClaim, user?: { claims?: AuthClaim[] } | null) => user?.claims?.includes(claim) ?? false,
  /** Suspended wins over subscribed. In the app's own sign-in it is the other way round. */
  getUserType: (claims?: AuthClaim[]): AuthUserType => {
    if (claims?.includes(AuthClaim.zq_suspended)) return AuthUserType.Suspended;
    if (claims?.includes(AuthClaim.zq_subscribed)) return AuthUserType.Subscribed;
    return claims?.includes(AuthClaim.zq_registered) ? AuthUserType.Registered : AuthUserType.Anonymous;
  },
};

const mapClaims = (claims: IdTokenResult['claims']) =>
  Object.keys(claims).filter((name): name is AuthClaim => Object.hasOwn(AuthClaim, name) && Boolean(claims[name]));

const mapSignInProvider = (id: string | null): SignInProvider =>
  Object.entries(providerMap).find(([known]) => known === id?.toLowerCase())?.[1] ?? SignInProvider.Unknown;

/** Fails for a user without an address. */
const mapUser = (user: User, token: IdTokenResult): OrvoAuthUser => {
  const { uid, isAnonymous, displayName, email, emailVerified } = user;
  if (!email) throw OrvoAuthErrorCreators.noEmail();
  const claims = mapClaims(token.claims);
  return {
    uid,
    isAnonymous,
    displayName,
    email,
    emailVerified,
    signInProvider: mapSignInProvider(token.signInProvider),
    token: token.token,
    tokenExpirationTime: token.expirationTime,
    claims,
    userType: AuthUtils.getUserType(claims),
  };
};

export const AuthUserMapper = {
  mapUser,
  mapCredential: ({ user }: SignedIn, token: IdTokenResult) => mapUser(user, token),
};
