import { deployment } from '../../../../deployments';
import type { SitemapEntry } from '../types';
import { hostOf } from './mainSite';
import { type Section, withTabs } from './siteRows';

/** The group's publications with sections of their own, in the order in which they are shown. */
export const publications = [
  { id: 'ravelport', name: 'Ravelport', backgroundColor: '#000', sections: ['News', 'Politics', 'Voices'] },
  {
    id: 'brisel',
    name: 'Brisel',
    backgroundColor: '#de2830',
    sections: ['Food', 'Books', 'Travel', 'Family', 'Home', 'Health', 'Style'],
  },
  { id: 'merrowin', name: 'Merrowin', backgroundColor: '#fff', sections: ['Garden', 'Rooms', 'Repairs'] },
  { id: 'tolvane', name: 'Tolvane', backgroundColor: '#fff', sections: ['Camping', 'Trails', 'Gear'] },
];

const isMagazineSite = ({ id }: { id: string }) => id === 'brisel';

/** The magazine's columnist answers on a sister title's site. */
const adviceColumn: Section = {
  word: 'advice',
  name: 'Ask Marike',
  contentUrl: `${hostOf(deployment.sites.stelvon)}/telvara/kundiges/`,
};

/** All markets, at the address under which a sister title has them. */
const markets: Section = {
  word: 'markets',
  name: 'Markets',
  contentUrl: `${hostOf(deployment.sites.gravelo)}/markte/`,
};

const publicationSite = ({ id, name, backgroundColor, sections }: (typeof publications)[number]) => {
  const color = backgroundColor === '#fff' ? '#212121' : '#FFFFFF';
  const site: SitemapEntry = {
    id,
    name,
    url: `/${id}/`,
    adZone: `/${name}/`,
    contentUrl: `${hostOf(deployment.sites.magazines)}/${id}/`,
    type: 'site',
    parent: null,
    color,
    tintColor: color,
    backgroundColor,
    children: [],
    ...(id !== 'ravelport' && { isLifestyle: true }),
  };
  const { url, adZone, contentUrl } = site;
  const first: Section = { id: `publications${id}`, word: '', name: 'Top Stories', url, adZone, contentUrl };
  const tabs = [first, ...sections.map((name) => ({ name, word: name.toLowerCase() }))];
  if (id === 'ravelport') tabs.push(markets);
  return withTabs(site, isMagazineSite(site) ? [...tabs, adviceColumn] : tabs);
};

/** The lifestyle magazine stands next to the product; the others follow. */
export const magazineSite = publications.filter(isMagazineSite).flatMap(publicationSite);
export const otherPublicationSites = publications.filter((title) => !isMagazineSite(title)).flatMap(publicationSite);

/** Towns' newspapers, each of them one stream. */
export const communityNewspapers = [
  'Saldervlei Courier',
  'Oudehoek Gazette',
  'Steenkop Star',
  'Kleinrivier Nuus',
  'Doornspruit Express',
  'Onderdrif Bode',
  'Vinkelberg Herald',
  'Skulpkraal Tyd',
  'Seekatbaai Echo',
  'Langvlerk Mail',
  'Agterkrans Pos',
  'Mopanedrift Voice',
  'Rietkuilsdrif Beacon',
  'Ysterhoogte Record',
  'Rooiklipspruit Nuus',
  'Witdoring Times',
  'Tierkop Tribune',
  'Soutpanspruit Pos',
  'Blinkstrand Weekly',
  'Kanariefontein Stem',
].map((name) => ({ id: name.toLowerCase().replace(' ', ''), name }));

export const communitySites = communityNewspapers.map(
  ({ id, name }, index): SitemapEntry => ({
    id,
    name,
    url: `/${id}/`,
    adZone: `/CommunityNewspapers/${name.replace(' ', '')}/`,
    contentUrl: `${hostOf(deployment.sites.communityNewspapers)}/${id}/`,
    // Discover opens the first as a section, the others as sites.
    type: index === 0 ? 'category' : 'individual_stream',
    parent: null,
    color: '#212121',
    tintColor: '#212121',
    backgroundColor: '#FFFFFF',
    seoTitle: `${name} | Zentora`,
    children: [],
  }),
);
