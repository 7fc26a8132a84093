/*
 * Keeps the ticker's countdown together with its loading flag and last error, and defines the
 * actions that drive them. A fetch leaves the state alone; the epics answer it with a load, whose
 * success or failure the reducer then records. StreamTicker reads the result through
 * getStreamTickerData.
 */
import { carrying, isNotFound, plain } from '../../core';
import type { KnownAction, MadeBy, RootState } from '../../core/types';

/**
 * Has to equal the property name declared in RootState below, as the selector looks the slice up
 * by it.
 */
export const STATE_KEY = 'streamTicker';

export interface Countdown {
  /** After a restart it is a text, or null where it couldn't be read. */
  date: Date | string | null;
  title?: string;
  subtitle?: string;
  /** The path of the page that a press opens. */
  url?: string;
}

interface StreamTickerState {
  isLoading: boolean;
  error?: { message?: string; status?: number };
  data?: Countdown;
}

interface Component {
  id: string;
  items?: Partial<Record<'name' | 'text' | 'url' | 'property1' | 'property2', string>>[];
}

/**
 * Adds this slice and its actions to the shared types by declaration merging; it has no effect at
 * run time.
 */
declare module '../../core/types' {
  interface RootState {
    streamTicker: StreamTickerState;
  }
  interface Actions {
    streamTicker: MadeBy<
      typeof streamTickerFetch | typeof streamTickerLoad | typeof streamTickerSuccess | typeof streamTickerFailed
    >;
  }
}

export const COMPONENT_FETCH = 'stream-ticker/COMPONENT_FETCH' as const;
export const COMPONENT_LOAD = 'stream-ticker/COMPONENT_LOAD' as const;
const COMPONENT_LOAD_SUCCESS = 'stream-ticker/COMPONENT_LOAD_SUCCESS' as const;
const COMPONENT_LOAD_FAILED = 'stream-ticker/COMPONENT_LOAD_FAILED' as const;

export const streamTickerFetch = plain(COMPONENT_FETCH);
export const streamTickerLoad = carrying(COMPONENT_LOAD)<string>;
export const streamTickerSuccess = carrying(COMPONENT_LOAD_SUCCESS)<Component>;
/**
 * The status sits inside the response here; the reducer flattens it.
 */
export const streamTickerFailed = carrying(COMPONENT_LOAD_FAILED)<{
  componentId: string;
  error?: { message?: string; response?: { status?: number } };
}>;

/**
 * Takes the first item named "CountdownTimer" and skips empty entries. Without a list or a match
 * the result is undefined, which clears the ticker. An unreadable date still gives a countdown,
 * but with an invalid Date that StreamTicker doesn't draw.
 */
const countdownOf = ({ items }: Component): Countdown | undefined => {
  const item = Array.isArray(items) ? items.find((each) => each?.name === 'CountdownTimer') : undefined;
  return item && { date: new Date(item.property1 ?? ''), title: item.text, subtitle: item.property2, url: item.url };
};

export const reducer = (state: StreamTickerState = { isLoading: false }, action: KnownAction): StreamTickerState => {
  switch (action.type) {
    case COMPONENT_LOAD:
      // Drops the last error but keeps the data, so the strip stays in place while it reloads.
      return { isLoading: true, data: state.data };
    case COMPONENT_LOAD_SUCCESS:
      return { isLoading: false, data: countdownOf(action.payload) };
    case COMPONENT_LOAD_FAILED: {
      // The slice is kept, so it holds no more of a failure than this.
      const error = { message: action.payload.error?.message, status: action.payload.error?.response?.status };
      // Only a component that isn't found removes the countdown; after other failures, such as a
      // lost connection, the previous one stays.
      return { isLoading: false, error, data: isNotFound(action.payload.error) ? undefined : state.data };
    }
    default:
      return state;
  }
};

export const getStreamTickerData = (state: RootState) => state[STATE_KEY].data;
