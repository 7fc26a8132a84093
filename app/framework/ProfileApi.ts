/*
 * Binds the profile service's clients to one config and gives plain functions for the reader's
 * account, device sessions, newsletters, saved places and bookmarks. Most calls go through
 * `checkedBody` and give the body alone. Lists that may come back without content go through
 * `listOf`, and two calls give the whole answer for the caller to judge. A client is built at each
 * call, so the functions share nothing but the config.
 */
import type { HttpAnswer } from '../../services/client';
import * as service from '../../services/profile';
import { fixInconsistentServerResponse } from './ApiError';
import { checkedBody } from './checkedBody';
import { ApiConfigMap, type ClientConfig } from './clientConfigs';

export const Config = ApiConfigMap.profile;

const NO_CONTENT = 204;
/** These cost nothing when repeated, and a dialog, the next sign-in or the next change waits until they have ended. */
const LIMITED = { timeout: 30_000 };

/**
 * Lets `fixInconsistentServerResponse` adjust the answer before the status is read, so the order
 * of these two steps matters. A 204 carries no body and becomes an empty list, which callers can
 * loop over without a check; with any other status `data` is given as it is. A call that rejects
 * makes this reject too.
 */
async function listOf<Entry>(call: Promise<HttpAnswer<Entry[]>>): Promise<Entry[]> {
  const { status, data } = fixInconsistentServerResponse(await call);
  return status === NO_CONTENT ? [] : data;
}

type Subscription = Partial<service.NewsletterSubscription>;
/**
 * Unwraps the `data` of each entry. One without `data` becomes `{}` and is not dropped, so the
 * length stays that of the collection and callers must expect fields to be missing. A missing
 * group or collection gives an empty list.
 */
const subscriptionsIn = (group?: service.NewsletterCollection): Subscription[] =>
  group?.collection?.map(({ data }) => data ?? {}) ?? [];

export function create(config: ClientConfig = Config) {
  const profile = () => new service.ProfileApi(config);
  const authentication = () => new service.AuthenticationApi(config);
  const user = () => new service.UserApi(config);
  const session = () => new service.SessionApi(config);
  const newsletter = () => new service.NewsletterApi(config);
  const traffic = () => new service.TrafficApi(config);
  const weather = () => new service.WeatherApi(config);
  const bookmarks = () => new service.BookmarksApi(config);

  return {
    /** Sends the given token, whatever `ApiManager` holds: a new reader's first token comes before it knows them. */
    register: (token: string, paywallId?: number) =>
      checkedBody(
        profile().v1ProfileRegisterPost('app', false, paywallId, {
          headers: { qduat: token },
          ...LIMITED,
        }),
      ),
    /** The whole answer; `data.profile` is missing when the service failed. */
    getProfile: () => profile().v1ProfileGet(),
    deleteProfile: () => checkedBody(profile().v1ProfileDeletePost(LIMITED)),
    updateUsername: (username: string) => checkedBody(profile().v1ProfileUpdateusernameUsernamePost(username, LIMITED)),

    sendOTPForMobileNumberUpdate: (phoneNumber: string) =>
      checkedBody(profile().v1ProfileSendotpforphonenumberupdatePost({ phoneNumber }, LIMITED)),
    // The number is sent again beside the code, so the caller has to keep it from
    // `sendOTPForMobileNumberUpdate` until the reader has typed the code.
    checkOTPAndUpdateMobileNumber: (otp: string, phoneNumber: string) =>
      checkedBody(profile().v1ProfileCheckotpandupdatephoneNumberPost({ phoneNumber, otp }, LIMITED)),
    sendOTPResetPassword: (paywallId: number, phoneNumber: string) =>
      checkedBody(authentication().v1AuthenticationSendotpPost({ paywallId, phoneNumber }, LIMITED)),
    // Needs the paywall and number that `sendOTPResetPassword` was called with, as nothing is
    // remembered here between the two calls.
    checkOTPResetPassword: (paywallId: number, phoneNumber: string, otp: string) =>
      checkedBody(authentication().v1AuthenticationAuthenticatePost({ paywallId, phoneNumber, otp }, LIMITED)),

    logUpdateRequest: (newEmailAddress: string, paywallId: number) =>
      checkedBody(user().v1UserLogupdaterequestPost({ newEmailAddress, paywallId }, LIMITED)),
    executeCurrentRequest: () => checkedBody(user().v1UserExecutecurrentrequestGet(LIMITED)),
    completeCurrentRequest: () => checkedBody(user().v1UserCompletecurrentrequestGet(LIMITED)),

    // Only a `result` of exactly true counts. An empty body or any other value gives false, while
    // a failure in `checkedBody` still rejects.
    getDeviceSession: async (deviceId: string) =>
      (await checkedBody(session().v1SessionDeviceIdGet(deviceId)))?.result === true,
    /** With a token of its own it serves a reader who is signed out already. */
    deleteDeviceSession: (deviceId: string, token?: string) =>
      checkedBody(session().v1SessionDelete(deviceId, token ? { headers: { qduat: token } } : undefined)),

    // An empty body becomes an empty list, so callers need no check of their own.
    listAllBands: async () => (await checkedBody(newsletter().v1NewsletterBandsGet())) || [],
    listUserNewsletterSubscriptionsByGroup: async (group: string, email: string) =>
      subscriptionsIn(await checkedBody(newsletter().v1NewsletterSubscriptionsGroupEmailGet(group, email))),
    // The answer is a list of groups, and `flatMap` joins what `subscriptionsIn` finds in each:
    // groups of 2 and 3 entries give one list of 5. Which group an entry came from can't be told
    // from its place in the result.
    listAllUserNewsletterSubscriptionsByBand: async (band: string) =>
      ((await checkedBody(newsletter().v1NewsletterSubscriptionsAllBandGet(band))) || []).flatMap(subscriptionsIn),
    /** A reader who is not signed in is known by the e-mail address alone. In the map 0 subscribes and 1 leaves. */
    async updateUserNewsletterSubscriptions(
      group: string,
      lists: Record<string, number>,
      authenticated = true,
      email = '',
    ) {
      // Both calls take the same group and map. Only the second sends the address, so `email` has
      // no effect unless `authenticated` is false.
      const call = authenticated
        ? newsletter().v1NewsletterSubscribeGroupPost(group, { list_id: lists }, LIMITED)
        : newsletter().v1NewsletterSubscribenoauthGroupPost(group, { list_id: lists, email }, LIMITED);
      // An answer without a body, or with any `success` but true, gives false; a failed check
      // rejects instead.
      return (await checkedBody(call))?.success === true;
    },

    listTrafficLocations: () => listOf(traffic().v1TrafficGet()),
    addTrafficLocation: (area: service.TrafficLocationModel) => checkedBody(traffic().v1TrafficPost(area, LIMITED)),
    removeTrafficLocation: (regionId: string) => checkedBody(traffic().v1TrafficRegionIdDelete(regionId, LIMITED)),
    setPrimaryTrafficLocation: (regionId: string) => checkedBody(traffic().v1TrafficSetprimaryRegionIdPost(regionId)),

    listWeatherLocations: () => listOf(weather().v1WeatherGet()),
    addWeatherLocation: (place: service.WeatherLocationModel) => checkedBody(weather().v1WeatherPost(place, LIMITED)),
    removeWeatherLocation: (locationId: string) =>
      checkedBody(weather().v1WeatherLocationIdDelete(locationId, LIMITED)),
    setPrimaryWeatherLocation: (locationId: string) =>
      checkedBody(weather().v1WeatherSetprimaryLocationIdPost(locationId, LIMITED)),

    listBookmarks: () => listOf(bookmarks().v1BookmarksGet()),
    addBookmark: (bookmark: service.RemoteBookmark) => checkedBody(bookmarks().v1BookmarksPost(bookmark)),
    removeBookmark: (articleId: string) => checkedBody(bookmarks().v1BookmarksArticleIdDelete(articleId)),

    getCommentsToken: () => checkedBody(new service.CommentsApi(config).v1CommentsSynctokenGet()),
    /** The whole answer; `data` is the e-edition reader's key in Base64. */
    getPageSuiteApiKey: () => new service.PageSuiteApi(config).v1PageSuiteApikeyGet(),
  };
}

export default create();
