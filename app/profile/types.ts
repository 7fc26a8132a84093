export const STATE_KEY = 'profile';
export const SET_LOCAL_STORE_LOADED = 'profile/SET_LOCAL_STORE_LOADED' as const;
export const SET_HAS_SEEN_ATT_MODAL = 'profile/SET_HAS_SEEN_ATT_MODAL' as const;

export interface ProfileState {
  /** When this device first showed the app, or first after a sign-out (ISO 8601); empty until then. */
  localStoreLoaded: string;
  /** The last time iOS was asked whether the app may track. */
  lastSeenATTModalTimeStamp?: Date;
}

declare module '../core/types' {
  interface RootState {
    profile: ProfileState;
  }
}
