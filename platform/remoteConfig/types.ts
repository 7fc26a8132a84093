export interface RemoteValue {
  asString: () => string;
}

/** Firebase Remote Config's operations, as far as the app uses them. */
export interface RemoteConfigPort {
  setConfigSettings: (settings: { minimumFetchIntervalMillis: number }) => Promise<void>;
  setDefaults: (defaults: Record<string, string | number | boolean>) => Promise<void>;
  /** Asks the server unless the last answer is younger than this many seconds, or than the minimum fetch interval. */
  fetch: (expirationSeconds?: number) => Promise<void>;
  /** The values fetched last come into force. False when they were in force already. */
  activate: () => Promise<boolean>;
  fetchAndActivate: () => Promise<boolean>;
  /** Every key with a default or an active remote value; the remote value wins. */
  getAll: () => Record<string, RemoteValue>;
  getValue: (key: string) => RemoteValue;
  /** When the server answered last; 0 before that. */
  readonly fetchTimeMillis: number;
  readonly lastFetchStatus: 'success' | 'failure' | 'no_fetch_yet';
}
