/*
 * Defines what the app knows of a reader's rights and works out the reader's kind from it. One
 * list of claim names yields both the AuthClaim type and AuthClaimId, and UserTypeClaims gives the
 * sets that registered readers and subscribers carry. The functions at the end accept a missing
 * reader or missing claims. Some go by the presence of a claim and others by its value, which
 * matters where a claim is there but empty.
 */
import type { AuthUser, Claims } from '../types';

export const AuthProviderType = { Apple: 'apple', Google: 'google', Facebook: 'facebook', Email: 'email' } as const;
export type AuthProviderType = (typeof AuthProviderType)[keyof typeof AuthProviderType];

/** The sign-in provider that an identity token names. */
export const providerMap: Record<string, AuthProviderType> = {
  'apple.com': AuthProviderType.Apple,
  'google.com': AuthProviderType.Google,
  'facebook.com': AuthProviderType.Facebook,
  password: AuthProviderType.Email,
};

/** The reader as the app sees them. The services number their user types differently. */
export const AuthUserType = {
  RegisteredPasswordless: 0,
  Registered: 1,
  EmailConfirmed: 2,
  Subscribed: 3,
  Suspended: 4,
} as const;
/**
 * Value and type share a name: AuthUserType.Subscribed is the number 3, while the type is the
 * union of 0 to 4.
 */
export type AuthUserType = (typeof AuthUserType)[keyof typeof AuthUserType];

export const RegistrationMode = { Initial: 0, Facebook: 1, Google: 2, Email: 3, Apple: 4 } as const;
export type RegistrationMode = (typeof RegistrationMode)[keyof typeof RegistrationMode];

const claims = [
  'zq_userType',
  'zq_bookmarks',
  'zq_newsletters_free',
  'zq_newsletters_all',
  'zq_traffic_all',
  'zq_weather_all',
  'zq_pdf',
  'zq_comments',
  'zq_article_audio',
  'zq_articles',
  'zq_games',
  'zq_subscribed',
  'zq_registered',
  'zq_suspended',
  'zq_legacy_payu',
] as const;

/**
 * Relies on the list being const; without that it would widen to string and a mistyped claim would
 * pass.
 */
export type AuthClaim = (typeof claims)[number];

/** What the identity token may say about a reader, each under its own name. */
export const AuthClaimId = Object.fromEntries(claims.map((claim) => [claim, claim])) as { [C in AuthClaim]: C };

/**
 * Claims get the text 'true' but the user type stays a number. With ['zq_pdf'] and Subscribed the
 * result is { zq_pdf: 'true', zq_userType: 3 }.
 */
const holding = (names: AuthClaim[], userType: AuthUserType): Claims => ({
  ...Object.fromEntries(names.map((name) => [name, 'true'])),
  zq_userType: userType,
});

/** The claims that a reader of each kind carries. */
export const UserTypeClaims = {
  [AuthUserType.Registered]: holding(
    ['zq_newsletters_free', 'zq_weather_all', 'zq_traffic_all', 'zq_bookmarks', 'zq_registered'],
    AuthUserType.Registered,
  ),
  [AuthUserType.Subscribed]: holding(
    [
      'zq_newsletters_all',
      'zq_weather_all',
      'zq_traffic_all',
      'zq_bookmarks',
      'zq_comments',
      'zq_articles',
      'zq_games',
      'zq_pdf',
      'zq_article_audio',
      'zq_newsletters_free',
      'zq_registered',
      'zq_subscribed',
      'zq_legacy_payu',
    ],
    AuthUserType.Subscribed,
  ),
};

/**
 * The names include zq_userType, because holding adds it to each set.
 */
export const ClaimsByUserType = {
  [AuthUserType.Registered]: Object.keys(UserTypeClaims[AuthUserType.Registered]),
  [AuthUserType.Subscribed]: Object.keys(UserTypeClaims[AuthUserType.Subscribed]),
};

/**
 * True for each claim that a subscriber carries, also for those that a registered reader has, such
 * as zq_weather_all; zq_suspended gives false.
 */
export const isSubscriptionClaim = (claim: string) => ClaimsByUserType[AuthUserType.Subscribed].includes(claim);

type Reader = Pick<AuthUser, 'claims'> | null | undefined;

/** These two ask whether the claim is there at all; the user type goes by its value. */
export const isSubscribed = (user: Reader) => 'zq_subscribed' in (user?.claims ?? {});
export const isSuspended = (user: Reader) => 'zq_suspended' in (user?.claims ?? {});
/**
 * Gives the claim's own value, or undefined without a reader, so it is to be tested for truth and
 * not compared with true.
 */
export const hasArticleAccess = (user: Reader) => user?.claims?.zq_articles;

/**
 * The order matters: subscribers carry zq_registered as well, so asking for that first would make
 * them Registered. Null means that none of the three claims has a truthy value.
 */
export const getUserType = (held: Claims | null | undefined): AuthUserType | null => {
  if (held?.zq_subscribed) return AuthUserType.Subscribed;
  if (held?.zq_suspended) return AuthUserType.Suspended;
  return held?.zq_registered ? AuthUserType.Registered : null;
};

const typeNames: Partial<Record<AuthUserType, string>> = {
  [AuthUserType.Subscribed]: 'Subscribed',
  [AuthUserType.Suspended]: 'Suspended',
  [AuthUserType.Registered]: 'Registered',
};

/**
 * A reader without a type and a type without an entry in typeNames both come out as 'Anonymous'.
 */
export const getUserTypeString = (user: Reader): string => {
  const type = getUserType(user?.claims);
  return (type !== null && typeNames[type]) || 'Anonymous';
};
