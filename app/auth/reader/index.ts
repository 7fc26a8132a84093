// Who is reading, for analytics and the clients, which stand below the rest of `auth`.
export * from './claims';
export { useEmail, useSubscribed, useSuspended, useUserId } from './hooks';
export { getUser, hasClaims, selectSignInProvider, selectUserEmail } from './selectors';
