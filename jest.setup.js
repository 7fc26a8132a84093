require('react-native-gesture-handler/jestSetup');

globalThis.__APP__ = { name: 'Zentora', env: 'live', googlePlayServices: false };
globalThis.__TEST__ = false;

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('expo-video', () => ({
  VideoView: 'VideoView',
  useVideoPlayer: () => ({ addListener: () => ({ remove() {} }), pause() {}, play() {} }),
}));

// No sound without the native side; tests that need some give it themselves.
jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn(), setAudioModeAsync: jest.fn(async () => {}) }));
