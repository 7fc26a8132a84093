/*
 * Turns a table of service addresses into the complete settings object of a deployment that runs
 * on this machine. The port table holds only defaults: deployments/index.ts lays the addresses it
 * was told over them and hands the merged table to the function below, which derives sites,
 * embeds, payment script and collectors from that argument. Inside the function, read the argument
 * and not the default table, or a service that got another port would be looked for at the old
 * one. The tracking numbers and store ids don't depend on addresses and are fixed when the module
 * loads.
 */
import { type Addresses, type Deployment, type EndpointAddresses, type SiteName, subscriptionSteps } from './types';

/**
 * Returns no closing slash, so callers append paths that begin with one. The ports handed to it
 * leave no gaps: content takes 4101 to 4104, identity 4105, profile 4106 to 4109 with its second
 * development deployment on 4110, and subscriptions start at 4111. A fifth environment for every
 * service would therefore run into its neighbour's first port unless the later numbers move too.
 */
const at = (port: number) => `http://127.0.0.1:${port}`;

/** Each environment of a service has a port of its own, one after the other. */
const environments = (first: number): EndpointAddresses => ({
  live: at(first),
  staging: at(first + 1),
  qa: at(first + 2),
  dev: at(first + 3),
});

/** Where `npm start` puts the services as long as the ports are free. The browser's page knows where they are. */
export const localAddresses: Addresses = {
  services: {
    content: environments(4101),
    profile: { ...environments(4106), dev2: at(4110) },
    subscriptions: environments(4111),
    configuration: environments(4115),
    weather: environments(4120),
    traffic: environments(4124),
    sport: environments(4128),
    markets: environments(4132),
    specialProjects: environments(4136),
  },
  identity: at(4105),
  site: at(4119),
  sisterSites: {},
  remoteConfig: `${at(4140)}/remote-config`,
  recorder: at(4141),
  ads: at(4142),
  push: at(4143),
  recommendations: at(4144),
  editions: at(4145),
  payments: at(4146),
  comments: `${at(4147)}/graphql`,
  commentsStaging: `${at(4148)}/graphql`,
};

/**
 * Goes into both Play Store links and the AppGallery app link. The AppGallery web link carries an
 * id of its own, so a change here doesn't reach it.
 */
const packageId = 'com.korvane.zentora';
/**
 * Digits only, kept as text: the two App Store links put "id" in front themselves, and the bare
 * number is also handed out as a setting.
 */
const appStoreId = '1600000001';

/** Made-up numbers, two for each step. */
const tracking = Object.fromEntries(
  subscriptionSteps.map((step, index) => [
    step,
    { activity: String(7_100_001 + index), segment: String(8_200_001 + index) },
  ]),
) as Deployment['ads']['tracking'];

/** The local services' settings. Ids, mailboxes and numbers are made up. */
export const localDeployment = (addresses: Addresses): Deployment => {
  // One web server answers for all sites. Names below "localhost" lead to this machine and keep the sites apart.
  const site = (name: SiteName) =>
    addresses.sisterSites[name] ?? addresses.site.replace(/:\/\/[^:/]+/, `://${name.toLowerCase()}.localhost`);

  // Harmless copies of what articles embed from elsewhere.
  const outside = (host: string) => `${addresses.site}/outside/${host}`;

  // A sister site's own address wins; otherwise only the host is swapped and scheme and port stay,
  // so communityNewspapers with the site on port 4119 becomes communitynewspapers.localhost, still
  // on 4119. For the web domains the pattern cuts the scheme and a port at the very end, leaving
  // stelvon.localhost; it needs its g flag to remove both, and a path after the port would keep
  // the port in. Tracking numbers follow the order of the steps: LandingPage gets 7100001 and
  // 8200001, Success as the eighth 7100008 and 8200008, so a step inserted between them renumbers
  // those after it.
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
    industryBody: `${addresses.site}/digital-press-guild`,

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
    comments: { live: addresses.comments, staging: addresses.commentsStaging },
    paymentScript: `${addresses.payments}/hosted-page-1.3.1.js`,
    listenToArticlesDemo: `${addresses.site}/audio/listen-to-articles.mp3`,
    contentNetwork: addresses.site,
    outsidePath: '/ravelport/',

    ads: {
      networkCode: '8900146',
      trackingHost: addresses.ads,
      tracking,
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
      facebook: outside('facebook'),
      infogram: outside('infogram'),
      infogramEmbed: outside('infogram'),
      instagram: outside('instagram'),
      instagramEmbed: outside('instagram'),
      soundcloud: outside('soundcloud'),
      tiktok: outside('tiktok'),
      twitter: outside('twitter'),
      venngage: outside('venngage'),
      youtube: outside('youtube'),
    },
  };
};
