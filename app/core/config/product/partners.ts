import { deployment } from '../../../../deployments';
import { subscriptionSteps } from '../../../../deployments/types';
import type { ConfigDocument } from '../types';

const { ads, audiences, recommendations, sites, addresses } = deployment;

/** Of each step of the subscription flow one address that counts it and one that remembers the reader for adverts. */
export const trackingPixels = Object.fromEntries(
  subscriptionSteps.flatMap((step) => {
    const { activity, segment } = ads.tracking[step];
    return [
      [`subscription${step}Activity`, `${ads.trackingHost}/activity;xsp=${activity}`],
      [
        `subscription${step}Audience`,
        `${ads.trackingHost}/activity;dc_iu=/${ads.networkCode}/DFPAudiencePixel;dc_seg=${segment}`,
      ],
    ];
  }),
) as ConfigDocument['trackingPixels'];

// Placeholders: each request puts the real value in their place.
const clientId = 'LOTAME_CLIENT_ID_EMBEDDED_KEY';
const audiencesClientId = 'AUDIENCES_CLIENT_ID_EMBEDDED_KEY';
const deviceType = 'LOTAME_DEVICE_TYPE_EMBEDDED_KEY';
const adId = 'LOTAME_EMBEDDED_AD_ID_KEY';

export const lotame: ConfigDocument['lotame'] = {
  clientId: audiences.clientId,
  audienceSegmentsClientId: audiences.segmentsClientId,
  pageViewKey: 'page_view',
  sessionStartKey: 'session_start',
  clientIdEmbeddedKey: clientId,
  audiencesClientIdEmbeddedKey: audiencesClientId,
  deviceTypeEmbeddedKey: deviceType,
  adIdEmbeddedKey: adId,
  egressUrl: `${audiences.host}/5/c=${clientId}/e=app/ua=${deviceType}/uid=${adId}`,
  audienceSegmentsUrl: `${audiences.host}/5/c=${audiencesClientId}/ua=${deviceType}/uid=${adId}`,
  deviceType: { gms: 'gaid', huawei: 'sha-1', ios: 'idfa' },
};

export const outbrainV2: ConfigDocument['outbrainV2'] = {
  enabledByOS: { android: true, ios: true },
  widgetIDByOS: { android: 'MB_10', ios: 'MB_11' },
  appKeyByOS: recommendations.appKey,
  disabledSites: [],
};

const escapeDots = (host: string) => host.replaceAll('.', '\\.');

/** Matches pages below a path of a site, under any of its sub-domains. */
const pages = (site: string, path = '') => {
  const address = escapeDots(site.replace(/^.*:\/\/(www\.)?/, '')) + path;
  return String.raw`((http|https):\/\/){1}(([\w]+)\.)*(${address})`;
};

const promotions = [
  pages(addresses.site, '/subscription/promotion/(.*)'),
  pages(sites.stelvon, '/intekening/promosie/(.*)'),
  pages(sites.gravelo, '/intekening/promosie/(.*)'),
];

/** Which links leave the app, on which devices. */
export const deeplink: ConfigDocument['deeplink'] = {
  bypassOpenExternally: [],
  navigateLinkToRoute: { newsletters: [] },
  openExternally: {
    android: [],
    ios: promotions,
    huawei: promotions,
    shared: [pages(sites.stelvon), pages(sites.gravelo), pages(addresses.site, `${deployment.outsidePath}(.*)`)],
  },
};
