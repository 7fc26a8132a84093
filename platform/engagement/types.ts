/** A card of the SDK's feed. Beside its placement it holds whatever the campaign has put there. */
export interface ContentCard {
  placement?: string;
  [field: string]: unknown;
}

/** The engagement SDK. */
export interface EngagementPort {
  changeUser: (userId: string) => void;
  wipeData: () => void;
  /** On iOS a wipe also switches the SDK off. */
  enableSDK: () => void;
  /** Opens the SDK's own feed. */
  launchContentCards: () => void;
  getCachedContentCards: () => Promise<ContentCard[]>;
  getDeviceId: (callback: (error: unknown, id?: string) => void) => void;
  logCustomEvent: (eventName: string, eventProperties?: Record<string, unknown>) => void;
}
