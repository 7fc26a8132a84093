// The local services begin their layout with this one, so it loads nothing of the running app.
import type { Deployment } from '../../../deployments';
import type { AnalyticsEvents } from '../../analytics';
import { communityNewspapers, publications } from '../../core/config/product';

/**
 * With 'as const' the values keep their literal types, from which ValueOf makes the union 'image'
 * | 'text'. A section with an image as title is counted by its id, since there are no words to
 * count it by.
 */
export const DiscoverSectionTitleType = { Image: 'image', Text: 'text' } as const;
/**
 * The type decides how data.value is read: as an id for a site or category, a key of
 * featureActions for a feature, and an address for a link. It also chooses the default event and
 * where the drawing is looked up.
 */
export const DiscoverSectionItemType = {
  Site: 'site',
  Category: 'category',
  Feature: 'feature',
  Link: 'link',
  Empty: 'empty',
} as const;
export const DiscoverSectionItemLayout = { Square: 'square', Rectangle: 'rectangle' } as const;

/**
 * Gives the union of an object's values, so a new entry in one of the constants above widens the
 * matching field of the models by itself.
 */
type ValueOf<T> = T[keyof T];

export interface DiscoverSectionItemData {
  /** A site's or section's id, a feature's key or an address. */
  value: string;
  /** The site that holds the section as a tab; without it the entry opens as a site of its own. */
  parent?: string;
  /**
   * True hands the address to the system; false or absent sends it through the app's own deep
   * links.
   */
  isExternal?: boolean;
}

/** One tile. */
export interface DiscoverSectionItemModel {
  /**
   * More than a label: without an image it is the key for the logo of a site or category, and
   * without text it leads to the name of the tile.
   */
  id?: string;
  type: ValueOf<typeof DiscoverSectionItemType>;
  layout?: ValueOf<typeof DiscoverSectionItemLayout>;
  /**
   * When absent or empty, nameOf takes the name of the sitemap entry under the id, then of the one
   * under data.value, and at last the id itself.
   */
  text?: string;
  textStyle?: object;
  color?: string;
  backgroundColor?: string;
  /** The key of a logo or a feature's drawing. */
  image?: string;
  imageUrl?: string;
  tagText?: string;
  isSubscriberOnly?: boolean;
  hideEllipsis?: boolean;
  /**
   * Replaces the name of the default event; an empty string counts as absent.
   */
  analyticsName?: string;
  /**
   * Replaces the default parameters as a whole instead of adding to them. Only the container is
   * filled in, and a container given here wins over that.
   */
  analyticsParams?: Record<string, string>;
  /**
   * Without data the target of the tile is an empty string.
   */
  data?: DiscoverSectionItemData;
}

export interface DiscoverSectionModel {
  /**
   * Site tiles are counted under this id even when the title is text, so renaming it changes their
   * events.
   */
  id: string;
  title: { type: ValueOf<typeof DiscoverSectionTitleType>; value: string };
  items: DiscoverSectionItemModel[];
}

const WHITE = '#FFFFFF';

/**
 * Makes sections with a text title only; one with an image as title has to be written out as a
 * model.
 */
export const section = (id: string, title: string, items: DiscoverSectionItemModel[]): DiscoverSectionModel => ({
  id,
  title: { type: 'text', value: title },
  items,
});

/**
 * The parent matters for a section with nothing below it, which opens as a tab of that site. Food
 * names 'zentoralife' and so opens as a tab of Life, while the others here fall back to the main
 * site.
 */
const category = (id: string, text: string, value: string, parent = 'zentora'): DiscoverSectionItemModel => ({
  id,
  type: 'category',
  layout: 'rectangle',
  text,
  backgroundColor: '#fff',
  data: { value, parent },
});

/**
 * One id serves as the tile's id and as its target: feature('weather', 'Weather') has 'weather' in
 * both. It must match a key of featureActions exactly, including case, or the press finds no
 * action.
 */
export const feature = (id: string, text: string): DiscoverSectionItemModel => ({
  id,
  type: 'feature',
  text,
  backgroundColor: '#FFF',
  data: { value: id },
});

/**
 * The tile carries no event of its own, so it is counted as a partner link with its address,
 * unless a caller adds a name as project does.
 */
const link = (id: string, text: string, value: string): DiscoverSectionItemModel => ({
  id,
  type: 'link',
  layout: 'rectangle',
  text,
  backgroundColor: WHITE,
  data: { isExternal: false, value },
});

type Sites = Deployment['sites'];

/**
 * The id is also the folder in the address: 'seapath' gives '/seapath/index.html' below the
 * special projects. The name comes after the spread and turns the partner event into a site event.
 * It is a literal checked against the constant's type, since importing the value would load
 * analytics along with the layout.
 */
const project = (sites: Sites, id: string, text: string): DiscoverSectionItemModel => ({
  ...link(id, text, `${sites.specialProjects}/${id}/index.html`),
  analyticsName: 'site_link' satisfies typeof AnalyticsEvents.SITE_LINK,
});

/**
 * The id is the last part of the address, so 'roadtrip' leads to '/roadtrip/' below the partner
 * content; changing an id changes where its tile goes.
 */
const campaign = (sites: Sites, id: string, text: string) => link(id, text, `${sites.partnerContent}/${id}/`);

/**
 * The id does three jobs: it names the tile, picks the address from sites and is the key of the
 * drawing. The union limits it to three keys of sites. There is no text, so the tile depends on
 * that drawing being found.
 */
const partner = (sites: Sites, id: 'jobs' | 'property' | 'vehicles'): DiscoverSectionItemModel => ({
  id,
  type: 'link',
  image: id,
  backgroundColor: WHITE,
  data: { isExternal: false, value: `${sites[id]}/` },
});

/** The Discover tab as the app ships it. */
export const discoverLayoutOf = ({ addresses, sites }: Deployment): DiscoverSectionModel[] => [
  section('zentora', 'Sections', [
    category('news', 'SA News', 'zentoranews'),
    category('business', 'Business', 'zentorabusiness'),
    category('sports', 'Sport', 'zentorasport'),
    category('investigations', 'Investigations', 'zentorainvestigations'),
    category('politics', 'Politics', 'zentorapolitics'),
    category('life', 'Life', 'zentoralife'),
    category('opinion', 'Opinion', 'zentoraopinion'),
    category('food', 'Food', 'zentoralifefood', 'zentoralife'),
    category('explainers', 'Explainers', 'zentoraexplainers'),
    category('climatefuture', 'Climate Future', 'zentoraclimatefuture'),
    category('goodnews', 'Good News', 'zentoragoodnews'),
    category('followItLive', 'Follow it live', 'zentorafollowItLive'),
    category('africa', 'Africa', 'zentoraafrica'),
    category('world', 'World', 'zentoraworld'),
    category('documentaries', 'Documentaries', 'zentoradocumentaries'),
    category('lotto', 'Lotto', 'zentoralotto'),
  ]),
  section(
    'Publications',
    'Publications',
    publications.map(({ id, backgroundColor }) => ({
      id,
      type: 'site',
      layout: 'rectangle',
      backgroundColor,
      data: { value: `publications${id}`, parent: id },
    })),
  ),
  section('Features', 'Features', [
    feature('newsletters', 'Newsletters'),
    {
      id: 'podcasts',
      type: 'site',
      text: 'Podcasts',
      backgroundColor: '#FFF',
      data: { value: 'zentorapodcasts', parent: 'zentora' },
    },
    feature('markets', 'Markets'),
    feature('bookmarks', 'Bookmarks'),
    feature('games', 'Games'),
    feature('sharedArticles', 'Shared Articles'),
    feature('comments', 'Comments'),
    feature('listenToArticles', 'Listen to Articles'),
    feature('epublications', 'e-Editions'),
    feature('weather', 'Weather'),
    feature('traffic', 'Traffic'),
  ]),
  section('SpecialProjects', 'Special Projects', [
    project(sites, '19schools', '19 Schools'),
    project(sites, 'lastshift', 'The Last Shift'),
    project(sites, 'waterbill', 'Where the Water Goes'),
    project(sites, 'seapath', 'The Sea Path'),
  ]),
  section(
    'CommunityNewspapers',
    'Community Newspapers',
    communityNewspapers.map(({ id }, index) => ({
      id,
      type: index === 0 ? 'category' : 'site',
      backgroundColor: '#fff',
      data: { value: id },
    })),
  ),
  section('PartnerContent', 'Partner Content', [
    campaign(sites, 'smartsaving', 'Smart Saving'),
    campaign(sites, 'solarathome', 'Solar at Home'),
    campaign(sites, 'smallbusiness', 'Small Business, Big Plans'),
    campaign(sites, 'firsthome', 'Your First Home'),
    campaign(sites, 'healthyheart', 'A Healthy Heart'),
    campaign(sites, 'roadtrip', 'Road Trip Ready'),
    campaign(sites, 'backtoschool', 'Back to School'),
    link('pressOffice', 'Press Office', `${addresses.site}/zentora/pressoffice`),
    link('partnerContent', 'Partner Content', `${addresses.site}/zentora/partnercontent`),
  ]),
  section('Partners', 'Partners', [partner(sites, 'jobs'), partner(sites, 'property'), partner(sites, 'vehicles')]),
];
