import type { RemoteBookmark, TrafficLocationModel, WeatherLocationModel } from '../../profile';
import type { AccountSummary } from '../../subscription';
import {
  cardSubscription,
  debitOrderSubscription,
  formerSubscription,
  partnerSubscription,
  suspendedSubscription,
} from '../billing/account';
import { shared } from '../shared';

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
] as const;
export type ReaderKind = (typeof readerKinds)[number];

/** What the profile service keeps about a reader. The identity emulator holds the account with the same `uid`. */
export interface Reader {
  uid: string;
  email: string;
  name: string;
  kind: ReaderKind;
  emailVerified: boolean;
  username: string | null;
  phoneNumber: string | null;
  /** The last change of address that the reader asked for, and how far it has come. */
  emailChange?: { newEmailAddress: string; step: 'logged' | 'executed' | 'completed' };
  account?: AccountSummary;
  giftedArticles: string[];
  newsletters: Set<number>;
  traffic: TrafficLocationModel[];
  weather: WeatherLocationModel[];
  bookmarks: RemoteBookmark[];
}

export function newReader(uid: string, email: string, name = '', kind: ReaderKind = 'registered'): Reader {
  const reader: Reader = {
    uid,
    email,
    name,
    kind,
    emailVerified: kind !== 'unverified',
    username: null,
    phoneNumber: null,
    giftedArticles: [],
    newsletters: new Set(),
    traffic: [],
    weather: [],
    bookmarks: [],
  };
  if (kind === 'subscriber' || kind === 'no username') reader.account = cardSubscription(name);
  if (kind === 'debit order') reader.account = debitOrderSubscription(name);
  if (kind === 'suspended') reader.account = suspendedSubscription(name);
  if (kind === 'former subscriber') reader.account = formerSubscription(name);
  if (kind === 'SAP' || kind === 'Vodacom') reader.account = partnerSubscription(kind);
  return reader;
}

/** Readers by `uid`. */
export type Readers = Map<string, Reader>;

function seedReaders(): Readers {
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
  ];
  const readers = seeds.map(([kind, name, more]) => {
    const first = name.split(' ')[0]?.toLowerCase() ?? '';
    return { ...newReader(`reader-${first}`, `${first}@readers.test`, name, kind), ...more };
  });
  return new Map(readers.map((reader) => [reader.uid, reader]));
}

export const readersOf = shared(seedReaders);

const registered = ['zq_newsletters_free', 'zq_weather_all', 'zq_traffic_all', 'zq_bookmarks', 'zq_registered'];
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
  const status = account?.subscription?.status;
  const isSubscribed = status === 'Active';
  const isSuspended = status === 'Suspended';
  return {
    ...Object.fromEntries((isSubscribed ? subscribed : registered).map((claim) => [claim, 'true'])),
    ...(isSuspended && { zq_suspended: 'true' }),
    zq_userType: isSubscribed ? 3 : isSuspended ? 4 : 1,
  };
}
