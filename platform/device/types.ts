export interface DeviceFacts {
  deviceId: string;
  model: string;
  systemName: string;
  systemVersion: string;
  /** The app's version with its build number. */
  readableVersion: string;
  version: string;
  bundleId: string;
}

export interface DevicePort {
  /** The system that decides between ways of doing things. The browser build behaves as an Android phone. */
  os: 'android' | 'ios';
  /** Android's API level; 0 elsewhere. */
  apiLevel: number;
  isTablet: () => boolean;
  facts: () => DeviceFacts;
  /** Bytes; a device that doesn't say has enough. */
  totalMemory: () => Promise<number>;
  uniqueId: () => Promise<string>;
  manufacturer: () => Promise<string>;
  /** Keeps the screen upright. Does nothing where the device has no such lock. */
  lockToPortrait: () => Promise<void>;
  screenReaderOn: () => Promise<boolean>;
}
