/*
 * Describes the app's banners and holds their built-in settings. The slot types are the common
 * vocabulary: pages and streams hand an `AdSlotProps`, with its sizes and keywords, down to the
 * component that draws the banner. `adConfig` is built once, when the module loads, from the
 * deployment's site address and network code. `AdsManager` reads it in place of the
 * configuration's `ads` when that is missing; the two are not merged.
 */
import { deployment } from '../../deployments';
import type { SitemapEntry } from '../core/config';

/** Width, the letter x and height, in points. */
export type AdSize = `${number}x${number}`;
/** Targeting pairs in their order. Every value is sent as text, a list as its items joined by commas. */
export type AdKeywords = [key: string, value: string | boolean | string[]][];

/** What the configuration says about a banner's place. */
export interface AdSlotProps {
  name?: string;
  /**
   * Order matters: the container of a stream's banner takes its height from the first, so
   * `['300x250', '300x600']` makes a place 250 high.
   */
  sizes?: AdSize[];
  keywords?: AdKeywords;
  fullWidth?: boolean;
  fixed?: boolean;
  adaptive?: boolean;
  /**
   * Becomes the last part of an article's zone, its own slashes taken out: `plenvo` after the zone
   * `/news` gives `/news/plenvo`.
   */
  zoneSuffix?: string;
}

/** In an article's text: after a given paragraph, or after so many characters since the slot before. */
export interface BodyAdSlot extends AdSlotProps {
  paragraph?: number;
  precedingCharacterCount?: number;
}

export interface AdPage {
  /**
   * Either a full path or one below the root. `AdsManager` tells them apart by the network code in
   * the text, so `/vitorin/experts` gets the root in front.
   */
  adZone: string;
  contentUrl: string;
  name: string;
  url?: string;
  section?: string;
  sizes?: AdSize[];
}

export interface FormulaOnePage {
  adUnit: string;
  contentUrl: string;
}

/** The configuration's `ads`. A remote value replaces it whole, so expect any part to be missing. */
export interface AdConfig {
  /**
   * Doesn't fall back to the value below: without a remote `ads` banners stay off, unless the
   * manager's own switch is set, though their sizes still come from `adConfig`.
   */
  enabled: boolean;
  rootAdZone: string;
  testAdZone: string;
  appKeywords: AdKeywords;
  article: { body?: BodyAdSlot[]; end?: AdSlotProps; footer?: AdSlotProps };
  liveArticle: { body?: AdSlotProps };
  lockedArticle: { cta?: AdSlotProps };
  polar: AdSlotProps;
  stickyBanners: AdSlotProps;
  /**
   * `initial` serves the first rectangles of a stream, then `repeat` goes round. With the two and
   * three entries below, index 4 reads `repeat[(4 - 2) % 3]`, the 300x600, and index 5 starts
   * again at `repeat[0]`. An empty `initial` means no rectangles, whatever `repeat` holds.
   */
  streamMrecSizes: { initial?: AdSize[][]; repeat?: AdSize[][] };
  streamAds: AdSlotProps;
  streamAdSizes: AdSize[];
  weather: AdSlotProps;
  weatherStream: Pick<SitemapEntry, 'adZone' | 'contentUrl' | 'name' | 'url' | 'id' | 'children' | 'type'>;
  traffic: AdPage;
  experts: AdPage;
  formulaOne: {
    adZone: string;
    name: string;
    url: string;
    results: FormulaOnePage;
    schedule: FormulaOnePage;
    standings: FormulaOnePage;
  };
  matricResults: AdPage;
  isAndroidFocusingDescendants: boolean;
  mrecRepeatCount: number;
  streamWidgets?: { matricResults?: AdSlotProps };
}

const { site } = deployment.addresses;
/** Begins every full ad unit path. */
export const networkPrefix = `/${deployment.ads.networkCode}/`;
const root = `${networkPrefix}Halvex/Mobile-App-Zentora/`;

/**
 * The unit already contains the network code, so `resolveAdZone` puts no root in front, and it
 * stays the same while the test zone is switched on.
 */
const formulaOnePage = (unit: string, path: string): FormulaOnePage => ({
  adUnit: `${root}Sport/Motorsport/FormulaOne/${unit}`,
  contentUrl: `${site}/sport/motorsport/formulaone/${path}`,
});

const laterInBody = (name: string): BodyAdSlot => ({
  name,
  precedingCharacterCount: 1800,
  sizes: ['300x250'],
  keywords: [],
});

export const adConfig: AdConfig = {
  enabled: true,
  rootAdZone: root,
  testAdZone: `${networkPrefix}Halvex/Mobile-App-Test/`,
  appKeywords: [['PolarTemplate', 'Zentora']],
  article: {
    body: [
      { name: 'mrec1', paragraph: 4, sizes: ['300x250', '345x256'], keywords: [] },
      { name: 'mrec2', paragraph: 8, sizes: ['300x250', '300x600'], keywords: [] },
      ...['mrec3', 'mrec4', 'mrec5', 'mrec6'].map(laterInBody),
    ],
    end: { name: 'text_link', fullWidth: true, sizes: ['250x60'], keywords: [] },
    footer: { name: 'mrec_bottom', sizes: ['300x250'], keywords: [] },
  },
  liveArticle: {
    body: { name: 'mrec1', sizes: ['345x256', '300x250', '300x600', '336x280', '320x100', '300x50'], keywords: [] },
  },
  lockedArticle: { cta: { name: 'plenvo_article', sizes: ['300x250'], zoneSuffix: 'plenvo' } },
  polar: { fullWidth: true, sizes: ['250x156'], fixed: true },
  stickyBanners: { keywords: [['kw', 'top']], sizes: ['320x50'] },
  streamMrecSizes: { initial: [['300x250'], ['300x600']], repeat: [['300x250'], ['300x250'], ['300x600']] },
  streamAds: { adaptive: false, fixed: true },
  streamAdSizes: ['300x250', '300x600', '300x50', '320x100', '336x280'],
  weather: { name: 'mrec1', sizes: ['300x250', '300x600', '325x50', '300x50', '320x100', '336x280'], keywords: [] },
  weatherStream: {
    id: 'configweatherstream',
    name: 'Weather',
    url: 'Weather',
    adZone: '/profile/Weather',
    contentUrl: `${site}/weather/`,
    type: 'site',
    children: [],
  },
  traffic: {
    name: 'Sticky',
    adZone: 'Zentora/profile/traffic',
    contentUrl: `${site}/profile/traffic`,
    url: `${site}/profile/traffic`,
  },
  experts: { name: 'Experts', section: 'Experts', adZone: '/vitorin/experts', contentUrl: `${site}/vitorin/experts` },
  formulaOne: {
    adZone: '/FormulaOne',
    name: 'FormulaOne',
    url: 'FormulaOne',
    results: formulaOnePage('Results', 'results'),
    schedule: formulaOnePage('Schedule', 'schedule'),
    standings: formulaOnePage('Standings', 'teamsanddrivers'),
  },
  matricResults: {
    name: 'matric-results-submission',
    adZone: `${root}Zentora`,
    contentUrl: `${site}/Zentora`,
    url: `${site}/Zentora`,
    sizes: ['278x100'],
  },
  isAndroidFocusingDescendants: true,
  mrecRepeatCount: 300,
};
