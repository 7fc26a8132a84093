require('react-native-gesture-handler/jestSetup');

globalThis.__APP__ = { name: 'Zentora', env: 'live', googlePlayServices: false };
globalThis.__TEST__ = false;

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('expo-secure-store', () => require('./start/testing/keychain'));
jest.mock('./platform/editions/files', () => require('./start/testing/editionFiles'));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('expo-video', () => ({
  VideoView: 'VideoView',
  useVideoPlayer: () => ({ addListener: () => ({ remove() {} }), pause() {}, play() {} }),
}));

// No sound without the native side; tests that need some give it themselves.
jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn(), setAudioModeAsync: jest.fn(async () => {}) }));

jest.mock('@preeternal/react-native-cookie-manager', () => ({
  set: jest.fn(async () => true),
  clearByName: jest.fn(async () => true),
  clearAll: jest.fn(async () => true),
}));
jest.mock('expo-application', () => ({
  ...jest.requireActual('expo-application'),
  nativeApplicationVersion: require('./package.json').version,
  getIosIdForVendorAsync: async () => 'this-phone',
  getAndroidId: () => 'this-phone',
}));
jest.mock('expo-tracking-transparency', () => ({
  isAvailable: () => true,
  getAdvertisingId: () => null,
  getTrackingPermissionsAsync: async () => ({ status: 'granted', granted: true }),
  requestTrackingPermissionsAsync: async () => ({ status: 'granted', granted: true }),
}));
jest.mock('./platform/userAgent', () => ({ getUserAgent: async () => 'A web view' }));

// The identity service and its client library. Both sign-in stacks run on top of it.
jest.mock('./platform/identity', () => ({ identity: require('./start/testing/identity').provider }));

// The system's notifications, and the open line to the push service.
jest.mock('expo-notifications', () => ({
  requestPermissionsAsync: jest.fn(async () => ({ granted: true })),
  setNotificationHandler: () => {},
  scheduleNotificationAsync: jest.fn(async () => ''),
  getLastNotificationResponse: jest.fn(() => null),
  clearLastNotificationResponse: () => {},
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove() {} })),
}));
jest.mock('./platform/push/listen', () => ({ listen: jest.fn() }));

// Jest has no `import()`, so the phone field's countries are there from the start.
jest.mock('./app/auth/phone/useCountries', () => ({
  useCountries: () => ({ countries: require('./app/auth/phone/countries'), hasFailed: false, load() {} }),
}));
