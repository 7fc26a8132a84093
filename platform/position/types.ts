/** "blocked" is a no after which the system doesn't ask again. */
export type PositionPermission = 'granted' | 'denied' | 'blocked' | 'unavailable';

export interface Position {
  /** In degrees. */
  coords: { latitude: number; longitude: number };
}

/** In milliseconds. */
export interface Limits {
  timeout: number;
  /** Of a fix that the system already holds. */
  maximumAge: number;
}

export interface PositionPort {
  /** For the time in which the app is used. The system asks the reader when it must. */
  requestPermission: () => Promise<PositionPermission>;
  /** One fix, as exact as a town. */
  current: (limits: Limits) => Promise<Position>;
}
