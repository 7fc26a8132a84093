// Runs a phone's bundle in an empty context that has what Hermes and a phone's native side give it, and no more.
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { createContext, runInContext } from 'node:vm';
import { createScreen, SIZE } from './screen.mjs';
import { expoModules, nativeModules } from './standIns.mjs';

const LACKING_IN_HERMES = `
  delete Array.prototype.toSorted;
  for (const name of ['Atomics', 'SharedArrayBuffer', 'WebAssembly', 'console']) delete globalThis[name];
  for (const name of Object.getOwnPropertyNames(Intl))
    if (!['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'].includes(name)) delete Intl[name];`;

const WARNING = 2;

class EventEmitter {
  #listeners = new Set();
  addListener(name, listener) {
    const entry = { name, listener };
    this.#listeners.add(entry);
    return { remove: () => this.#listeners.delete(entry) };
  }
  removeListener(name, listener) {
    for (const entry of this.#listeners)
      if (entry.name === name && (!listener || entry.listener === listener)) this.#listeners.delete(entry);
  }
  removeAllListeners(name) {
    this.removeListener(name);
  }
  emit(name, ...values) {
    for (const entry of [...this.#listeners]) if (entry.name === name) entry.listener(...values);
  }
}
class SharedObject extends EventEmitter {
  release() {}
}

/** A module for each declared name and each stand-in. */
const modulesOf = (names, standIns, make) =>
  Object.fromEntries([...names, ...Object.keys(standIns)].map((name) => [name, make(standIns[name] ?? {}, name)]));
/** What a stand-in doesn't have, `otherwise` makes from the name. */
const filled = (given, otherwise) =>
  new Proxy(given, {
    get: (_, name) => {
      const value =
        name in given
          ? given[name]
          : typeof name === 'string' && !/^(then$|_)/.test(name)
            ? otherwise(name)
            : undefined;
      return typeof value === 'function' && name in EventEmitter.prototype ? value.bind(given) : value;
    },
  });
const doingNothing = (given) => filled(given, () => () => {});
const asExpoModule = (given, module) =>
  filled(Object.assign(new EventEmitter(), given, { __expo_module_name__: module }), (name) =>
    name.endsWith('Async') ? async () => {} : undefined,
  );

/**
 * Starts the app. `complain(words, stack)` hears of every warning, error and refused property.
 * Gives the screen, what the system shows, plays and opens for the app, `emit` for the device's events, Expo's modules
 * for theirs, and `exported`, which finds what a file of the app exports.
 */
export const startApp = ({ system, bundle, declarations, settings, complain, log }) => {
  const callable = {};
  const phone = {
    system,
    isIos: system === 'ios',
    window: { ...SIZE, scale: 3, fontScale: 1 },
    SharedObject,
    complain,
    tray: new Map(),
    /** The players that can be heard. */
    sounds: new Set(),
    /** Links that the app has handed to the system. */
    opened: [],
    emit: (name, event) => callable.RCTDeviceEventEmitter().emit(name, event),
  };
  const screen = createScreen(phone, declarations);
  phone.measuring = screen.measuring;
  const timer =
    (start) =>
    (work, ms, ...values) =>
      Number(start(work, Number.isFinite(ms) ? ms : 0, ...values));

  const context = createContext({
    deployment: settings,
    HermesInternal: { hasPromise: () => true, getRuntimeProperties: () => ({}) },
    TextEncoder,
    atob,
    btoa,
    setTimeout: timer(setTimeout),
    setInterval: timer(setInterval),
    clearTimeout,
    clearInterval,
    requestAnimationFrame: (draw) => Number(setTimeout(() => draw(performance.now()), 16)),
    cancelAnimationFrame: clearTimeout,
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook: (words, level) => (level >= WARNING ? complain(words) : log(words)),
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, make) => {
      callable[name] = make;
    },
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    __nativeComponentRegistry__hasComponent: () => true,
    nativeFabricUIManager: screen.manager,
    nativeModuleProxy: modulesOf(declarations.nativeModules, nativeModules(phone), doingNothing),
    expo: {
      EventEmitter,
      NativeModule: EventEmitter,
      SharedObject,
      SharedRef: SharedObject,
      modules: modulesOf(declarations.expoModules, expoModules(phone), asExpoModule),
      uuidv4: randomUUID,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
    // Worklets are handed over and never run.
    __workletsModuleProxy: filled({}, () => () => ({})),
    __reanimatedModuleProxy: doingNothing({ getSettledUpdates: () => [] }),
  });

  // Metro defines each file through `__d`, and hands it its `module` as the third argument from the end.
  const files = [];
  let define;
  const defineAndRemember = (factory, ...rest) =>
    define(
      (...given) => {
        factory(...given);
        files.push(given.at(-3));
      },
      ...rest,
    );
  Object.defineProperty(context, '__d', {
    get: () => define && defineAndRemember,
    set: (given) => {
      define = given;
    },
  });
  const exported = (name) => {
    const file = files.find(({ exports }) => exports && Object.hasOwn(exports, name));
    if (!file) throw new Error(`No file of the app exports ${name}.`);
    return file.exports[name];
  };

  runInContext(LACKING_IN_HERMES, context);
  runInContext(readFileSync(bundle, 'utf8'), context, { filename: 'bundle', displayErrors: false });
  let rootTag = 1;
  const draw = () => context.RN$AppRegistry.runApplication('main', { rootTag, initialProps: {}, fabric: true });
  draw();
  /** In the same process, as Android does it when the size of the system's text has changed. */
  const drawAnew = () => {
    context.RN$stopSurface(rootTag);
    rootTag += 10;
    draw();
  };
  return {
    drawAnew,
    screen,
    tray: phone.tray,
    sounds: phone.sounds,
    opened: phone.opened,
    emit: phone.emit,
    expoModules: context.expo.modules,
    exported,
  };
};
