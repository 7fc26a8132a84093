import * as Application from 'expo-application';
import * as Device from 'expo-device';
import * as ScreenOrientation from 'expo-screen-orientation';
import { AccessibilityInfo, Dimensions, Platform } from 'react-native';
import type { DevicePort } from './types';

const version = () => Application.nativeApplicationVersion ?? '0.0.0';

export const device: DevicePort = {
  // The app is made for these two. Analytics reports any other.
  os: Platform.OS as DevicePort['os'],
  apiLevel: Platform.OS === 'android' ? Platform.Version : 0,
  isTablet: () => {
    const { width, height } = Dimensions.get('screen');
    // The shorter side decides, so turning the device changes nothing: 800 by 1280 is a tablet,
    // 412 by 915 isn't.
    return Math.min(width, height) >= 600;
  },
  // Version 2.3.0 with build 41 gives the `readableVersion` 2.3.0.41.
  facts: () => ({
    deviceId: Device.modelId ?? Device.designName ?? '',
    model: Device.modelName ?? '',
    systemName: Device.osName ?? '',
    systemVersion: Device.osVersion ?? '',
    readableVersion: `${version()}.${Application.nativeBuildVersion ?? '0'}`,
    version: version(),
    bundleId: Application.applicationId ?? '',
  }),
  // Infinity passes any check for a minimum of memory.
  totalMemory: async () => Device.totalMemory ?? Number.POSITIVE_INFINITY,
  uniqueId: async () =>
    (Platform.OS === 'ios' ? await Application.getIosIdForVendorAsync() : Application.getAndroidId()) ?? '',
  manufacturer: async () => Device.manufacturer ?? '',
  lockToPortrait: () => ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP),
  screenReaderOn: () => AccessibilityInfo.isScreenReaderEnabled(),
};

export type { DeviceFacts } from './types';
