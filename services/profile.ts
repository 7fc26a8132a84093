/*
 * Describes the operations for a reader's profile, sign-in, newsletters, saved places and
 * bookmarks, and the bodies and answers they exchange. Each entry is plain data: the address names
 * the arguments, `takes` adds a body after them and `gives` sets the type of the answer. Many
 * answers carry a `success` flag of their own, so a call that returns has not necessarily done
 * what was asked.
 */
import { apiClass } from './client';
import { del, get, post } from './operation';

/** Why a one-time PIN was refused. */
export const ProfileError = {
  OtpVerificationFailed: 'OtpVerificationFailed',
  PhoneNumberAlreadyInUse: 'PhoneNumberAlreadyInUse',
} as const;

/**
 * Without a `fieldName` the message can't be placed beside an input and has to be shown on its
 * own.
 */
export interface Reason {
  fieldName?: string;
  fieldMessage: string;
}

/**
 * Both fields are there even when the reader has no such value; it is null then, not missing.
 */
export interface ProfileRecord {
  username: string | null;
  phonenumber: string | null;
}

/**
 * A refusal can come as an ordinary answer: look at `success` first, then at `reasons`, which may
 * be missing even so.
 */
export interface ProfileOutcome {
  success: boolean;
  reasons?: Reason[];
}

export interface PinOutcome {
  success: boolean;
  /** A `ProfileError`, or a reason that the app has no text of its own for. */
  error?: string;
}

/** `token` signs the reader in with the identity provider. */
export interface PinSignIn extends PinOutcome {
  /**
   * Optional, because the type also covers a refused PIN. Check for it before signing in.
   */
  token?: string;
}

export interface PhoneNumberBody {
  phoneNumber: string;
}
export interface PhoneNumberPinBody extends PhoneNumberBody {
  otp: string;
}
/**
 * Sends the PIN; `ResetPinCheckBody` repeats both fields and adds the PIN that the reader typed.
 */
export interface ResetPinBody extends PhoneNumberBody {
  paywallId: number;
}
export interface ResetPinCheckBody extends ResetPinBody {
  otp: string;
}

/**
 * Registering has no `gives`, so its answer is typed as void. A change of phone number takes two
 * calls: the first sends a PIN to the number, the second passes the same number with that PIN.
 */
export const ProfileApi = apiClass({
  v1ProfileRegisterPost: post('/v1/profile/register?{source}&{passwordless:flag}&{paywallId:number?}'),
  v1ProfileGet: get('/v1/profile').gives<{ profile?: ProfileRecord }>(),
  v1ProfileDeletePost: post('/v1/profile/delete').gives<ProfileOutcome>(),
  v1ProfileUpdateusernameUsernamePost: post('/v1/profile/updateusername/{username}').gives<ProfileOutcome>(),
  v1ProfileSendotpforphonenumberupdatePost: post('/v1/profile/sendotpforphonenumberupdate')
    .takes<PhoneNumberBody>()
    .gives<PinOutcome>(),
  v1ProfileCheckotpandupdatephoneNumberPost: post('/v1/profile/checkotpandupdatephonenumber')
    .takes<PhoneNumberPinBody>()
    .gives<PinOutcome>(),
});

/**
 * Two steps again: ask for a PIN, then trade it for a token. Only the second answer has a `token`.
 */
export const AuthenticationApi = apiClass({
  v1AuthenticationSendotpPost: post('/v1/authentication/sendotp').takes<ResetPinBody>().gives<PinOutcome>(),
  v1AuthenticationAuthenticatePost: post('/v1/authentication/authenticate')
    .takes<ResetPinCheckBody>()
    .gives<PinSignIn>(),
});

export interface EmailChangeBody {
  newEmailAddress: string;
  paywallId: number;
}

/**
 * Both GET operations change the account. Without `which('changes')` they would count as reads,
 * and the app could give them up halfway.
 */
export const UserApi = apiClass({
  v1UserLogupdaterequestPost: post('/v1/user/logupdaterequest').takes<EmailChangeBody>().gives<ProfileOutcome>(),
  v1UserExecutecurrentrequestGet: get('/v1/user/executecurrentrequest').which('changes').gives<ProfileOutcome>(),
  v1UserCompletecurrentrequestGet: get('/v1/user/completecurrentrequest').which('changes').gives<ProfileOutcome>(),
});

/**
 * The device id is part of the path when reading and of the query when deleting; callers pass it
 * the same way in both cases.
 */
export const SessionApi = apiClass({
  v1SessionDeviceIdGet: get('/v1/session/{deviceId}').gives<{ result: boolean }>(),
  v1SessionDelete: del('/v1/session?{deviceId}').gives<{ result: boolean }>(),
});

export interface NewsletterSubscription {
  list_id: number;
  email_status: 'subscribed' | 'unsubscribed';
}
/**
 * Both levels can be missing, so a reader of this type has to check `collection` and, within each
 * entry, `data`.
 */
export interface NewsletterCollection {
  collection?: { data?: NewsletterSubscription }[];
}
export interface NewsletterBand {
  name: string;
  groups: string[];
}
/**
 * The keys are ids as text, as in { "12": 0, "15": 1 }, which subscribes to list 12 and leaves
 * list 15.
 */
export interface NewsletterListsBody {
  /** By list id: 0 subscribes, 1 leaves. */
  list_id: Record<string, number>;
}
/**
 * Names the reader by address, for the operation whose path says `subscribenoauth`.
 */
export interface NewsletterAddressBody extends NewsletterListsBody {
  email: string;
}

/**
 * The bands and the subscriptions of a whole band may come back as null, not as an empty list.
 */
export const NewsletterApi = apiClass({
  v1NewsletterBandsGet: get('/v1/newsletter/bands').gives<NewsletterBand[] | null>(),
  v1NewsletterSubscriptionsGroupEmailGet: get(
    '/v1/newsletter/subscriptions/{group}/{email}',
  ).gives<NewsletterCollection>(),
  v1NewsletterSubscriptionsAllBandGet: get('/v1/newsletter/subscriptions/all/{band}').gives<
    NewsletterCollection[] | null
  >(),
  v1NewsletterSubscribeGroupPost: post('/v1/newsletter/subscribe/{group}')
    .takes<NewsletterListsBody>()
    .gives<ProfileOutcome>(),
  v1NewsletterSubscribenoauthGroupPost: post('/v1/newsletter/subscribenoauth/{group}')
    .takes<NewsletterAddressBody>()
    .gives<ProfileOutcome>(),
});

export interface TrafficLocationModel {
  regionId: string;
  regionName: string;
  sendAlerts: boolean;
  primary: boolean;
}

/** The reader's saved traffic areas. */
export const TrafficApi = apiClass({
  v1TrafficGet: get('/v1/traffic').gives<TrafficLocationModel[]>(),
  v1TrafficPost: post('/v1/traffic').takes<TrafficLocationModel>().gives<ProfileOutcome>(),
  v1TrafficRegionIdDelete: del('/v1/traffic/{regionId}').gives<ProfileOutcome>(),
  v1TrafficSetprimaryRegionIdPost: post('/v1/traffic/setprimary/{regionId}').gives<ProfileOutcome>(),
});

/**
 * The id may be a number or text, and 5 === "5" is false: turn both into text before comparing.
 * The operations take it as text.
 */
export interface WeatherLocationModel {
  locationId: string | number;
  locationName: string;
  primary?: boolean;
}

/** The reader's saved weather locations. */
export const WeatherApi = apiClass({
  v1WeatherGet: get('/v1/weather').gives<WeatherLocationModel[]>(),
  v1WeatherPost: post('/v1/weather').takes<WeatherLocationModel>().gives<ProfileOutcome>(),
  v1WeatherLocationIdDelete: del('/v1/weather/{locationId}').gives<ProfileOutcome>(),
  v1WeatherSetprimaryLocationIdPost: post('/v1/weather/setprimary/{locationId}').gives<ProfileOutcome>(),
});

/**
 * `articleid` has the same mix of types. JavaScript counts time in milliseconds, so divide by 1000
 * and round before filling `timestamp`.
 */
export interface RemoteBookmark {
  articleid: string | number;
  title: string;
  /** When it was saved, in whole seconds. */
  timestamp: number;
}

/**
 * Saving sends the whole bookmark, deleting only the article's id as text.
 */
export const BookmarksApi = apiClass({
  v1BookmarksGet: get('/v1/bookmarks').gives<RemoteBookmark[]>(),
  v1BookmarksPost: post('/v1/bookmarks').takes<RemoteBookmark>().gives<ProfileOutcome>(),
  v1BookmarksArticleIdDelete: del('/v1/bookmarks/{articleId}').gives<ProfileOutcome>(),
});

export const CommentsApi = apiClass({
  v1CommentsSynctokenGet: get('/v1/comments/synctoken').gives<{ token: string }>(),
});

export const PageSuiteApi = apiClass({
  v1PageSuiteApikeyGet: get('/v1/pagesuite/apikey').gives<string>(),
});
