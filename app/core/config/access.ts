import { getState } from '../access';
import { useSelector } from '../hooks';
import { ConfigSelectors } from './selectors';
import { storeDefaults } from './storeDefaults';
import type { ConfigDocument } from './types';

/** The configuration now, for code that isn't a screen. */
export const configGet = (): ConfigDocument => getState().config ?? storeDefaults;

/** The configuration for a screen, which draws again when it changes. */
export const useConfig = () => useSelector(ConfigSelectors.getConfig);

/** The interface texts, none of them missing. */
export const getStrings = () => ConfigSelectors.getStrings(getState());
export const useStrings = () => useSelector(ConfigSelectors.getStrings);
