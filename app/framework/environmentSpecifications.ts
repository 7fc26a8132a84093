import { device } from '../../platform/device';

const isApple = () => device.os === 'ios';
const isAndroid = () => device.os === 'android';
const hasPlayServices = () => globalThis.__APP__?.googlePlayServices ?? false;
// The shipped app is no development environment.
const isDevelopmentEnvironment = () => false;

/** What the framework asks about the build and the phone. */
export const EnvironmentSpecifications = {
  isDevelopmentEnvironment,
  isReleaseEnvironment: () => !isDevelopmentEnvironment(),
  isBetaEnvironment: () => globalThis.__APP__?.env === 'beta',
  hasPlayServices,
  isIOS: isApple,
  isApple,
  isAndroid,
  isGoogle: () => isAndroid() && hasPlayServices(),
  isHuawei: () => isAndroid() && !hasPlayServices(),
  isQABuild: () => globalThis.__TEST__ ?? false,
};
