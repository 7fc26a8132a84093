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

export type AuthClaim = (typeof claims)[number];

/** What the identity token may say about a reader, each under its own name. */
export const AuthClaimId = Object.fromEntries(claims.map((claim) => [claim, claim])) as { [C in AuthClaim]: C };
