// Who is reading, for analytics and the framework, which stand below the rest of `auth`; and the tables of both sign-ins.
export * from './claims';
export { useEmail, useSubscribed, useSuspended, useUserId } from './hooks';
export { type IdentityErrorCode, identityErrors } from './identityErrors';
export { DIGIT_OR_SPECIAL, EMAIL_PATTERN } from './inputPatterns';
export { endLeaving, finishSignOut, isLeaving, markLeaving } from './leaving';
export { orForget, signInsUnderWay } from './orForget';
export { READER_CHANGED, readerChanged } from './readerChanged';
export { getUser, hasClaims, selectSignInProvider, selectUserEmail } from './selectors';
export { forgetClock, isClockKnown, isTokenFresh, learnClock } from './tokenClock';
export { watchReader, whileSameReader } from './whileSameReader';
