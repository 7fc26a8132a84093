/*
 * Makes the readers that a world starts with, holds them by uid and works out the claims in their
 * tokens. A reader's kind picks the billing account when newReader builds the record, and from
 * then on claimsOf looks at the account and not at the kind. Readers who register later come from
 * the same newReader, with the default kind. The records are mutable and shared by the routes of
 * one world.
 */
import type { RemoteBookmark, TrafficLocationModel, WeatherLocationModel } from '../../profile';
import type { AccountSummary } from '../../subscription';
import * as billing from '../billing/account';
import { shared } from '../shared';

/**
 * seedReaders has one reader of each kind. The exact strings make up ReaderKind, so a misspelt key
 * in accountsByKind fails the type check.
 */
export const readerKinds = [
  'registered',
  'subscriber',
  'debit order',
  'suspended',
  'unverified',
  'mobile number',
  'former subscriber',
  'SAP',
  'Vodacom',
  'no username',
  'monthly debit order',
  'discount',
  'complimentary',
  'cancelled',
  'App Store',
  'Google Play',
  'old plan',
] as const;
export type ReaderKind = (typeof readerKinds)[number];

/** What the profile service keeps about a reader. The identity emulator holds the account with the same `uid`. */
export interface Reader {
  /**
   * Also the key in the Readers map, so it must not change while the reader is in there.
   */
  uid: string;
  /**
   * signedIn overwrites it with the address in the token, if there is one.
   */
  email: string;
  name: string;
  /**
   * Read when the reader is made. Changing it afterwards would not give the reader another
   * account.
   */
  kind: ReaderKind;
  emailVerified: boolean;
  /**
   * Null until the reader chooses one. The spelling is kept, but the search for an owner ignores
   * case.
   */
  username: string | null;
  /**
   * Null for readers without one, who can't sign in by PIN. The update route refuses a number that
   * belongs to someone else.
   */
  phoneNumber: string | null;
  /** The last change of address that the reader asked for, and how far it has come. */
  emailChange?: { newEmailAddress: string; step: 'logged' | 'executed' | 'completed' };
  /**
   * Undefined for the kinds without an entry in accountsByKind: registered, unverified and mobile
   * number.
   */
  account?: AccountSummary;
  giftedArticles: string[];
  /**
   * Ids of the chosen lists, across all groups.
   */
  newsletters: Set<number>;
  traffic: TrafficLocationModel[];
  weather: WeatherLocationModel[];
  bookmarks: RemoteBookmark[];
}

/**
 * Functions and not finished accounts, because most of them need the reader's name.
 */
const accountsByKind: Partial<Record<ReaderKind, (name: string) => AccountSummary>> = {
  subscriber: billing.cardSubscription,
  'no username': billing.cardSubscription,
  'debit order': billing.debitOrderSubscription,
  'monthly debit order': billing.monthlyDebitOrderSubscription,
  'old plan': billing.oldPlanSubscription,
  discount: billing.discountedSubscription,
  complimentary: billing.complimentarySubscription,
  suspended: billing.suspendedSubscription,
  // Starts from a running card subscription and cancels it, so the two kinds differ only by what
  // billing.cancelled does.
  cancelled: (name) => billing.cancelled(billing.cardSubscription(name)),
  'former subscriber': billing.formerSubscription,
  // Partner accounts are made from the partner alone; the reader's name isn't passed on.
  SAP: () => billing.partnerSubscription('SAP'),
  Vodacom: () => billing.partnerSubscription('Vodacom'),
  'App Store': () => billing.partnerSubscription('Apple'),
  'Google Play': () => billing.partnerSubscription('Google'),
};

/**
 * Each call makes its own arrays and its own set, so readers never share saved entries. register
 * gives no kind, so a new sign-up starts as registered and without an account.
 */
export function newReader(uid: string, email: string, name = '', kind: ReaderKind = 'registered'): Reader {
  return {
    uid,
    email,
    name,
    kind,
    emailVerified: kind !== 'unverified',
    username: null,
    phoneNumber: null,
    account: accountsByKind[kind]?.(name),
    giftedArticles: [],
    newsletters: new Set(),
    traffic: [],
    weather: [],
    bookmarks: [],
  };
}

/** Readers by `uid`. */
export type Readers = Map<string, Reader>;

function seedReaders(): Readers {
  // The third part overrides whatever newReader filled in, because it is spread last.
  const seeds: [ReaderKind, string, Partial<Reader>?][] = [
    ['registered', 'Naledi Jacobs'],
    [
      'subscriber',
      'Johan Verwey',
      {
        username: 'johanv',
        phoneNumber: '+27605550143',
        newsletters: new Set([101, 104]),
        weather: [
          { locationId: '12', locationName: 'Cape Town', primary: true },
          { locationId: '3', locationName: 'Johannesburg' },
        ],
        traffic: [{ regionId: '11', regionName: 'Cape Town', sendAlerts: true, primary: false }],
      },
    ],
    ['debit order', 'Fatima Petersen', { username: 'fatimap' }],
    ['suspended', 'Sipho Radebe', { username: 'sradebe' }],
    ['unverified', 'Anele Botha'],
    ['mobile number', 'Lindiwe Nel', { phoneNumber: '+27605550177' }],
    ['SAP', 'Hester Louw', { username: 'hesterl', phoneNumber: '+27605550181' }],
    ['Vodacom', 'Kagiso Molefe', { username: 'kagisom', phoneNumber: '+27605550182' }],
    ['no username', 'Priya Naidoo', { phoneNumber: '+27605550183' }],
    ['former subscriber', 'Marike Dlamini'],
    ['monthly debit order', 'Riaan Smit', { username: 'riaans', phoneNumber: '+27605550191' }],
    ['discount', 'Zanele Mthembu', { username: 'zanelem', phoneNumber: '+27605550192' }],
    ['complimentary', 'Elsabe Fourie', { username: 'elsabef', phoneNumber: '+27605550193' }],
    ['cancelled', 'Yusuf Adams', { username: 'yusufa', phoneNumber: '+27605550194' }],
    ['App Store', 'Chantal Pillay', { username: 'chantalp', phoneNumber: '+27605550195' }],
    ['Google Play', 'Bongani Zulu', { username: 'bonganiz', phoneNumber: '+27605550196' }],
    ['old plan', 'Gerrit Venter', { username: 'gerritv', phoneNumber: '+27605550197' }],
  ];
  const readers = seeds.map(([kind, name, more]) => {
    // Only the first word of the name goes into the uid and the address. Two seeds with the same
    // first name would get the same uid, and the later one would replace the earlier in the map.
    const first = name.split(' ')[0]?.toLowerCase() ?? '';
    return { ...newReader(`reader-${first}`, `${first}@readers.test`, name, kind), ...more };
  });
  return new Map(readers.map((reader) => [reader.uid, reader]));
}

/**
 * The profile, saved and newsletter routes each call readersIn. For the same world they get the
 * same getter from here, and so work on the same readers.
 */
export const readersOf = shared(seedReaders);

const registered = ['zq_newsletters_free', 'zq_weather_all', 'zq_traffic_all', 'zq_bookmarks', 'zq_registered'];
/**
 * Contains the registered claims too, so a subscription only ever adds to them.
 */
const subscribed = [
  ...registered,
  'zq_newsletters_all',
  'zq_comments',
  'zq_articles',
  'zq_games',
  'zq_pdf',
  'zq_article_audio',
  'zq_subscribed',
  'zq_legacy_payu',
];

/** What the reader's next identity token says about them. */
export function claimsOf({ account }: Reader): Record<string, string | number> {
  const isSubscribed = billing.isEntitled(account);
  const isSuspended = account?.subscription?.status === 'Suspended';
  // Entitlement goes before suspension in zq_userType: an entitled reader gets 3, a suspended one
  // without entitlement 4, and anyone else 1. zq_suspended depends on the status alone. Spreading
  // false adds no key, so the claim is absent and not false. The flags are the text true, while
  // zq_userType is a number.
  return {
    ...Object.fromEntries((isSubscribed ? subscribed : registered).map((claim) => [claim, 'true'])),
    ...(isSuspended && { zq_suspended: 'true' }),
    zq_userType: isSubscribed ? 3 : isSuspended ? 4 : 1,
  };
}
