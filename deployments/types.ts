/** The addresses of one endpoint, by environment. An endpoint may have a second development deployment. */
export interface EndpointAddresses {
  live: string;
  staging: string;
  qa: string;
  dev: string;
  dev2?: string;
}

export type Endpoint =
  | 'content'
  | 'profile'
  | 'subscriptions'
  | 'weather'
  | 'traffic'
  | 'sport'
  | 'markets'
  | 'configuration'
  | 'specialProjects';

/** Where everything the app talks to can be reached. On this machine the local services answer with it. */
export interface Addresses {
  /** The group's backend services. */
  services: Record<Endpoint, EndpointAddresses>;
  /** The product's web site, scheme and host, and its sister titles by site id. */
  site: string;
  sisterSites: Record<string, string>;
  /** Firebase Authentication; an address means the emulator. */
  identity: string;
  /** The remote configuration's document. */
  remoteConfig: string;
  /** Takes the calls of the outside SDKs that have no real counterpart in this build. */
  recorder: string;
  /** The comments service (GraphQL) and the hosted card-payment page. */
  comments: string;
  commentsStaging: string;
  payments: string;
  /** Banner advertisements. */
  ads: string;
  /** The push service, and the service that recommends stories under an article. */
  push: string;
  recommendations: string;
  /** The e-editions' lists, covers and pages. */
  editions: string;
}

/** What is there before the app's script runs: from /settings.js in the browser, from PHONE_SETTINGS on a phone. */
export interface PageSettings {
  addresses?: Addresses;
  /** "other" is an Android phone without Google's services. Without a choice it is the Play Store's app. */
  store?: 'google' | 'other';
  /** The build's environment: "live" unless a development build asks for "beta". */
  build?: string;
  /** A development build lists the seeded readers beside the phone's frame. */
  readers?: { email: string; name: string; kind: string; password: string }[];
  /** Development and measurements: "?look=NAME" shows a page of its own, such as the catalogue of controls. */
  showsLookPages?: boolean;
}

/** Web sites that the app links to, opens or recognises, beside the product's own. */
export type SiteName =
  | 'productQa'
  /** The two sister titles whose readers and subscriptions are their own. */
  | 'stelvon'
  | 'gravelo'
  /** The financial title. */
  | 'mercora'
  /** The maker: the group and its digital division. */
  | 'korvane'
  | 'digital'
  | 'magazines'
  | 'communityNewspapers'
  | 'specialProjects'
  | 'partnerContent'
  | 'jobs'
  | 'property'
  | 'vehicles'
  /** Not the group's: opened as a section of its own, and as stock-exchange news. */
  | 'outsideSection'
  | 'exchangeNews';

/** Steps of the subscription flow that the ad network counts. */
export const subscriptionSteps = [
  'LandingPage',
  'PaymentOption',
  'CreditCard',
  'DebitOrder',
  'RatePlanMonthly',
  'RatePlanSemiAnnual',
  'RatePlanAnnual',
  'Success',
] as const;
export type SubscriptionStep = (typeof subscriptionSteps)[number];

/**
 * Everything that differs from one deployment of the app to the next. The file ships with the app, so it holds
 * ids and addresses that anyone may know, and never a secret. Web sites are scheme and host without a closing slash.
 */
export interface Deployment {
  addresses: Addresses;
  sites: Record<SiteName, string>;
  /** Where web pages find the reader's cookies: the product's site and its two sister titles'. */
  webDomains: { rootUrl: string; domain: string }[];
  /** A text that the addresses of all the group's services and sites share. The debug tools can cut those off. */
  groupDomain: string;

  mailboxes: {
    contactUs: string;
    /** The editor who handles complaints. */
    editorialComplaints: string;
    appTeam: string;
    subscriptions: string;
  };
  callCenterNumber: string;
  /** The home page of the industry body whose mark stands in the profile's footer. */
  industryBody: string;

  /** The project at the identity provider. Its key only names the app; it opens nothing. */
  identity: { projectId: string; apiKey: string };

  /** The product's pages in the app stores: in the store's own app, and on its web site. */
  storeUrls: Record<'AppStore' | 'AppStoreWeb' | 'PlayStore' | 'PlayStoreWeb' | 'AppGallery' | 'AppGalleryWeb', string>;
  /** Where the stores let readers manage what they bought there. */
  storeSubscriptions: { apple: string; google: string };
  /** Digits. */
  appStoreId: string;

  /** Components of the content system. */
  components: { appConfig: string; paywall: string; newsletters: string };
  comments: { live: string; staging: string };
  /** The card-payment page's script library. */
  paymentScript: string;
  /** A recording that shows what listening to articles is like. */
  listenToArticlesDemo: string;
  /** Pictures and drawings that pages ask for by path. */
  contentNetwork: string;
  /** A sister newspaper's section on the product's site, which opens outside the app. */
  outsidePath: string;

  ads: {
    /** The publisher's code at the ad network, digits. */
    networkCode: string;
    trackingHost: string;
    /** Of each step the activity and the audience segment. */
    tracking: Record<SubscriptionStep, { activity: string; segment: string }>;
  };
  audiences: { host: string; clientId: string; segmentsClientId: string };
  attribution: { devKey: string };
  recommendations: { appKey: { android: string; ios: string } };
  push: { projectNumber: string; appId: string; devProjectNumber: string; devAppId: string };
  /** Collects events in batches; ends in a slash. */
  eventCollector: string;
  /** Counts the readers of e-editions. */
  circulationStatistics: string;
  /** Hosts of what articles embed. */
  embeds: Record<
    | 'facebook'
    | 'infogram'
    | 'infogramEmbed'
    | 'instagram'
    | 'instagramEmbed'
    | 'soundcloud'
    | 'tiktok'
    | 'twitter'
    | 'venngage'
    | 'youtube',
    string
  >;
}
