export type TrackingAnswer = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';

export interface TrackingPort {
  /** The device's advertising id. Fails where there is none. A build without Google's services asks Huawei's. */
  advertisingInfo: (asksHuawei?: boolean) => Promise<{ id: string; isAdTrackingLimited: boolean }>;
  /** "denied" means that the reader can still be asked, "blocked" that the answer was no. */
  permission: () => Promise<TrackingAnswer>;
  askPermission: () => Promise<TrackingAnswer>;
}
