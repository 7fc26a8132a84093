import { AnalyticsEvents, type AnalyticsParameters, AnalyticsParams } from '../../analytics';
import { configGet, type Drawing, PlatformConstants } from '../../core/config';
import { navigateTo, RouteActions } from '../../navigation';
import { entriesBelow } from './deepNavigation/entries';
import type { DiscoverSectionItemModel, DiscoverSectionModel } from './layout';

export interface Tracked {
  press: () => void;
  analyticsName: string;
  analyticsParams: AnalyticsParameters;
}

const targetOf = ({ data }: DiscoverSectionItemModel) => data?.value ?? '';

/** Under this name a section's tiles are counted. */
const containerOf = ({ id, title }: DiscoverSectionModel) => (title.type === 'text' ? title.value : id);

/** What a press on a tile tells, where its item has no wishes of its own. */
const defaultEvent = (item: DiscoverSectionItemModel, section: DiscoverSectionModel): [string, AnalyticsParameters] => {
  const value = targetOf(item);
  const own = PlatformConstants.instance.featureAnalyticsNamesMap[value];
  const container = { [AnalyticsParams.CONTAINER]: containerOf(section) };
  switch (item.type) {
    case 'site':
      return [
        own ?? AnalyticsEvents.SITE_LINK,
        { [AnalyticsParams.CONTAINER]: section.id, [AnalyticsParams.SITE_ID]: value },
      ];
    case 'category':
      return [AnalyticsEvents.CATEGORY_LINK, { ...container, [AnalyticsParams.ITEM_ID]: value }];
    case 'feature':
      return [own ?? 'discover_feature_with_no_analytics_name', { ...container, [AnalyticsParams.NAME]: value }];
    default:
      return [AnalyticsEvents.PARTNER_LINK, { ...container, [AnalyticsParams.URL]: value }];
  }
};

export const eventOf = (item: DiscoverSectionItemModel, section: DiscoverSectionModel): Omit<Tracked, 'press'> => {
  const [name, params] = defaultEvent(item, section);
  const container = { [AnalyticsParams.CONTAINER]: containerOf(section) };
  return {
    analyticsName: item.analyticsName || name,
    analyticsParams: item.analyticsParams ? { ...container, ...item.analyticsParams } : params,
  };
};

const logoOf = (key = ''): Drawing | undefined => PlatformConstants.instance.siteLogos[key.toLowerCase()];

/** The drawing of a site's or a section's tile. */
const getImageBasedOnItem = (item: DiscoverSectionItemModel): Drawing | undefined => {
  const { featureIconMap } = PlatformConstants.instance;
  const key = item.image ?? item.id ?? '';
  return featureIconMap[targetOf(item)] ?? logoOf(key) ?? featureIconMap[key];
};

export const imageOf = (item: DiscoverSectionItemModel): Drawing | undefined => {
  const { featureIconMap } = PlatformConstants.instance;
  if (item.type === 'feature') return featureIconMap[targetOf(item)];
  if (item.type === 'link') return item.image ? (logoOf(item.image) ?? featureIconMap[item.image]) : undefined;
  return getImageBasedOnItem(item);
};

const entryById = (id = '') => {
  const { sitemap } = configGet();
  return Object.hasOwn(sitemap, id) ? sitemap[id] : undefined;
};
const entryOf = (item: DiscoverSectionItemModel) => entryById(targetOf(item));

/** What a tile that shows a logo alone is called. The logo goes by the item's id, and so does its name. */
export const nameOf = (item: DiscoverSectionItemModel) =>
  item.text || (entryById(item.id) ?? entryOf(item))?.name || item.id || '';

/** Where a site or section has sections of its own, a second button on the tile lists them. */
export const getEllipsisTypeForSiteOrCategory = (item: DiscoverSectionItemModel): Tracked | undefined => {
  const entry = entryOf(item);
  if (!entry || entriesBelow(entry).length === 0) return undefined;
  return {
    press: () => navigateTo(RouteActions.SiteDeepNavigation(entry)),
    analyticsName: AnalyticsEvents.SITE_DEEP_NAV_LINK,
    analyticsParams: {
      [AnalyticsParams.BREADCRUMB]: entry.url,
      [AnalyticsParams.SITE_ID]: entry.id,
      [AnalyticsParams.CONTAINER]: item.id ?? '',
    },
  };
};

/** A site, or a section with sections of its own, opens as a site; any other section as a tab of its site. */
export const onPressForSiteOrCategory = (item: DiscoverSectionItemModel) => {
  const value = targetOf(item);
  const parent = item.data?.parent;
  const isSite = parent === undefined || getEllipsisTypeForSiteOrCategory(item) !== undefined;
  // Without a site (null) the section is looked for on the present one.
  navigateTo(RouteActions.Home(isSite ? { siteId: value } : { siteId: parent ?? undefined, selectedStream: value }));
};
