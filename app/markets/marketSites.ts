import type { Deployment } from '../../deployments';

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

export const marketSite = ({ sites }: Deployment, word: string): MarketSite => ({
  id: `Mercora|Markets|${word}`,
  name: word,
  type: 'category',
  url: `Mercora/Markets/${word}/`,
  adZone: `Mercora/Markets/${word}`,
  contentUrl: `${sites.mercora}/Markets/${word}`,
  children: [],
});

export const marketSitesOf = (deployment: Deployment) =>
  ['Currencies', 'Commodities', 'Equities'].map((word) => marketSite(deployment, word));
