/*
 * Turns the load actions of the markets into service calls, and the answers into actions for the
 * reducer. Errors are caught inside the stream of the single request, so a failed call doesn't
 * stop the epic from hearing the next action. A financial list that fails is reported as an empty
 * one, while the farm lists have failure actions, on which their page offers another try.
 */
import { catchError, defer, EMPTY, filter, map, mergeMap, of, switchMap } from 'rxjs';
import { type Effect, ofType, redactError, selectIsConnected, unhandledError } from '../core';
import { ComponentApi, MarketsApi } from '../framework';
import { MarketsActions as Markets, MarketsTypes as Types } from './actions';
import { processAuctionComponent, toAfgriIndicators, toAmtIndicators, toMarketIndicators } from './records';
import { listOfStream } from './types';

const calls = {
  currencies: () => MarketsApi.listCurrencies(),
  commodities: () => MarketsApi.listCommodities(),
  jse: () => MarketsApi.listJSE(),
  international: () => MarketsApi.listInternational(),
};

/**
 * A request made without a connection is dropped, not queued, so whoever needs the list must ask
 * again later. With mergeMap the lists load side by side; switchMap would drop the currencies as
 * soon as the commodities were asked for.
 */
const indicatorsDataRequestEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(Types.INDICATORS_DATA_REQUESTED),
    filter(() => selectIsConnected(state.value)),
    mergeMap(({ payload: stream }) => {
      const list = listOfStream(stream);
      if (!list) return EMPTY;
      // With defer, an exception thrown by the call itself also reaches the catchError below.
      return defer(calls[list]).pipe(
        map(toMarketIndicators),
        catchError((error) => {
          console.warn(`The market list "${list}" could not be loaded`, redactError(error));
          // Comes before the last map, so the failure goes out as a received list without
          // indicators.
          return of([]);
        }),
        map((indicators) => Markets.indicatorsDataReceived(stream, indicators)),
      );
    }),
    catchError(unhandledError),
  );

/**
 * A newer request replaces one still under way, whose answer is then ignored. Unlike the financial
 * lists, this one is asked for without a look at the connection.
 */
const loadCommoditiesAfgriEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_AGRICULTURAL_AFGRI),
    switchMap(() =>
      defer(() => MarketsApi.listCommoditiesAfgri()).pipe(
        map((answer) => Markets.loadCommoditiesAfgriComplete(toAfgriIndicators(answer))),
        catchError((error) =>
          of(Markets.loadCommoditiesAfgriFailed({ message: 'Failed to load Afgri Indicators', error })),
        ),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * The answer is converted ahead of catchError, so one that can't be read as a list counts as a
 * failed load too.
 */
const loadCommoditiesAmtEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_AGRICULTURAL_AMT),
    switchMap(() =>
      defer(() => MarketsApi.listCommoditiesAmt()).pipe(
        map((answer) => Markets.loadCommoditiesAmtComplete(toAmtIndicators(answer))),
        catchError((error) =>
          of(Markets.loadCommoditiesAmtFailed({ message: 'Failed to load Amt Indicators', error })),
        ),
      ),
    ),
    catchError(unhandledError),
  );

const loadAuctionEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_AGRICULTURAL_AUCTION),
    switchMap(({ payload }) =>
      defer(() => ComponentApi.getItem(payload.componentId)).pipe(
        map((item) => Markets.loadAuctionComplete(processAuctionComponent(item))),
        catchError((error) => of(Markets.loadAuctionFailed({ message: 'Failed to load Auction Indicators', error }))),
      ),
    ),
    catchError(unhandledError),
  );

export const MarketsEpics = {
  indicatorsDataRequestEpic,
  loadCommoditiesAfgriEpic,
  loadCommoditiesAmtEpic,
  loadAuctionEpic,
};
