import { v4 as uuid } from 'uuid';
import { device } from '../../../platform/device';
import { getUser, isSubscribed, isSuspended } from '../../auth/reader';
import { getState } from '../../core';
// Not from the folder's index, which asks this file whether a test build shows adverts.
import { categoryByUrl, configGet } from '../../core/config';
import { type AdConfig, type AdKeywords, type AdSize, type AdSlotProps, adConfig, networkPrefix } from '../adConfig';
import { selectAudienceSegments } from '../audience/slice';
import { Analytics } from '../dispatcher/Analytics';
import { debugToast } from '../dispatcher/debugToast';

const networkCode = networkPrefix.replaceAll('/', '');
const flat = { marginTop: 0, marginBottom: 0 };
const yesOrNo = (answer: unknown) => (answer ? 'y' : 'n');

/** The values of the targeting key "pagetype". */
export const AdPageTypes = { Article: 'article', Category: 'category', Games: 'games', Homepage: 'homepage' } as const;

/** What the places of the app's banners ask for: whether there are any, their unit paths, sizes and keywords. */
class AdsManager {
  // Switched by the debug tools.
  /** Shows over each banner what was asked for and what came. */
  debug = false;
  loadTestAdsZone = false;
  stickyDisabled = false;
  showAdvertRequestsOnScreen = false;

  /** Ties the requests of one page view together. */
  private correlator = Date.now();
  private switched?: boolean;

  get enabled(): boolean {
    return this.switched ?? Boolean(configGet().ads?.enabled);
  }

  /** Once set, it holds for the rest of the process. */
  set enabled(isOn: boolean) {
    this.switched = isOn;
  }

  get config(): Partial<AdConfig> {
    return configGet().ads ?? adConfig;
  }

  get rootAdZone(): string {
    return this.config.rootAdZone ?? '';
  }

  get testAdZone(): string {
    return this.config.testAdZone ?? '';
  }

  get markets() {
    return configGet().markets ?? [];
  }

  get weatherStream(): Partial<AdConfig['weatherStream']> {
    return configGet().ads?.weatherStream ?? {};
  }

  get weatherAdProps(): AdSlotProps {
    return { ...this.config.weather };
  }

  get streamAdProps(): AdSlotProps {
    return { ...this.config.streamAds };
  }

  get stickyBannerProps() {
    return {
      adCustomStyles: flat,
      containerCustomStyles: flat,
      name: 'sticky',
      startsCollapsed: true,
      ...this.config.stickyBanners,
    };
  }

  polarAdProps(keywords: AdKeywords): AdSlotProps {
    return { fullWidth: true, ...this.config.polar, keywords };
  }

  getCorrelatorString() {
    return String(this.correlator);
  }

  resetCorrelator() {
    this.correlator = Date.now();
  }

  getLegacyUserType() {
    const user = getUser(getState());
    if (!user) return 'Anonymous';
    return isSubscribed(user) ? 'Paid' : 'Free';
  }

  /** What every request tells of the app, its reader and the page view. Slots add their own behind it. */
  getKeywords(): AdKeywords {
    const user = getUser(getState());
    return [
      ...(user ? ([['user_id', user.uid]] satisfies AdKeywords) : []),
      ['page_view_uuid', Analytics.currentScreen?.pageViewUUID || uuid()],
      ['platform', 'App'],
      ['app_version', device.facts().version],
      ['Registered', yesOrNo(user)],
      ['Subscribed', yesOrNo(isSubscribed(user))],
      ['Suspended', yesOrNo(isSuspended(user))],
      ['user_type', this.getLegacyUserType()],
      ['PayU', yesOrNo(user?.claims.zq_legacy_payu)],
      ['correlator', this.getCorrelatorString()],
      ['live', false],
      ['lotame', selectAudienceSegments(getState())],
      ...(this.config.appKeywords ?? []).filter((pair) => pair?.length > 0),
    ];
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
    const section = categoryByUrl(zoneOrUrl);
    const zone = section ? section.adZone : zoneOrUrl;
    const root = this.loadTestAdsZone ? this.testAdZone : this.rootAdZone;
    if (!zone) return root;
    const path = zone.includes(networkCode) ? `/${zone}/` : `/${root}/${zone}/`;
    return path.replace(/\/{2,}/g, '/');
  }

  contentUrlForStream(url: string): string {
    const section = categoryByUrl(url);
    if (section) return section.contentUrl;
    return this.markets.find((market) => market.url === url)?.contentUrl || '';
  }

  private readonly requested = new Set<string>();
  private readonly checkToDisplayResults = debugToast(() => {
    const text = [...this.requested].join('\r\n');
    this.requested.clear();
    return text;
  });

  logAdvertRequested(text: string) {
    if (this.requested.has(text)) return;
    this.requested.add(text);
    if (this.showAdvertRequestsOnScreen) this.checkToDisplayResults();
  }
}

export const AdManager = new AdsManager();
