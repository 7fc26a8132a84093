/*
 * Defines the markets' action types and the functions that make the actions, and adds them to the
 * app's own union of actions by type. Each of the three agricultural sources has a load, a
 * completion with a list and a failure with a message and its cause. A stream's indicators have
 * just a request and a receipt, and both name the stream.
 */
import { carrying, type MadeBy, plain } from '../core';
import type { AfgriIndicator, AmtIndicator, AuctionMarket, MarketIndicator } from './types';

/**
 * `as const` keeps each value as its literal type, which lets a check of `type` narrow an action
 * to its payload.
 */
export const MarketsTypes = {
  INDICATORS_DATA_REQUESTED: 'markets/INDICATORS_DATA_REQUESTED',
  INDICATORS_DATA_RECEIVED: 'markets/INDICATORS_DATA_RECEIVED',
  LOAD_AGRICULTURAL_AFGRI: 'markets/LOAD_AGRICULTURAL_AFGRI',
  LOAD_AGRICULTURAL_AFGRI_COMPLETE: 'markets/LOAD_AGRICULTURAL_AFGRI_COMPLETE',
  LOAD_AGRICULTURAL_AFGRI_FAILED: 'markets/LOAD_AGRICULTURAL_AFGRI_FAILED',
  LOAD_AGRICULTURAL_AMT: 'markets/LOAD_AGRICULTURAL_AMT',
  LOAD_AGRICULTURAL_AMT_COMPLETE: 'markets/LOAD_AGRICULTURAL_AMT_COMPLETE',
  LOAD_AGRICULTURAL_AMT_FAILED: 'markets/LOAD_AGRICULTURAL_AMT_FAILED',
  LOAD_AGRICULTURAL_AUCTION: 'markets/LOAD_AGRICULTURAL_AUCTION',
  LOAD_AGRICULTURAL_AUCTION_COMPLETE: 'markets/LOAD_AGRICULTURAL_AUCTION_COMPLETE',
  LOAD_AGRICULTURAL_AUCTION_FAILED: 'markets/LOAD_AGRICULTURAL_AUCTION_FAILED',
} as const;

const Types = MarketsTypes;

interface Failure {
  message: string;
  error: unknown;
}

/**
 * Split into two calls because TypeScript can't infer one type argument while another is written
 * out. The first call infers the literal `type`, and the entry's type is then given by hand, as in
 * `listing(...)<AmtIndicator>`. Calling the result with [] makes an action whose payload is {
 * indicators: [] }.
 */
const listing =
  <Type extends string>(type: Type) =>
  <Indicator>(indicators: Indicator[]) => ({ type, payload: { indicators } });

/**
 * Listed below under two names, which make the same action.
 */
const indicatorsDataRequested = carrying(Types.INDICATORS_DATA_REQUESTED)<string>;

export const MarketsActions = {
  indicatorsDataRequested,
  requestIndicators: indicatorsDataRequested,
  indicatorsDataReceived: (stream: string, indicators: MarketIndicator[]) => ({
    type: Types.INDICATORS_DATA_RECEIVED,
    payload: { stream, indicators },
  }),
  loadCommoditiesAfgri: plain(Types.LOAD_AGRICULTURAL_AFGRI),
  loadCommoditiesAfgriComplete: listing(Types.LOAD_AGRICULTURAL_AFGRI_COMPLETE)<AfgriIndicator>,
  loadCommoditiesAfgriFailed: carrying(Types.LOAD_AGRICULTURAL_AFGRI_FAILED)<Failure>,
  loadCommoditiesAmt: plain(Types.LOAD_AGRICULTURAL_AMT),
  loadCommoditiesAmtComplete: listing(Types.LOAD_AGRICULTURAL_AMT_COMPLETE)<AmtIndicator>,
  loadCommoditiesAmtFailed: carrying(Types.LOAD_AGRICULTURAL_AMT_FAILED)<Failure>,
  // Written out because its argument has to be wrapped: `loadAuction('a')` carries { componentId:
  // 'a' }, not the bare text.
  loadAuction: (componentId: string) => ({ type: Types.LOAD_AGRICULTURAL_AUCTION, payload: { componentId } }),
  loadAuctionComplete: listing(Types.LOAD_AGRICULTURAL_AUCTION_COMPLETE)<AuctionMarket>,
  loadAuctionFailed: carrying(Types.LOAD_AGRICULTURAL_AUCTION_FAILED)<Failure>,
};

/**
 * Interfaces of the same name merge, so the core's `Actions` gains these without the core
 * importing this module. The type is derived from `MarketsActions`, so a function added there is
 * included as well.
 */
declare module '../core/types' {
  interface Actions {
    markets: MadeBy<typeof MarketsActions>;
  }
}
