// Not from the folder's index, which asks this file whether a test build shows adverts.
import { configGet } from '../core/config/access';
import { categoryByUrl } from '../core/config/siteIndex';
import { type AdConfig, type AdKeyword, type AdSize, type AdSlotProps, adConfig, networkPrefix } from './adConfig';

const networkCode = networkPrefix.replaceAll('/', '');

/** Renewed for each page view and each refreshed stream. */
export const setCorrelator = () => ({ type: 'ads/SET_CORRELATOR' });

/** What the places of the app's banners ask for: whether there are any, their unit paths and their sizes. */
class AdsManager {
  stickyDisabled = false;
  loadTestAdsZone = false;

  get config(): Partial<AdConfig> {
    return configGet().ads ?? adConfig;
  }

  private switched?: boolean;

  get enabled(): boolean {
    return this.switched ?? Boolean(configGet().ads?.enabled);
  }

  /** Once set, it holds for the rest of the process. */
  set enabled(isOn: boolean) {
    this.switched = isOn;
  }

  get streamAdProps(): AdSlotProps {
    return { ...this.config.streamAds };
  }

  get stickyBannerProps() {
    const flat = { marginTop: 0, marginBottom: 0 };
    return {
      adCustomStyles: flat,
      containerCustomStyles: flat,
      name: 'sticky',
      startsCollapsed: true,
      ...this.config.stickyBanners,
    };
  }

  polarAdProps(keywords: AdKeyword[]): AdSlotProps {
    return { fullWidth: true, ...this.config.polar, keywords };
  }

  /** The sizes of a stream's rectangle by its place from 0; nothing when there is none at that place. */
  getMrecSizes(index: number): AdSize[] | null {
    const { initial = [], repeat = [] } = this.config.streamMrecSizes ?? {};
    if (initial.length === 0) return null;
    if (index < initial.length) return initial[index] ?? null;
    return repeat[(index - initial.length) % repeat.length] ?? null;
  }

  /** The ad unit path of a zone or of a section's url. */
  resolveAdZone(zoneOrUrl = ''): string {
    const zone = categoryByUrl(zoneOrUrl)?.adZone ?? zoneOrUrl;
    const root = (this.loadTestAdsZone ? this.config.testAdZone : this.config.rootAdZone) ?? '';
    if (!zone) return root;
    const path = zone.includes(networkCode) ? `/${zone}/` : `/${root}/${zone}/`;
    return path.replace(/\/{2,}/g, '/');
  }

  contentUrlForStream(url: string): string {
    const section = categoryByUrl(url);
    if (section) return section.contentUrl;
    return configGet().markets?.find((market) => market.url === url)?.contentUrl || '';
  }
}

let switched: boolean | undefined;

export const AdManager = new AdsManager();
