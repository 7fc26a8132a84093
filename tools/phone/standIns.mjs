// The native side of the libraries. An installed one is there by itself, and does nothing: a line here gives it answers.
import { randomFillSync, randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { ask, expoFetch, networking } from './network.mjs';

/**
 * The path is taken from the folder two levels above this one, whatever the working directory is.
 */
const read = (file) => JSON.parse(readFileSync(new URL(`../../${file}`, import.meta.url), 'utf8'));
const { version } = read('package.json');
const { ios, plugins } = read('app.json').expo;
/** The system answers for no other scheme whether an app takes it. */
const QUERIED = {
  ios: ['http', 'https', ...ios.infoPlist.LSApplicationQueriesSchemes],
  android: plugins
    .find(([name]) => name === 'expo-build-properties')[1]
    .android.manifestQueries.intent.map(({ data }) => data.scheme),
};
/**
 * Shared by the modules below that ask for a permission, so no step meets a refusal or a prompt.
 */
const granted = async () => ({ status: 'granted', granted: true, canAskAgain: true, expires: 'never' });
const constants = (values) => ({ getConstants: () => values });

/** Expo's modules (`requireNativeModule`). A function named `…Async` that isn't given here succeeds with nothing. */
export const expoModules = (phone) => {
  const { isIos, SharedObject } = phone;
  // These live as long as this call's modules: a second call of `expoModules` starts with no
  // secrets and no files.
  const secrets = new Map();
  /** `remove` takes a player off the library's list and stops nothing. A released one has no native side any more. */
  class Player extends SharedObject {
    #isReleased = false;
    #sound(isOn) {
      if (this.#isReleased) throw new Error('The player was released.');
      // The set holds the players that sound now, and the step's `silent` waits until it is empty.
      // A player that is dropped without `pause` or `release` stays in it and keeps that wait from
      // ending.
      phone.sounds[isOn ? 'add' : 'delete'](this);
      const status = { isLoaded: true, playing: isOn, duration: 60 };
      // The status comes after the call has returned. Whether the player is released is asked
      // again when the timer fires, so `play` followed at once by `release` emits nothing.
      setTimeout(() => this.#isReleased || this.emit('playbackStatusUpdate', status), 16);
    }
    play() {
      this.#sound(true);
    }
    pause() {
      this.#sound(false);
    }
    release() {
      // No status is emitted here, and from now on `play` and `pause` throw.
      phone.sounds.delete(this);
      this.#isReleased = true;
    }
    replace() {}
    remove() {}
    setActiveForLockScreen() {}
    clearLockScreenControls() {}
    async seekTo() {}
  }
  // Only the addresses are kept, not what was written. Files and directories share the class and
  // this set, so two objects with the same `uri` agree on whether it exists.
  const onDisk = new Set();
  class Path extends SharedObject {
    constructor(uri) {
      super();
      this.uri = uri;
    }
    get exists() {
      return onDisk.has(this.uri);
    }
    create() {
      onDisk.add(this.uri);
    }
    write() {
      onDisk.add(this.uri);
    }
    delete() {
      onDisk.delete(this.uri);
    }
    validatePath() {}
    listAsRecords() {
      return [];
    }
    /**
     * The bytes are dropped, and opening doesn't make the file exist: only `create` and `write`
     * do.
     */
    open = () => ({ writeBytes() {}, close() {} });
  }
  // The time is taken once, when the modules are made, so every answer gives the same place and
  // the same moment.
  const place = { coords: { latitude: -33.92, longitude: 18.42, accuracy: 20 }, timestamp: Date.now() };
  return {
    ExpoApplication: {
      applicationId: 'com.korvane.zentora',
      nativeApplicationVersion: version,
      nativeBuildVersion: '1',
      androidId: 'this-phone',
      getIosIdForVendorAsync: async () => 'this-phone',
    },
    ExpoAsset: { downloadAsync: async (address) => address },
    ExpoAudio: { AudioPlayer: Player, AudioRecorder: class {}, AudioPlaylist: class {} },
    ExpoCrypto: { getRandomValues: randomFillSync, randomUUID },
    ExpoCryptoAES: { EncryptionKey: class {}, SealedData: class {} },
    ExpoDevice: { modelName: 'Simulated', manufacturer: 'Nobody', osName: isIos ? 'iOS' : 'Android', osVersion: '16' },
    ExpoFetchModule: expoFetch(phone),
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoImage: { Image: class {}, prefetch: async () => true },
    ExpoLocation: {
      getForegroundPermissionsAsync: granted,
      requestForegroundPermissionsAsync: granted,
      hasServicesEnabledAsync: async () => true,
      getCurrentPositionAsync: async () => place,
      getLastKnownPositionAsync: async () => place,
    },
    ExpoNotificationPermissionsModule: { getPermissionsAsync: granted, requestPermissionsAsync: granted },
    ExpoNotificationScheduler: {
      // The notification is in the tray at once, since no trigger is looked at. A second one with
      // the same identifier replaces the first. The step's `openNotification` finds it by the
      // title in `content` and removes it by `identifier`.
      scheduleNotificationAsync: async (identifier, content) => {
        phone.tray.set(identifier, { identifier, content });
        return identifier;
      },
    },
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => null, clearLastNotificationResponse() {} },
    ExponentConstants: { getWebViewUserAgentAsync: async () => 'A web view' },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key) => secrets.get(key) ?? null,
      // The value comes before the key here, while reading and deleting take the key first.
      setValueWithKeyAsync: async (value, key) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key) => void secrets.delete(key),
    },
    ExpoSplashScreen: { hide() {}, setOptions() {} },
    ExpoTrackingTransparency: {
      getAdvertisingId: () => '00000000-0000-4000-8000-000000000001',
      getPermissionsAsync: granted,
      requestPermissionsAsync: granted,
    },
    ExpoVideo: { VideoPlayer: Player, VideoThumbnail: class {} },
    FileSystem: {
      FileSystemFile: Path,
      FileSystemDirectory: Path,
      FileSystemUploadTask: class {},
      FileSystemDownloadTask: class {},
      documentDirectory: 'file:///documents/',
      cacheDirectory: 'file:///cache/',
    },
  };
};

/** React Native's and the community's modules (`TurboModuleRegistry`). A function that isn't given here does nothing. */
export const nativeModules = (phone) => {
  const { isIos, complain, window } = phone;
  // What AsyncStorage holds, for the life of these modules. Nothing reaches the disk.
  const stored = new Map();
  const animations = new Map();
  // Each animation is told of its end once, by whichever comes first. If it is stopped after 50
  // ms, its entry goes with `finished: false`, and the timer at 100 ms finds nothing to tell.
  const endAnimation = (id, result) => {
    const tell = animations.get(id);
    animations.delete(id);
    tell?.(result);
  };
  const no = (tell) => tell(false);
  const done = async () => true;
  const links = {
    getInitialURL: async () => null,
    canOpenURL: async (link) => QUERIED[phone.system].includes(link.split(':')[0]),
    // Nothing is opened. The link is noted for the step's `opens`, which looks for exactly the
    // same text.
    openURL: async (link) => void phone.opened.push(link),
  };
  const ofAndroid = {
    AccessibilityInfo: { isReduceMotionEnabled: no, isTouchExplorationEnabled: no },
    DeviceEventManager: {},
    DialogManagerAndroid: constants({}),
    IntentAndroid: links,
    PlatformConstants: constants({ Version: 36, Release: '16', reactNativeVersion: { major: 0, minor: 85 } }),
    ShareModule: { share: async () => ({ action: 'sharedAction' }) },
    SoundManager: {},
    ToastAndroid: constants({}),
  };
  const ofIos = {
    AccessibilityManager: { getCurrentReduceMotionState: no, getCurrentVoiceOverState: no },
    ActionSheetManager: {},
    AlertManager: {},
    KeyboardObserver: {},
    LinkingManager: links,
    PlatformConstants: constants({ osVersion: '26.0', systemName: 'iOS', reactNativeVersion: { major: 0, minor: 85 } }),
    SettingsManager: constants({ settings: {} }),
  };
  return {
    ...(isIos ? ofIos : ofAndroid),
    Appearance: { getColorScheme: () => 'light' },
    AppState: constants({ initialAppState: 'active' }),
    BlobModule: constants({}),
    Clipboard: {},
    CookieManager: { setCookie: done, clearByName: done, clearAll: done },
    DeviceInfo: constants({ Dimensions: { window, screen: window } }),
    ExceptionsManager: { reportException: ({ message, stack }) => complain(message, stack) },
    I18nManager: constants({ isRTL: false }),
    ImageLoader: { getSize: async () => (isIos ? [400, 300] : { width: 400, height: 300 }), prefetchImage: done },
    [isIos ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: {
      queueAndExecuteBatchedOperations: undefined,
      startAnimatingNode: (id, _node, { toValue, iterations }, tell) => {
        animations.set(id, tell);
        // Whatever its length or curve, an animation reaches its end value after 100 ms, with no
        // values in between. One with -1 iterations runs without end, and only `stopAnimation`
        // tells its callback.
        if (iterations !== -1) setTimeout(endAnimation, 100, id, { finished: true, value: toValue });
      },
      // The callback runs after this call has returned, not inside it. An id that has already
      // ended is passed over.
      stopAnimation: (id) => setImmediate(endAnimation, id, { finished: false }),
    },
    NativeDOMCxx: { ...phone.measuring, isConnected: () => true, getChildNodes: () => [], linkRootNode: () => ({}) },
    NativeIdleCallbacksCxx: {
      // Node's `setTimeout` gives an object. Its number serves as the handle, and `clearTimeout`
      // takes that number too.
      requestIdleCallback: (work) => Number(setTimeout(work, 1, { didTimeout: false, timeRemaining: () => 50 })),
      cancelIdleCallback: clearTimeout,
    },
    NativeMicrotasksCxx: { queueMicrotask },
    NativeReactNativeFeatureFlagsCxx: {},
    Networking: networking(phone),
    ReanimatedModule: { installTurboModule: () => true },
    RNCAsyncStorage: {
      // The pairs come in the order of the keys, with null for a key that was never set. The first
      // argument is the error, and there is none.
      multiGet: (keys, tell) =>
        setImmediate(() =>
          tell(
            null,
            keys.map((key) => [key, stored.get(key) ?? null]),
          ),
        ),
      // The values are stored before the call returns and only the callback waits, so a read that
      // follows at once already finds them.
      multiSet: (pairs, tell) => {
        for (const [key, value] of pairs) stored.set(key, value);
        setImmediate(tell);
      },
      multiRemove: (keys, tell) => {
        for (const key of keys) stored.delete(key);
        setImmediate(tell);
      },
      getAllKeys: (tell) => setImmediate(tell, null, [...stored.keys()]),
    },
    RNCNetInfo: { getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true }) },
    RNGestureHandlerModule: { install: () => true },
    SourceCode: constants({ scriptURL: 'file:///app/index.bundle' }),
    StatusBarManager: constants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
    Vibration: {},
    WebSocketModule: {},
    WorkletsModule: { installTurboModule: () => true },
  };
};

/** What a native view does by itself when it appears. Most do nothing, and need no line. */
export const views = {
  // Nothing is drawn before this.
  RNCSafeAreaProvider: (_node, send, { window }) =>
    send('topInsetsChange', { insets: { top: 47, right: 0, bottom: 34, left: 0 }, frame: { x: 0, y: 0, ...window } }),
  // Its own colour is the system's, which is white in the dark.
  RNCAndroidDialogPicker: ({ props }, _send, { complain }) => {
    if (!props.color) complain('The picker has no colour, and its words are white on white in dark mode.');
  },
  // The page is fetched, so that a step can see its words. Its scripts don't run.
  RNCWebView: async ({ props, view }, send) => {
    // The screen calls this once for a view, when it first appears, so a source that changes later
    // isn't fetched. Without a source the page is blank and its words are empty.
    const { uri, html } = props.newSource ?? {};
    const event = { url: uri ?? 'about:blank', title: '', canGoBack: false, canGoForward: false };
    // Told before the fetch, so that the start comes before the finish or the error.
    send('topLoadingStart', { ...event, loading: true });
    try {
      // Scripts and styles go with their contents, other tags each become a space: "one<br>two"
      // gives "one two". Entities such as "&amp;" stay as they are. The words are set before the
      // finish is told, on `view`, which clones of the node share, so they outlast a redraw. An
      // error status such as 404 still counts as a loaded page.
      view.page = (uri ? String((await ask(uri)).body) : (html ?? '')).replace(/<(script|style).*?<\/\1>|<.*?>/gs, ' ');
      send('topLoadingFinish', { ...event, loading: false });
    } catch (error) {
      // An address that isn't on this machine ends here as well, because `ask` rejects it.
      // `view.page` then stays unset, and the step sees no words of the page.
      send('topLoadingError', { ...event, code: -2, description: error.message });
    }
  },
};
