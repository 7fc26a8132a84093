/** The financial lists, by the name of the stream that each of them heads. The last slash belongs to it. */
export const MarketTypes = {
  CURRENCY: 'Mercora/Markets/Currencies/',
  COMMODITY: 'Mercora/Markets/Commodities/',
  JSE: 'Mercora/Markets/Equities/',
  INTERNATIONAL_MARKETS: 'Mercora/Markets/International-Markets/',
} as const;

export const STATE_KEY = 'markets';

export interface MarketIndicator {
  description: string;
  price: string;
  movement: number;
  /** Per cent, without the per-cent sign. */
  movementDescription: string;
}

export interface AfgriIndicator {
  contract: string;
  /** The contract group. */
  description: string;
  openingPrice?: number;
  lastTradedPrice?: number;
  highVolume?: number;
}

/** Prices in cents a kilogram. */
export interface AmtIndicator {
  name: string;
  previousPrice?: number;
  currentPrice?: number;
  previousDate: string;
  currentDate: string;
}

/** One tab of the auction page. */
export interface AuctionMarket {
  name: string;
  tabDisplayName: string;
  displayName: string;
  displayWeek: string;
  footerDescription: string;
  auctions: { name: string; price: string }[];
}

export type Loaded<Indicator> = { indicators: Indicator[] } | null;
export type FinancialList = 'currencies' | 'commodities' | 'jse' | 'international';
export type FarmList = 'afgri' | 'amt' | 'auction';

export interface MarketsState extends Record<FinancialList, Loaded<MarketIndicator>> {
  afgri: Loaded<AfgriIndicator>;
  amt: Loaded<AmtIndicator>;
  auction: Loaded<AuctionMarket>;
  /** Farm lists whose last load has failed. */
  failed: Partial<Record<FarmList, boolean>>;
}

const lists = new Map<string, FinancialList>([
  [MarketTypes.CURRENCY, 'currencies'],
  [MarketTypes.COMMODITY, 'commodities'],
  [MarketTypes.JSE, 'jse'],
  [MarketTypes.INTERNATIONAL_MARKETS, 'international'],
]);

/** Nothing for a stream that is no market's. */
export const listOfStream = (stream: string) => lists.get(stream);

declare module '../core/types' {
  interface RootState {
    markets: MarketsState;
  }
}
