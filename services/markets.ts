/*
 * Describes the operations for currencies, commodities and share indices, all of them plain reads,
 * and the shape of their answers. The address settles the arguments of each client method; the
 * type passed to `gives` leaves no trace at run time.
 */
import { apiClass } from './client';
import { get } from './operation';

export interface MarketIndicator {
  description: string;
  /**
   * May be text, so convert it before doing sums.
   */
  price: string | number;
  /**
   * May be missing. The direction can't be read from `movementDescription`, which has no sign.
   */
  movement?: number;
  /** Per cent, without the sign. */
  movementDescription: string;
}

export interface AfgriIndicator {
  contract: string;
  description: string;
  openingPrice?: number;
  lastTradedPrice?: number;
  highVolume?: number;
}

/** Prices in cents a kilogram. */
export interface AmtIndicator {
  name: string;
  previousPrice: number;
  currentPrice: number;
  previousDate: string;
  currentDate: string;
}

export const CurrenciesApi = apiClass({
  v1CurrenciesGet: get('/v1/currencies?{currency?}&{language?}').gives<MarketIndicator[]>(),
});

export const CommoditiesApi = apiClass({
  v1CommoditiesGet: get('/v1/commodities?{language?}').gives<MarketIndicator[]>(),
  v1CommoditiesAfgriGet: get('/v1/commodities/afgri').gives<AfgriIndicator[]>(),
  v1CommoditiesAmtGet: get('/v1/commodities/amt?{language?}').gives<AmtIndicator[]>(),
});

export const IndicesApi = apiClass({
  v1IndicesJSEGet: get('/v1/indices/jse?{language?}').gives<MarketIndicator[]>(),
  v1IndicesInternationalGet: get('/v1/indices/international').gives<MarketIndicator[]>(),
});
