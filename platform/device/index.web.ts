/*
 * Presents the browser as an Android 14 phone, so code that asks for the system takes its Android
 * ways. Most answers are fixed; the versions and the package come from app.json, the id from the
 * browser's storage.
 */
import { Dimensions } from 'react-native';
import { v4 } from 'uuid';
import app from '../../app.json';
import type { DevicePort } from './types';

const ID_KEY = 'device-id';

/** One id for this browser, made up once. A browser without storage gets a new one each time. */
const browserId = () => {
  // Where storage is blocked, even reading it throws, so the reading stands inside as well.
  try {
    const known = localStorage.getItem(ID_KEY);
    if (known) return known;
    const made = v4();
    localStorage.setItem(ID_KEY, made);
    return made;
  } catch {
    return v4();
  }
};

export const device: DevicePort = {
  os: 'android',
  apiLevel: 34,
  isTablet: () => {
    const { width, height } = Dimensions.get('window');
    // Measures the window, so resizing it can change the answer: 1000 by 600 counts as a tablet,
    // 1000 by 590 doesn't.
    return Math.min(width, height) >= 600;
  },
  facts: () => ({
    deviceId: 'browser',
    model: 'Browser',
    systemName: 'Android',
    systemVersion: '14',
    readableVersion: `${app.expo.version}.0`,
    version: app.expo.version,
    bundleId: app.expo.android.package,
  }),
  totalMemory: async () => 4 * 1024 ** 3,
  uniqueId: async () => browserId(),
  manufacturer: async () => 'Korvane',
  lockToPortrait: async () => {},
  screenReaderOn: async () => false,
};

export type { DeviceFacts } from './types';
