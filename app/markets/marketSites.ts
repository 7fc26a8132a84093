import { deployment } from '../../deployments';

/** A configured market page: a stream of the financial title, or one of the agricultural price pages. */
export interface MarketSite {
  id: string;
  name: string;
  type: 'category' | 'afgri' | 'amt' | 'auction';
  /** The stream's name. */
  url: string;
  adZone: string;
  contentUrl: string;
  /** The contract groups of the grain page, one tab each. */
  children: string[];
  props?: Record<string, unknown>;
}

const page = (name: string): MarketSite => ({
  id: `Mercora|Markets|${name}`,
  name,
  type: 'category',
  url: `Mercora/Markets/${name}/`,
  adZone: `Mercora/Markets/${name}`,
  contentUrl: `${deployment.sites.mercora}/Markets/${name}`,
  children: [],
});

export const marketSites = [page('Currencies'), page('Commodities'), page('Equities')];
