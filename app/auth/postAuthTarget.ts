import type { RouteAction } from '../navigation';
import {
  Bookmark,
  ChangeUserName,
  Comments,
  EPublications,
  Games,
  GiftArticle,
  ListenToArticles,
  MyComments,
  MyProfileDetails,
  MyZentoraSubscription,
  Newsletter,
  SharedArticles,
  Subscribe,
  SubscriptionProducts,
  Traffic,
  Weather,
} from '../navigation/routes';
import type { AuthClaim } from './reader/claims';

const creators = {
  TRAFFIC: () => Traffic(),
  WEATHER: () => Weather(),
  NEWSLETTERS: () => Newsletter(),
  BOOKMARKS: () => Bookmark(),
  E_PUBLICATIONS: () => EPublications(),
  SUBSCRIBE: () => Subscribe(),
  SUBSCRIPTION_PRODUCTS: () => SubscriptionProducts(),
  MY_ZENTORA_SUBSCRIPTION: () => MyZentoraSubscription(),
  MY_PROFILE_DETAILS: () => MyProfileDetails(),
  COMMENTS: () => Comments(),
  LISTEN_TO_ARTICLES: () => ListenToArticles(),
  GIFT_ARTICLE: () => GiftArticle(),
  SHARED_ARTICLES: () => SharedArticles(),
  MY_COMMENTS: () => MyComments(),
  CHANGE_USERNAME: () => ChangeUserName(),
  GAMES: () => Games(),
};
type Target = keyof typeof creators;

/**
 * Where a successful sign-in may lead. Each is one shared record for the life of the process, so that it can be
 * compared; made on first use, since the creators may not be there yet while the app loads.
 */
export const PostAuthTarget = {} as Readonly<Record<Target, RouteAction>>;

const made = new Map<string, RouteAction>();
for (const [target, create] of Object.entries(creators)) {
  const get = () => {
    const action = made.get(target) ?? create();
    made.set(target, action);
    return action;
  };
  Object.defineProperty(PostAuthTarget, target, { get, enumerable: true });
}

const ClaimPostAuthTargetMap: Partial<Record<AuthClaim, Target>> = {
  zq_traffic_all: 'TRAFFIC',
  zq_weather_all: 'WEATHER',
  zq_newsletters_free: 'NEWSLETTERS',
  zq_bookmarks: 'BOOKMARKS',
  zq_pdf: 'E_PUBLICATIONS',
  zq_subscribed: 'MY_PROFILE_DETAILS',
  zq_comments: 'COMMENTS',
  zq_articles: 'SHARED_ARTICLES',
  zq_article_audio: 'LISTEN_TO_ARTICLES',
  zq_games: 'GAMES',
};

/** Where the reader goes once the sign-in has brought a claim that was missing. */
export const claimToPostAuthTarget = (claim: string): RouteAction | null => {
  const target = ClaimPostAuthTargetMap[claim as AuthClaim];
  return target ? PostAuthTarget[target] : null;
};

const subscriptionTargets: Target[] = [
  'E_PUBLICATIONS',
  'COMMENTS',
  'SHARED_ARTICLES',
  'LISTEN_TO_ARTICLES',
  'MY_PROFILE_DETAILS',
  'MY_COMMENTS',
  'MY_ZENTORA_SUBSCRIPTION',
  'GAMES',
];

export const isSameTarget = (one: RouteAction, other: RouteAction) => one.payload.route === other.payload.route;

/** The subscription's own target with the same route, if any. */
export const isSubscriptionTarget = (action: RouteAction): RouteAction | null => {
  const target = subscriptionTargets.find((candidate) => isSameTarget(PostAuthTarget[candidate], action));
  return target ? PostAuthTarget[target] : null;
};
