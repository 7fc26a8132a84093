/*
 * Gathers the product's settings, ready-made parts from the feature folders and values of the
 * deployment into one document, and lays the framework's defaults over it. It is worked out once,
 * while the module loads, so the deployment and the build's __APP__ must be in place before. Links
 * are put together from the deployment's sites, so the legal pages, help pages and game pages move
 * with them. Within the document, the kind of build decides the comment server, the base address
 * for card payments and the dark mode gate. Regular expressions stand as text, so a backslash in
 * them is doubled.
 */
import { adConfig } from '../app/analytics/adConfig';
import { analyticsSettings } from '../app/analytics/analyticsSettings';
import { pushSettings } from '../app/analytics/pushSettings';
import { productGates } from '../app/core/config/featureGate/gates';
import { zentoraOrvoConfigDefaults } from '../app/core/config/product/frameworkDefaults';
import { hostOf } from '../app/core/config/product/mainSite';
import { deeplink, lotame, outbrainV2, trackingPixels } from '../app/core/config/product/partners';
import { sitemap } from '../app/core/config/product/sitemap';
import { storeDefaults } from '../app/core/config/storeDefaults';
import { strings } from '../app/core/config/strings';
import type { ConfigDocument } from '../app/core/config/types';
import { publications } from '../app/epublications/publications';
import { marketSitesOf } from '../app/markets/marketSites';
import { NewslettersCustomStyles } from '../app/newsletters/customStyles';
import { discoverLayoutOf } from '../app/streams/discover/layout';
import { productWidgets } from '../app/streams/productWidgets';
import { zentoraTokens } from '../app/ui/theme/tokens';
import { deployment } from '../deployments';
import { addressMap } from './addressMap';

/**
 * Read without a fallback. A deployment that lacks one of these four stops the module from
 * loading, at the first field taken from it, such as attribution.devKey. A field missing inside
 * them stops nothing: without sites.korvane the privacy policy's address would begin with the word
 * "undefined".
 */
const { sites, mailboxes, components, attribution } = deployment;
const { site } = deployment.addresses;
/**
 * True for 'beta' alone, so another kind of build gets the live comment server and the main site
 * for card payments. It isn't the opposite of live: the dark mode gate compares with 'live'
 * itself, so a build that is neither allows dark mode but uses the live comments. That gate stands
 * after the spread of productGates and so wins over an entry of the same name there.
 */
const isBeta = __APP__.env === 'beta';

/**
 * Endings of the games' public addresses, each put behind the site and /zentora/games:
 * '/sudoku/easy/daily' becomes /zentora/games/sudoku/easy/daily on the site. An ending needs its
 * leading slash, since none is added. Nothing is derived from a parent page: '/quiz' doesn't bring
 * in '/quiz/weekly', so a new page or level needs a line of its own.
 */
const gamePages = [
  '',
  '/crosswords',
  '/crosswords/daily',
  '/quiz',
  '/quiz/weekly',
  '/sudoku',
  '/sudoku/easy',
  '/sudoku/easy/daily',
  '/sudoku/hard',
  '/sudoku/hard/daily',
  '/sudoku/medium',
  '/sudoku/medium/daily',
  '/wordflower',
  '/wordflower/daily',
];

/** The product's built-in configuration: what holds for every key that the remote configuration leaves out. */
export const targetConfig: ConfigDocument = {
  ABOUT_US: `${site}/zentora/about/about-us-20250101`,
  ads: adConfig,
  alternativeBranding: { logoName: 'zentoraElections', animationName: 'elections' },
  analyticsParams: analyticsSettings,
  api: { queryLanguage: 'Eng' },
  applePrivateEmail: {
    articleUrl: `${site}/zentora/About/private-email-addresses-20250101?isapp=true`,
    emailMatchRegex: 'privaterelay.appleid.com',
  },
  appScheme: 'zentora://',
  appsFlyer: {
    android: { devKey: attribution.devKey },
    ios: { devKey: attribution.devKey, appId: deployment.appStoreId },
  },
  articles: { offscreenLimit: 1, webViewSites: [], documentMatchRegex: '(.*).pdf' },
  borderRadii: zentoraTokens.borderRadii,
  callCenterNumber: deployment.callCenterNumber,
  colors: zentoraTokens.colors,
  comments: {
    coralUrl: isBeta ? deployment.comments.staging : deployment.comments.live,
    policy: `${site}/zentora/about/comments-20250101`,
    timeoutMS: 30_000,
    commentModificationDelay: 0,
    elements: ['br', 'a'],
    enable: true,
    topCommentCount: 3,
    warningLimit: 50,
  },
  componentInfo: {
    coreAppConfig: components.appConfig,
    corePaywallComponentId: components.paywall,
    newsletterComponentId: components.newsletters,
    auctionComponentId: '',
  },
  deeplink,
  deeplinkUrlMap: addressMap,
  socialAuth: storeDefaults.socialAuth,
  switches: { enableDebugEventTracking: false, isSubscribeInverted: false },
  discover: discoverLayoutOf(deployment),
  electionMapUrl: `${site}/zentora/elections/map/`,
  emails: {
    contactUs: { address: mailboxes.contactUs, subject: 'Zentora App Feedback' },
    editorialFeedback: { address: mailboxes.editorialComplaints, subject: 'Zentora App Editorial Complaints' },
    feedback: { address: mailboxes.appTeam, subject: 'Zentora App Feedback' },
    reportEmailChange: { address: mailboxes.subscriptions, subject: 'Customer Support: Update email address' },
    subsSupport: { address: mailboxes.subscriptions, subject: 'Zentora: Help with my Subscription (App)' },
  },
  epub: {
    editionsArchiveFilterExclusionList: {},
    editionsArchiveLimit: null,
    editionsArchiveYearRange: null,
    epublications: publications,
    epublicationsTabs: [
      { title: 'Magazines', type: 'magazines' },
      { title: 'Newspapers', type: 'newspapers' },
    ],
  },
  excludeIsAppSites: [hostOf(site), `core.${hostOf(site).replace(/^www\./, '')}`],
  experts: { maxLinesForBio: 5, minQuestionsViewTotal: 50 },
  FAQ: `${site}/zentora/about/questions-20250101`,
  featureGates: { ...productGates, allowDarkMode: __APP__.env !== 'live' },
  freeTrialBanner: { backgroundColor: '#29b85d', textColor: '#fff' },
  games: {
    adZone: '/zentora/games',
    url: `${site}/zentora/games`,
    publicUrls: gamePages.map((page) => `${site}/zentora/games${page}`),
  },
  inFocusStream: { name: 'zentora/topstories/mobile/spotlight/', type: 'category' },
  listenToArticlesDemo: deployment.listenToArticlesDemo,
  market: { provider: 'iress' },
  markets: marketSitesOf(deployment),
  matricResults: {
    header: 'Search for matric results',
    info: 'Enter examination number, province or school name (NSC students); or surname (IEB students) to view results',
    hubPageTitle: 'Matric Results',
    hubUrl: `${site}/zentora/matricresults`,
    hubAdUnit: `/${deployment.ads.networkCode}/Halvex/Mobile-App-Zentora/MatricResults`,
  },
  minimumRequiredVersion: '1.0.0',
  networkStatus: { networkCheckInterval: 30_000 },
  outbrainV2,
  paywall: zentoraOrvoConfigDefaults.paywall,
  privacyPolicy: `${sites.korvane}/privacy-policy/`,
  promotion: { wordLength: 10 },
  pushNotifications: pushSettings,
  sens: storeDefaults.sens,
  showCommentsBlackList: [],
  sitemap,
  sitesWithSynopsis: [],
  spacing: zentoraTokens.spacing,
  storeUrls: deployment.storeUrls,
  streamConfig: productWidgets,
  streamLayout: {
    nonRepeating: [
      'article(3)',
      'mRec()',
      'article(3)',
      'mRec()',
      'article(5)',
      'mRec()',
      'article(5)',
      'mRec()',
      'article(3)',
      'polar()',
      'article(1)',
      'mRec()',
    ],
    repeating: ['article(4)', 'mRec()', 'article(4)', 'mRec()', 'article(3)', 'polar()', 'article(1)', 'mRec()'],
  },
  strings,
  TC: `${sites.digital}/terms-and-conditions/`,
  timers: [],
  validationRegex: {
    email:
      "^[a-zA-Z0-9.!#$%&'*+/=?^_`{|}~-]+@[a-zA-Z0-9](?:[a-zA-Z0-9-]{0,61}[a-zA-Z0-9])?(?:\\.[a-zA-Z0-9](?:[a-zA-Z0-9-]{0,61}[a-zA-Z0-9])?)+$",
    password: '^(?:(?:(?=.*\\d)(?=.*[A-Z]))|(?:(?=.*[!@#$%^&*()_+\\-=\\[\\]{};:"\'\\|,.<>\\/?])(?=.*[A-Z]))).{8,}$',
  },
  verification: { otpLength: 4 },
  vulnerabilityDisclosure: `${sites.korvane}/vulnerability-disclosure/`,
  zuora: { creditCard: { baseUrl: isBeta ? sites.productQa : site, scriptUrl: deployment.paymentScript } },
  newslettersBand: 'halvexband',
  newslettersIdsCustomStyle: { 6353: NewslettersCustomStyles.VoterPledge },
  trackingPixels,
  brandServiceEmail: '',
  lotame,
  pinchAndZoom: { maxZoomIndicatorDisplayCount: 5 },
  pagerViewConfig: { androidSwipingSensitivity: 4 },
  // Test accounts come with a development build's remote configuration, never with the app.
  quickSignIn: storeDefaults.quickSignIn,
  allowedPaymentMethods: zentoraOrvoConfigDefaults.allowedPaymentMethods,
  infoModals: [],
};

/**
 * The framework's defaults are spread last, so they win for a key that both have. The merge is one
 * level deep: if both had `api`, the framework's object would replace the product's whole, and
 * queryLanguage would be gone unless repeated there. A product setting that must hold therefore
 * can't share a top-level key with those defaults. Nested objects are shared, not copied, so a
 * change inside one that came from targetConfig shows in both exports.
 */
export const builtInConfig = { ...targetConfig, ...zentoraOrvoConfigDefaults };
