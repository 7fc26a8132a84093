import type { KnownAction } from '../../core/types';
import { PushNotificationTypes, type PushPreferences } from './actions';

export interface PushState {
  pushToken: string;
  hwid: string;
  /** The reader's own choices, also of topics that the configuration doesn't list, such as the traffic's regions. */
  pushPreferences: PushPreferences;
  /** Members of the stored record, spelled as they are stored. Nothing sets them. */
  clearedLegacyRegistation: boolean;
  clearedEdgeRegistration: boolean;
}

declare module '../../core/types' {
  interface RootState {
    pushNotifications: PushState;
  }
}

const initialState: PushState = {
  pushToken: '',
  hwid: '',
  pushPreferences: {},
  clearedLegacyRegistation: false,
  clearedEdgeRegistration: false,
};

const setUserPushPreferenceReducer = (state: PushState, choices: PushPreferences): PushState => ({
  ...state,
  pushPreferences: { ...state.pushPreferences, ...choices },
});

export const reducer = (state = initialState, action: KnownAction): PushState => {
  switch (action.type) {
    case PushNotificationTypes.SET_PUSH_TOKEN:
      return { ...state, pushToken: action.payload.token };
    case PushNotificationTypes.SET_HWID:
      return { ...state, hwid: action.payload.id };
    case PushNotificationTypes.SET_USER_PUSH_NOTIFICATION_PREFS:
      return setUserPushPreferenceReducer(state, action.payload);
    default:
      return state;
  }
};
