import { getArticleSummary, isArticleOnSite } from '../../app/article';
import { categoryByContentUrl, configGet } from '../../app/core/config';
import { hostOf } from '../../app/core/config/product/mainSite';
import type { ReduxModule } from '../../app/core/types';
import { URLViewManager } from '../../app/navigation/URLViewManager';
import { deployment } from '../../deployments';

// Which kind of view shows a web address inside the app. Resolvers are asked in this order; urlViews.ts has the views.

// Three pages of the Motorsport section are tables. An entry counts before any resolver.
const formulaOne = `${hostOf(deployment.addresses.site)}/sport/motorsport/formulaone/`;
URLViewManager.registerEntry(`${formulaOne}schedule/`, { viewType: 'f1-schedule' });
URLViewManager.registerEntry(`${formulaOne}results/`, { viewType: 'f1-results' });
URLViewManager.registerEntry(`${formulaOne}Driverstandings/`, { viewType: 'f1-standings' });

// The sister titles' experts, and one columnist.
for (const [site, path, viewType] of [
  ['korvane', '/vitorin/Experts/', 'experts'],
  ['stelvon', '/telvara/kundiges/', 'adviceColumn'],
  ['gravelo', '/kundiges/', 'experts'],
  ['stelvon', '/gravelo/kundiges/', 'experts'],
] as const)
  URLViewManager.registerEntry(hostOf(deployment.sites[site]) + path, { viewType });

// Two sister titles have a page with all markets.
URLViewManager.registerEntry(`${hostOf(deployment.sites.gravelo)}/markte/`, { viewType: 'markets' });
URLViewManager.registerEntry(`${hostOf(deployment.sites.stelvon)}/stelvon/sake/markte/`, { viewType: 'markets' });

// The e-editions, ours and a sister title's.
URLViewManager.registerEntry(`${hostOf(deployment.addresses.site)}/e-Editions/`, { viewType: 'e-Editions' });
URLViewManager.registerEntry(`${hostOf(deployment.sites.gravelo)}/gravelo/epublikasies`, { viewType: 'e-Editions' });

// Pages of the markets are shown as their own kind says.
URLViewManager.registerEntryResolver(({ href }) => {
  const config = configGet().markets?.find(({ contentUrl }) => contentUrl && href.startsWith(contentUrl.toLowerCase()));
  return config ? { viewType: config.type, props: { config, ...config.props } } : undefined;
});

// So are the sections of the site tree.
URLViewManager.registerEntryResolver(({ href }) => {
  const config = categoryByContentUrl(href);
  return config ? { viewType: config.type, props: { config, ...config.props } } : undefined;
});

// An article is drawn by the app when a stream or a bookmark knows it, and else as the web page that it is.
URLViewManager.registerEntryResolver(({ href }) => {
  if (!isArticleOnSite(href)) return undefined;
  const articleSummary = getArticleSummary(href);
  return articleSummary
    ? { viewType: 'article', props: { articleSummary, url: href } }
    : { viewType: 'webview', props: { url: href } };
});

/** Loading it makes the resolvers known. */
export const URLViewsReduxModule: ReduxModule = {
  epics: {},
  reducers: {},
  persistedStateKeys: [],
  attach: () => {},
};
