import { AppState } from 'react-native';
import { dispatch } from '../access';
import { updateAppState } from './slice';

let appState: string | undefined;

const handleAppStateChange = (current: string) => {
  if (current !== appState) dispatch(updateAppState({ previous: appState ?? 'unknown', current }));
  appState = current;
};

/** Tells the store when the app comes to the front and when it leaves. */
export const AppStateManager = {
  init() {
    // The system may not know yet at a cold start; by the time this runs the app is in front.
    handleAppStateChange(AppState.currentState ?? 'active');
    AppState.addEventListener('change', handleAppStateChange);
  },
  handleAppStateChange,
};
