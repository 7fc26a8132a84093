/*
 * Describes the product's own site as nested tables and flattens them into rows of the site tree.
 * The tables hold what departs from the rule; withTabs derives the remaining ids, paths and titles
 * from the enclosing site. The order in the tables is the order of the tabs.
 */
import { deployment } from '../../../../deployments';
import type { SitemapEntry } from '../types';
import { type Section, withTabs } from './siteRows';

/** Addresses of sections are written without their scheme. */
export const hostOf = (site: string) => site.replace(/^.*:\/\//, '');

/**
 * The templates below add the slash, so the deployment's address must not end in one.
 */
const host = hostOf(deployment.addresses.site);
/**
 * Schedule, results and standings lie one level deeper on the web than in the tabs. Derived from
 * Motorsport, the first would be /sport/motorsport/schedule/, without formulaone.
 */
const formulaOne = `${host}/sport/motorsport/formulaone/`;

/**
 * The root that every row below starts from: rowsOf spreads the enclosing site into each section,
 * so a colour or field set here reaches all of them unless a section sets its own. The empty
 * children are replaced in the copy that withTabs returns.
 */
const zentora: SitemapEntry = {
  id: 'zentora',
  name: 'Zentora',
  url: '/zentora/',
  adZone: '/zentora/',
  contentUrl: `${host}/zentora/`,
  type: 'site',
  parent: null,
  color: '#212121',
  tintColor: '#212121',
  backgroundColor: '#FFFFFF',
  categorySelectorTheme: {
    activeTextColor: '#212121',
    activeIndicatorColor: '#dd1f26',
    inActiveTextColor: '#21212199',
    backgroundColor: '#fff',
  },
  children: [],
};

/**
 * Keeps small letters and digits only: 'KwaZulu-Natal' gives kwazulunatal, 'One-day' gives oneday.
 * Renaming a section therefore also changes its id and addresses, unless it is written out with
 * its own word.
 */
const sections = (...names: string[]): Section[] =>
  names.map((name) => ({ name, word: name.toLowerCase().replace(/[^a-z0-9]/g, '') }));

/**
 * The adZone is given because the one derived from this url would be /Zentora/Topstories/Mobile/.
 */
const home: Section = {
  word: 'topstories',
  name: 'Top Stories',
  url: '/zentora/topstories/mobile/',
  adZone: '/Zentora/TopStories/',
  contentUrl: `${host}/Zentora/TopStories/`,
  seoTitle: 'Mobile Top Stories | Zentora',
  isHomepage: true,
};

const news = sections(
  'Gauteng',
  'Western Cape',
  'KwaZulu-Natal',
  'Eastern Cape',
  'Free State',
  'Limpopo',
  'Mpumalanga',
  'North West',
  'Northern Cape',
  'Courts',
  'Education',
);

/**
 * Fields given in a table are spread last, so the type of Jobs replaces the derived 'category'.
 */
const business: Section[] = [
  ...sections('Companies', 'Economy', 'Markets', 'Energy', 'Technology', 'Property', 'Farming', 'Your Money'),
  {
    word: 'jobs',
    name: 'Jobs',
    type: 'webview',
    url: `${deployment.sites.outsideSection}/`,
    contentUrl: `${deployment.sites.outsideSection}/`,
  },
];

/**
 * A section with tabs gets a Top Stories tab ahead of the listed ones: Rugby yields
 * zentorasportrugby, then zentorasportrugbytopstories, then zentorasportrugbytests.
 */
const sport: Section[] = [
  { word: 'rugby', name: 'Rugby', tabs: sections('Tests', 'Provincial', 'Sevens', 'Women', 'Clubs') },
  { word: 'cricket', name: 'Cricket', tabs: sections('Tests', 'One-day', 'T20', 'Women', 'Clubs') },
  { word: 'soccer', name: 'Soccer', tabs: sections('Local', 'Africa', 'International', 'Women') },
  {
    word: 'motorsport',
    name: 'Motorsport',
    tabs: [
      { word: 'formulaone', name: 'Formula One', url: '/sport/formulaone/' },
      { word: 'schedule', name: 'F1 Schedule', contentUrl: `${formulaOne}schedule/` },
      { word: 'results', name: 'F1 Results', contentUrl: `${formulaOne}results/` },
      { word: 'standings', name: 'F1 Standings', contentUrl: `${formulaOne}Driverstandings/` },
    ],
  },
  { word: 'school', name: 'School Sport', tabs: sections('Rugby', 'Netball', 'Athletics', 'Water Polo') },
  ...sections('Tennis', 'Swimming', 'Athletics', 'Golf'),
];

/**
 * Tabs take over the addresses of Health, so Body has the url /vitorin/body/. The ids still follow
 * the place in the tree, as in zentoralifehealthbody, so moving the section changes them.
 */
const life: Section[] = [
  ...sections('Food'),
  { word: 'travel', name: 'Travel', tabs: sections('Weekends Away', 'Camping', 'Abroad', 'Trains') },
  {
    // The group's health title: its experts answer on a page of its own.
    word: 'health',
    name: 'Health',
    url: '/vitorin/',
    contentUrl: `${hostOf(deployment.sites.korvane)}/vitorin/`,
    tabs: [
      { word: 'experts', name: 'Ask the Experts', contentUrl: `${hostOf(deployment.sites.korvane)}/vitorin/Experts/` },
      ...sections('Body', 'Mind', 'Children'),
    ],
  },
  { word: 'home', name: 'Home', tabs: sections('Garden', 'Repairs', 'Pets') },
  { word: 'culture', name: 'Culture', tabs: sections('Books', 'Film', 'Music', 'Stage') },
  ...sections('Trends', 'Motoring'),
];

/**
 * A name may recur at another level, since the id holds the whole way down: zentorainvestigations
 * here, zentoraforsubscribersinvestigations below For Subscribers. Within one level it may not,
 * because the site tree is keyed by id.
 */
const tabs: Section[] = [
  home,
  {
    word: 'forsubscribers',
    name: 'For Subscribers',
    url: '/forsubscribers/',
    tabs: sections('Investigations', 'Analysis', 'Long Reads'),
  },
  { word: 'news', name: 'SA News', tabs: news },
  { word: 'business', name: 'Business', tabs: business },
  { word: 'sport', name: 'Sport', url: '/sport/', contentUrl: `${host}/sport/`, tabs: sport },
  ...sections('Politics', 'Investigations'),
  { word: 'life', name: 'Life', url: '/life/', contentUrl: `${host}/life/`, isLifestyle: true, tabs: life },
  { word: 'opinion', name: 'Opinion', tabs: sections('Leaders', 'Columns', 'Letters', 'Cartoons') },
  ...sections('Explainers', 'Climate Future', 'Good News', 'Follow it live', 'Africa', 'World'),
  { word: 'documentaries', name: 'Documentaries', tabs: sections('Short Films', 'Series') },
  { word: 'podcasts', name: 'Podcasts', url: '/Zentora/Podcasts/', tabs: sections('Daily', 'Crime', 'Sport') },
  ...sections('Lotto'),
];

/**
 * Each tab is followed by its own descendants before the next tab begins. A search by name takes
 * the first match, so this order decides which row it finds.
 */
export const mainSite = withTabs(zentora, tabs);
