import type { SubscriptionStep } from '../../../deployments/types';
import type { AdConfig, AnalyticsSettings, PushSettings } from '../../analytics';
import type { Publications } from '../../epublications';
import type { MarketSite } from '../../markets';
import type { DiscoverSectionModel, StreamConfigEntry } from '../../streams';
import type { FeatureGates } from './featureGate/gates';
import type { InterfaceStrings } from './strings';

export interface CategorySelectorTheme {
  activeTextColor: string;
  activeIndicatorColor: string;
  inActiveTextColor: string;
  backgroundColor: string;
}

/** A row of the site tree: a site with home tabs of its own, one stream of articles, or an outside page. */
export interface SitemapEntry {
  id: string;
  name: string;
  /** The stream's path on the content service; for a web view the page's address. */
  url: string;
  adZone: string;
  /** The row's web address, mostly without scheme. */
  contentUrl: string;
  type: 'site' | 'category' | 'webview' | 'individual_stream';
  parent: string | null;
  color: string;
  tintColor: string;
  backgroundColor: string;
  categorySelectorTheme?: CategorySelectorTheme;
  seoTitle?: string;
  /** The home tabs of a site, in their order. */
  children: string[];
  isHomepage?: true;
  isLifestyle?: true;
  isSubscribeInverted?: boolean;
  props?: Record<string, unknown>;
}

export type Sitemap = Record<string, SitemapEntry>;

export interface Mailbox {
  address: string;
  subject: string;
}

export type PaymentMethodName = 'CreditCard' | 'DebitOrder';

/** A notice that an installation shows once. */
export interface InfoModalRecord {
  modalId: string;
  /** Names of rules that must all hold: app/analytics/notices/rules.ts. */
  activeRules?: string[];
  headerText?: string;
  bodyText?: string;
  buttonText?: string;
  /** The text of a further link, and where it leads. */
  extraInfo?: string;
  extraInfoUrl?: string;
}

export interface TimerRecord {
  timerId?: string;
  header?: string;
  countdownTo?: string;
  countFrom?: string;
  showTill?: string;
  showAfter?: string;
}

type ByPhone<T> = { android: T; ios: T };
type QuickAccount =
  'subbedWithDebitCard' | 'subbedWithDebitOrder' | 'subbedWithAndroid' | 'subbedWithApple' | 'lapsedSubscription';

/**
 * The remote configuration: what switches features, points the app at pages and partners and sets limits.
 * A remote value replaces its key whole, so any field of a record may be missing: those that a reader
 * has to expect are marked as optional here.
 */
export interface ConfigDocument {
  // Links and contact
  ABOUT_US: string;
  FAQ: string;
  TC: string;
  privacyPolicy: string;
  vulnerabilityDisclosure: string;
  appScheme: string;
  storeUrls: Partial<
    Record<'AppStore' | 'AppStoreWeb' | 'PlayStore' | 'PlayStoreWeb' | 'AppGallery' | 'AppGalleryWeb', string>
  >;
  emails: Partial<
    Record<'contactUs' | 'editorialFeedback' | 'feedback' | 'reportEmailChange' | 'subsSupport', Mailbox>
  >;
  callCenterNumber: string;
  brandServiceEmail: string;

  // Branding and theme
  alternativeBranding?: { logoName?: string; animationName?: string };
  colors: Record<string, string>;
  spacing: Record<string, number>;
  borderRadii: Record<string, number>;
  freeTrialBanner: { backgroundColor: string; textColor: string };
  /** Any may be missing: read them with `useStrings` or `getStrings`. */
  strings: Partial<InterfaceStrings>;

  // Content, streams and articles
  sitemap: Sitemap;
  streamConfig: StreamConfigEntry[];
  streamLayout: { nonRepeating: string[]; repeating: string[] };
  inFocusStream: { name: string; type: 'category' | 'keyword' | 'search' | 'none' };
  articles: { webViewSites: string[]; offscreenLimit?: number; documentMatchRegex?: string };
  sitesWithSynopsis: string[];
  showCommentsBlackList: string[];
  excludeIsAppSites: string[];
  discover: DiscoverSectionModel[];
  pagerViewConfig: { androidSwipingSensitivity?: number };
  pinchAndZoom: { maxZoomIndicatorDisplayCount: number };
  listenToArticlesDemo: string;

  // Special content
  markets: MarketSite[];
  market: { provider: string };
  api: { queryLanguage: 'Eng' | 'Afr' };
  sens: { baseUrl: string };
  epub: {
    editionsArchiveFilterExclusionList: Record<string, boolean>;
    editionsArchiveLimit: number | null;
    editionsArchiveYearRange: number | null;
    epublications: Partial<Publications>;
    epublicationsTabs: { title: string; type: keyof Publications }[];
  };
  games: { adZone: string; publicUrls: string[]; url: string; tokenTimerMS?: number };
  matricResults: Record<'header' | 'info' | 'hubUrl' | 'hubPageTitle' | 'hubAdUnit', string>;
  electionMapUrl: string;
  newslettersBand: string;
  newslettersIdsCustomStyle: Record<string, number>;
  timers: TimerRecord[];
  infoModals: InfoModalRecord[];
  experts: { maxLinesForBio: number; minQuestionsViewTotal: number };

  // Switches and versions
  featureGates: FeatureGates;
  switches: { enableDebugEventTracking: boolean; isSubscribeInverted: boolean };
  minimumRequiredVersion: string;
  networkStatus: { networkCheckInterval: number };
  journeySwitches?: { isAuthOn: boolean };
  environmentOverrides?: { shouldAllowInAppMessages: boolean };
  version?: string;

  // Comments
  comments: {
    commentModificationDelay?: number | null;
    coralUrl?: string;
    elements?: string[];
    enable?: boolean;
    policy?: string | null;
    timeoutMS?: number;
    topCommentCount?: number | null;
    warningLimit?: number;
  };

  // Sign-in and accounts
  socialAuth: Record<'disableAppleAuth' | 'disableFacebookAuth' | 'disableGoogleAuth' | 'disableEmailAuth', boolean>;
  applePrivateEmail: { articleUrl: string; emailMatchRegex: string };
  validationRegex: { email: string; password: string };
  verification: { otpLength: number };
  authentication?: { otpLength: number };
  quickSignIn: Record<`${QuickAccount}${'Email' | 'Password'}`, string>;

  // Subscription and billing
  paywall: { id: number };
  promotion: { wordLength: number };
  zuora: { creditCard: { baseUrl: string; scriptUrl: string } };
  allowedPaymentMethods: Record<'apple' | 'google' | 'huawei', PaymentMethodName[]>;
  trackingPixels: Record<`subscription${SubscriptionStep}${'Activity' | 'Audience'}`, string>;
  componentInfo: Record<
    'coreAppConfig' | 'corePaywallComponentId' | 'newsletterComponentId' | 'auctionComponentId',
    string
  >;
  subscriptionCTAs?: { featureList: string[]; registerButtonText: string };
  customerSupport?: { callCenterNumber: string };

  // Partners
  ads: Partial<AdConfig>;
  analyticsParams: AnalyticsSettings;
  appsFlyer: { android: { devKey: string }; ios: { appId: string; devKey: string } };
  lotame: Record<
    | 'clientId'
    | 'audienceSegmentsClientId'
    | 'pageViewKey'
    | 'sessionStartKey'
    | 'egressUrl'
    | 'audienceSegmentsUrl'
    | 'clientIdEmbeddedKey'
    | 'audiencesClientIdEmbeddedKey'
    | 'deviceTypeEmbeddedKey'
    | 'adIdEmbeddedKey',
    string
  > & { deviceType: Record<'gms' | 'huawei' | 'ios', string> };
  outbrainV2: {
    enabledByOS: ByPhone<boolean>;
    appKeyByOS?: ByPhone<string>;
    widgetIDByOS?: ByPhone<string>;
    disabledSites?: (number | string)[];
    firstLoadPixels?: number;
    loadMorePixels?: number;
  };
  pushNotifications: PushSettings;
  deeplink: {
    bypassOpenExternally: string[];
    navigateLinkToRoute: { newsletters: string[] };
    openExternally: Record<'android' | 'ios' | 'huawei' | 'shared', string[]>;
  };
  deeplinkUrlMap: Record<string, { siteId: string; type: 'site' }>;

  // The framework's services
  capiDomains?: Record<string, Record<string, string>>;
  platformConstants?: { appName: string };
  deviceInfo?: { defaultAdId: string };
}

declare module '../types' {
  interface RootState {
    config: ConfigDocument;
  }
}
