/*
 * Runs the start-up steps for the device's side of the app, from crash reports to the framework.
 * The promises chained here end in one shared reporter, which prints the redacted error to the
 * console. The store must exist before, as the version is read from its state.
 */
import { CookieNames, setCookieOnWebDomains } from '../../app/article/WebDomainCookies';
import { getState } from '../../app/core/access';
import { AppStateManager } from '../../app/core/appState/AppStateManager';
import { AppFeatures } from '../../app/core/config/appFeatures';
import { getVersion } from '../../app/core/deviceInfo/slice';
import { Events } from '../../app/core/events';
import { initOrvoApp } from '../../app/framework/providers';
import { device } from '../../platform/device';
import { firebaseAnalytics } from '../../platform/firebaseAnalytics';
import { mobileAds } from '../../platform/mobileAds';
import { redactError } from '../../platform/redact';
import { setUpCrashReporting } from './crashReporting';
import { captureConsole } from './fileLogger';

/**
 * Takes the words now and the error later, so that the result fits straight into a catch.
 */
const report = (what: string) => (error: unknown) => console.error(what, redactError(error));

/** "5.12.3" is counted as 5.12; a version without a full stop isn't counted. */
export const countedVersion = (version: string) =>
  version.includes('.') ? version.slice(0, version.lastIndexOf('.')) : undefined;

const appStore = () => {
  if (device.os === 'ios') return 'Apple';
  return __APP__.googlePlayServices ? 'Google' : 'Huawei';
};

const setCookies = async () => {
  // One after the other: if the device gives no id, the IsApp cookie isn't set either.
  await setCookieOnWebDomains(CookieNames.DeviceId, await device.uniqueId());
  await setCookieOnWebDomains(CookieNames.IsApp, 'True');
};

let hasStarted = false;

/**
 * Prepares the device's side of the app, once per process. The steps run in this order; what they start
 * completes later, in any order, and none of them can stop the next.
 */
export const startUp = () => {
  if (hasStarted) return;
  // Set before the steps, so that a call made during them returns at once. With file logging on, a
  // second run would wrap the console again and write each warning twice.
  hasStarted = true;
  setUpCrashReporting();
  // Comes before the steps below, so that what they report to the console is in the log file too.
  if (AppFeatures.FILE_LOGGER_ENABLED) captureConsole();
  if (!device.isTablet()) device.lockToPortrait().catch(report('The screen can not be locked'));

  const version = countedVersion(getVersion(getState()));
  if (version) firebaseAnalytics.setUserProperty('app_version', version).catch(report('app_version'));
  firebaseAnalytics.setUserProperty('app_store', appStore()).catch(report('app_store'));

  AppStateManager.init();
  Events.emit(Events.STARTUP, {});

  setCookies().catch(report('The web cookies could not be set'));
  device
    .screenReaderOn()
    .then((isOn) => {
      // Until the device answers, or if it fails to, this step leaves the flag as it was.
      AppFeatures.ACCESSIBLE_MODE_ON = isOn;
    })
    .catch(report('The screen reader can not be asked'));
  // The adverts start only after the test devices are named; if that fails, initialize isn't
  // called.
  mobileAds
    .setRequestConfiguration({ testDeviceIdentifiers: ['EMULATOR'] })
    .then(() => mobileAds.initialize())
    .catch(report('The adverts could not be started'));
  void initOrvoApp();
};
