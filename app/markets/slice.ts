/*
 * Keeps the lists of the markets and a failure mark for each farm list. A farm load passes through
 * two steps: the request clears the mark, then the answer either fills the list or sets the mark
 * again. Financial lists have no mark, as their failures arrive as empty lists.
 */
import type { KnownAction } from '../core';
import { MarketsTypes as Types } from './actions';
import { type FarmList, listOfStream, type MarketsState } from './types';

/**
 * Null stands for a list that hasn't come, which is what makes FarmPage ask for it.
 */
const initialState: MarketsState = {
  currencies: null,
  commodities: null,
  jse: null,
  international: null,
  afgri: null,
  amt: null,
  auction: null,
  failed: {},
};

export const marketsReducer = (state = initialState, action: KnownAction): MarketsState => {
  // Copies the marks of the other lists, so that one page's failure or retry leaves theirs alone.
  const mark = (list: FarmList, hasFailed: boolean) => ({ ...state, failed: { ...state.failed, [list]: hasFailed } });
  switch (action.type) {
    case Types.INDICATORS_DATA_RECEIVED: {
      const list = listOfStream(action.payload.stream);
      return list ? { ...state, [list]: { indicators: action.payload.indicators } } : state;
    }
    case Types.LOAD_AGRICULTURAL_AFGRI:
      return mark('afgri', false);
    case Types.LOAD_AGRICULTURAL_AFGRI_COMPLETE:
      return { ...state, afgri: action.payload };
    case Types.LOAD_AGRICULTURAL_AFGRI_FAILED:
      return mark('afgri', true);
    case Types.LOAD_AGRICULTURAL_AMT:
      return mark('amt', false);
    case Types.LOAD_AGRICULTURAL_AMT_COMPLETE:
      return { ...state, amt: action.payload };
    case Types.LOAD_AGRICULTURAL_AMT_FAILED:
      return mark('amt', true);
    case Types.LOAD_AGRICULTURAL_AUCTION:
      return mark('auction', false);
    case Types.LOAD_AGRICULTURAL_AUCTION_COMPLETE:
      return { ...state, auction: action.payload };
    case Types.LOAD_AGRICULTURAL_AUCTION_FAILED:
      return mark('auction', true);
    default:
      return state;
  }
};
