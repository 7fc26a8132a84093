import type { Addresses, Deployment, EndpointAddresses, SiteName, SubscriptionStep } from './types';

const at = (port: number) => `http://127.0.0.1:${port}`;

/** The environments of a service are one and the same on this machine. */
const everywhere = (port: number): EndpointAddresses => ({
  live: at(port),
  staging: at(port),
  qa: at(port),
  dev: at(port),
  dev2: at(port),
});

/** Where the app looks for the local services when nobody has told it. */
export const localAddresses: Addresses = {
  services: {
    content: everywhere(4101),
    profile: everywhere(4105),
    subscriptions: everywhere(4110),
    weather: everywhere(4114),
    traffic: everywhere(4118),
    sport: everywhere(4122),
    markets: everywhere(4126),
    configuration: everywhere(4130),
    specialProjects: everywhere(4134),
  },
  site: at(4140),
  sisterSites: {},
  identity: at(4141),
  remoteConfig: `${at(4142)}/remote-config`,
  recorder: at(4143),
  comments: `${at(4144)}/graphql`,
  payments: at(4145),
  ads: at(4146),
};

const packageId = 'com.korvane.zentora';
const appStoreId = '1600000001';

/** Made-up numbers, two for each step. */
const tracking = (steps: SubscriptionStep[]) =>
  Object.fromEntries(
    steps.map((step, index) => [step, { activity: String(7_100_001 + index), segment: String(8_200_001 + index) }]),
  ) as Deployment['ads']['tracking'];

/** The local services' settings. Ids, mailboxes and numbers are made up. */
export const localDeployment = (addresses: Addresses): Deployment => {
  // One web server answers for all sites. Names below "localhost" lead to this machine and keep the sites apart.
  const site = (name: SiteName) =>
    addresses.sisterSites[name] ?? addresses.site.replace(/:\/\/[^:/]+/, `://${name.toLowerCase()}.localhost`);

  return {
    addresses,
    sites: {
      productQa: addresses.site,
      stelvon: site('stelvon'),
      gravelo: site('gravelo'),
      mercora: site('mercora'),
      korvane: site('korvane'),
      digital: site('digital'),
      magazines: site('magazines'),
      communityNewspapers: site('communityNewspapers'),
      specialProjects: site('specialProjects'),
      partnerContent: site('partnerContent'),
      jobs: site('jobs'),
      property: site('property'),
      vehicles: site('vehicles'),
      outsideSection: site('outsideSection'),
      exchangeNews: site('exchangeNews'),
    },
    webDomains: [addresses.site, site('stelvon'), site('gravelo')].map((rootUrl) => ({
      rootUrl,
      domain: rootUrl.replace(/^.*:\/\/|:\d+$/g, ''),
    })),
    groupDomain: '127.0.0.1',

    mailboxes: {
      contactUs: 'feedback@zentora.example',
      editorialComplaints: 'complaints@zentora.example',
      appTeam: 'app@digital.korvane.example',
      subscriptions: 'subscriptions@zentora.example',
    },
    callCenterNumber: '021 555 0143',

    identity: { projectId: 'demo-zentora', apiKey: 'local' },

    storeUrls: {
      AppStore: `itms-apps://itunes.apple.com/app/id${appStoreId}`,
      AppStoreWeb: `https://apps.apple.com/app/id${appStoreId}`,
      PlayStore: `market://details?id=${packageId}`,
      PlayStoreWeb: `https://play.google.com/store/apps/details?id=${packageId}`,
      AppGallery: `appmarket://details?id=${packageId}`,
      AppGalleryWeb: 'https://appgallery.huawei.com/app/C100000001',
    },
    storeSubscriptions: {
      apple: 'https://apps.apple.com/account/subscriptions',
      google: 'https://play.google.com/store/account/subscriptions',
    },
    appStoreId,

    components: {
      appConfig: '5b0e1c3a-52d4-4f5e-9d0b-6f5a3e1c7a01',
      paywall: '5b0e1c3a-52d4-4f5e-9d0b-6f5a3e1c7a02',
      newsletters: '5b0e1c3a-52d4-4f5e-9d0b-6f5a3e1c7a03',
    },
    comments: { live: addresses.comments, staging: addresses.comments },
    paymentScript: `${addresses.payments}/hosted-page-1.3.1.js`,
    listenToArticlesDemo: `${addresses.site}/audio/listen-to-articles.mp3`,
    contentNetwork: addresses.site,
    outsidePath: '/ravelport/',

    ads: {
      networkCode: '8900146',
      trackingHost: addresses.ads,
      tracking: tracking([
        'LandingPage',
        'PaymentOption',
        'CreditCard',
        'DebitOrder',
        'RatePlanMonthly',
        'RatePlanSemiAnnual',
        'RatePlanAnnual',
        'Success',
      ]),
    },
    audiences: { host: addresses.ads, clientId: '14001', segmentsClientId: '14002' },
    attribution: { devKey: 'Local0Attribution0Key0' },
    recommendations: { appKey: { android: 'LOCALANDROIDRECOMMEND0001', ios: 'LOCALIOSRECOMMENDATIONS01' } },
    push: {
      projectNumber: '100000000001',
      appId: '0A1B2-C3D4E',
      devProjectNumber: '100000000002',
      devAppId: '0A1B2-C3D4F',
    },
    eventCollector: `${addresses.recorder}/events/`,
    circulationStatistics: `${addresses.recorder}/circulation`,
    embeds: {
      infogram: 'https://infogram.com',
      infogramEmbed: 'https://e.infogram.com',
      facebook: 'https://www.facebook.com',
      instagram: 'https://www.instagram.com',
      instagramEmbed: 'https://platform.instagram.com',
      tiktok: 'https://www.tiktok.com',
      venngage: 'https://infograph.venngage.com',
      youtube: 'https://www.youtube.com',
    },
  };
};
