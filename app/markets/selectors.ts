/*
 * Reads the markets' part of the store and their configured pages. A card calls useMarket with its
 * stream name, which listOfStream turns into the name of a list; the farm pages read their lists
 * directly, along with the flag of a failed load.
 */
import { useState } from 'react';
import { type RootState, useSelector } from '../core';
import { getStream } from '../streams';
import type { MarketSite } from './marketSites';
import { type FarmList, listOfStream, type MarketIndicator } from './types';

/**
 * Shared, because a new array at each call would look like a change to useSelector and cause
 * needless renders.
 */
const noMarkets: MarketSite[] = [];
const noIndicators = { indicators: [] as MarketIndicator[] };

const getMarketConfig = (state: RootState) => state.config.markets ?? noMarkets;

/**
 * Null means that a known list hasn't come yet; a stream that is no market's gets the empty list
 * instead.
 */
const getIndicators = (state: RootState, stream: string) => {
  const list = listOfStream(stream);
  return list ? state.markets[list] : noIndicators;
};

/** What a card shows: nothing while its stream is being refreshed. */
const makeMarketSelector = () => (state: RootState, stream: string) =>
  listOfStream(stream) && !getStream(state, stream).refreshing ? getIndicators(state, stream) : null;

export const MarketSelectors = {
  getMarketConfig,
  getMarketSiteByType: (state: RootState, type: string) => getMarketConfig(state).find((site) => site.type === type),
  getIndicators,
  getCommoditiesAfgri: (state: RootState) => state.markets.afgri,
  getCommoditiesAmt: (state: RootState) => state.markets.amt,
  getAuction: (state: RootState) => state.markets.auction,
  hasFailed: (state: RootState, list: FarmList) => Boolean(state.markets.failed[list]),
  makeMarketSelector,
};

export const useMarket = (stream: string) => {
  // React calls the maker once, so the component keeps one selector for as long as it is mounted.
  const [select] = useState(makeMarketSelector);
  return useSelector((state) => select(state, stream));
};
