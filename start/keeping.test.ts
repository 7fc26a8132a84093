/*
 * Checks what a restart preserves, by filling the store, starting the app again over the same
 * storage and comparing the slices before and after. The names in `kept` drive it all: which
 * action fills a slice, where `sliceOf` finds it in the state, and which slices storage may hold.
 * The secrets go into the store last and are then searched for in everything that was stored. The
 * other tests start the app over hand-written records instead and look at what it makes of them.
 */
import { filter, ignoreElements, tap } from 'rxjs';
import { NotificationPermissionActions, setAudienceSegmentsAction, setUserPushPreferences } from '../app/analytics';
import { InfoModalActions } from '../app/analytics/notices/actions';
import { openVerifyEmailDialog, refreshAuthToken, setAutofillEmail, showPasswordReset, UserActions } from '../app/auth';
import { tokenRefreshed } from '../app/comments/actions';
import { toggleBookmark } from '../app/comments/bookmarks/actions';
import { WeatherActions } from '../app/components/Weather';
import { FeatureGateActions } from '../app/core/config';
import type { Action, Effect, RootState } from '../app/core/types';
import { ePublicationsApiKeyLoaded, setDeeplinkTab } from '../app/epublications/actions';
import { ExpertsActions } from '../app/experts';
import { ApiConfigMap, EngagementActions } from '../app/framework';
import { AuthActions } from '../app/framework/auth';
import { DeviceInfoActions } from '../app/framework/deviceInfo/slice';
import { setLocalStoreLoadedAction } from '../app/profile';
import { streamTickerSuccess } from '../app/streams/ticker/slice';
import { updateRequirePassword } from '../app/subscription';
import { BankInformationActions } from '../app/subscription/products/bankInformation';
import { TrafficActions } from '../app/traffic';
import { setAltAnimName } from '../app/ui/branding/slice';
import { PinchZoomActions } from '../app/ui/pictures/pinchZoom';
import { ElectionsActions } from '../app/widgets/elections/actions';
import { removeTimerCard } from '../app/widgets/timers/actions';
import { ANNA, everythingStored, identity, network, restartApp, startApp, storedSlices, wait } from './testing';

/** All that outlives the process, as "record.slice", and an action that puts something there. A new slice adds a line. */
const kept: Record<string, Action> = {
  'root.alternativeBranding': setAltAnimName('elections'),
  'root.bookmarks': toggleBookmark({ id: '7', title: 'Rain' }, true),
  'root.experts': ExpertsActions.setSearchBarName('articles'),
  'root.streamTicker': streamTickerSuccess({ id: '1', items: [{ name: 'CountdownTimer', property1: '2027-01-01' }] }),
  'root.elections': ElectionsActions.electionTickerLoadSuccessAction({
    id: '1',
    items: [{ name: 'ElectionMetroResults', property1: 'LGE', property2: '2021' }],
  }),
  'root.userTimers': removeTimerCard('matric'),
  'root.featureGate': FeatureGateActions.setFeatureGateKey({ key: 'useAltIcon', value: true }),
  'root.pinchZoom': PinchZoomActions.setHasPinchedAndZoomed(),
  'root.lotame': setAudienceSegmentsAction({ Audience: [{ id: 'gardeners' }] }),
  'root.profile': setLocalStoreLoadedAction('2026-01-01'),
  'root.notificationPermission': NotificationPermissionActions.requestNotificationPermissionFulfilledAction({
    status: 'granted',
    settings: {},
  }),
  'root.pushNotifications': setUserPushPreferences({ topic_zentora_sport: false }),
  'root.subscription': updateRequirePassword({ requirePassword: true }),
  'root.subs': BankInformationActions.setIsEditingSubs(true),
  'root.infoModal': InfoModalActions.selectInfoModalSuccessAction({ modalId: 'prices' }),
  'root.authentication': AuthActions.sendVerificationEmail({}),
  'root.engagement': EngagementActions.getCachedContentCardsSuccess({ contentCards: [{ placement: 'HomeBanner' }] }),
  'root.deviceInfo': DeviceInfoActions.receiveAdvertisingId({ id: 'this-phone' }),
  'root.e-publications': setDeeplinkTab('newspapers'),
  'root.traffic': TrafficActions.updateLocation({ id: '11', name: 'Cape Town', persistedToServer: false }),
  'weather.locationData': WeatherActions.addWeatherLocation({ id: '12', name: 'Cape Town' }),
  'auth.user': refreshAuthToken(),
  'auth.autofillForm': setAutofillEmail(ANNA),
};

/** Every way in which a secret reaches the store. Each secret has "hush" in it, and a word of its own. */
const secrets: Action[] = [
  tokenRefreshed({ token: 'hush-comment-token' }),
  ePublicationsApiKeyLoaded('hush-key'),
  AuthActions.prepareConfirmResetPasswordEmail({ oobCode: 'hush-pin', didDeepLink: true }),
  AuthActions.confirmResetPasswordOTPSuccess({ customToken: 'hush-custom' }),
  openVerifyEmailDialog({ email: ANNA, password: 'hush-password', mode: 'verify' }),
  UserActions.setEmailActionDetails({ type: 'update', email: ANNA, oobCode: 'hush-link' }),
  showPasswordReset({ email: ANNA, oobCode: 'hush-code', token: 'hush-token' }),
];

/** As storage can hold it: a date comes back as text, and a secret not at all. */
const sliceOf = (state: RootState, name: string) => {
  // Slices of the root record sit at the top of the state, those of other records below the
  // record's name: "root.traffic" is read at `traffic`, "auth.user" at `auth.user`.
  const path = name.replace(/^root\./, '').split('.');
  const value = path.reduce<unknown>((record, key) => (record as Record<string, unknown>)[key], state);
  // A name in `kept` that the state doesn't have ends in an error here, because undefined has no
  // JSON text to parse.
  return JSON.parse(
    JSON.stringify(value, (_, member) => (typeof member === 'string' && member.includes('hush') ? undefined : member)),
  );
};
/**
 * Keyed by the full name, so that a failed comparison says which slice differs.
 */
const keptOf = (state: RootState) => Object.fromEntries(Object.keys(kept).map((name) => [name, sliceOf(state, name)]));

test('a restart brings back what is kept, and storage holds nothing else and no secret', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // The baseline, taken before anything is dispatched. It shows later that each action in `kept`
  // really changed its slice.
  const empty = keptOf((await startApp({ config: null })).getState());

  // These lists must load: a failed list isn't stored, and would look different after the restart.
  network.answer(/^GET \/v1\/(traffic|weather)$/, { data: [] });
  // The navigator isn't there yet: a dialog's password waits for it in the store.
  const app = await startApp({ reader: 'subscriber' });
  // Taken before `kept` is dispatched, because `refreshAuthToken` is among its actions. The token
  // that is current afterwards joins the list further down, and storage is searched for both.
  const tokens = [ApiConfigMap.profile.headers.qduat];
  for (const action of Object.values(kept)) app.dispatch(action);
  // The reader's new token brings a new one for the comments, which would take the secret's place.
  await wait(2000);
  for (const action of secrets) app.dispatch(action);
  await wait(2000);
  tokens.push(ApiConfigMap.profile.headers.qduat);
  const filled = keptOf(app.getState());
  // An action that leaves its slice as it was would make the comparison after the restart pass
  // without proving anything. The name stands on both sides only to appear in the failure.
  for (const name of Object.keys(kept)) expect([name, filled[name]]).not.toEqual([name, empty[name]]);
  // A secret that isn't in the store by now can't reach storage, and its line above would prove nothing.
  const held = JSON.stringify(app.getState());
  // Collects the marked words from the actions themselves, so a new line in `secrets` is covered
  // without a change here. The pattern takes in hyphens, which keeps "hush-comment-token" whole.
  const words = JSON.stringify(secrets).match(/hush[\w-]*/g) ?? [];
  // The quotes demand that the word is a complete string in the state. A secret that is merely
  // part of a longer text counts as missing.
  expect(words.filter((word) => !held.includes(`"${word}"`))).toEqual([]);

  const again = await restartApp({ config: null, online: null });
  // A restored reader's token counts as stale.
  expect(keptOf(again.getState())).toEqual({ ...filled, 'auth.user': { ...filled['auth.user'], expiration: 0 } });
  const stored = await everythingStored();
  // "hush" finds all the planted secrets at once. The password and the tokens don't come from
  // `secrets`, so they are looked up by their values.
  expect(['hush', identity.PASSWORD, ...tokens].filter((secret) => stored.includes(secret ?? ''))).toEqual([]);
  // Fails in both directions: for a slice that is stored without a line in `kept`, and for a line
  // whose slice never reaches storage.
  expect(await storedSlices()).toEqual(Object.keys(kept).sort());
});

// A value that isn't a record, or a record without a uid and an email, gives no reader. With both
// present the reader survives, and claims of the wrong kind become an empty record: 7 turns into
// {}.
test.each([
  [7, null],
  [{ claims: {} }, null],
  [
    { uid: 'anna', email: ANNA, claims: 7 },
    { uid: 'anna', email: ANNA, claims: {}, expiration: 0 },
  ],
])('the stored reader %j comes back as %j', async (user, expected) => {
  // A list rather than a single value, so the comparison at the end also proves that the action
  // came exactly once.
  const restored: unknown[] = [];
  // Notes the reader at the very moment of the action, before later ones can change him.
  // `ignoreElements` keeps the effect from sending the action into the store again.
  const noting: Effect = (actions, state) =>
    actions.pipe(
      filter(({ type }) => type === 'auth/EXPIRE_USER'),
      tap(() => restored.push(state.value.auth.user)),
      ignoreElements(),
    );
  await startApp({ stored: { auth: { user } }, effects: [noting] });
  expect(restored).toEqual([expected]);
});

test('a stored profile that lacks the mark of the first launch does not make this one the first', async () => {
  // The profile is present but empty, which differs from having no profile stored. The mark has to
  // stay undefined and not be filled in at the start.
  const app = await startApp({ stored: { root: { profile: {} } }, ready: true });
  expect(app.getState().profile.localStoreLoaded).toBeUndefined();
});
