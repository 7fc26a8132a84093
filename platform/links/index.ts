/*
 * Passes links between the app and the system through React Native's Linking, except that on
 * Android a link to one of the deployment's own hosts is opened in a browser that is named
 * outright.
 */
import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';
import { deployment } from '../../deployments';
import { hostOfLink, linkHosts } from '../../deployments/linkHosts';
import { device } from '../device';
import type { LinksPort } from './types';

/**
 * Takes the preferred browser or else the first that serves custom tabs, and fails where there is
 * neither.
 */
const openInBrowser = async (link: string) => {
  const { preferredBrowserPackage, servicePackages } = await getCustomTabsSupportingBrowsersAsync();
  const browserPackage = preferredBrowserPackage ?? servicePackages[0];
  if (!browserPackage) throw new Error('No browser');
  return openBrowserAsync(link, { browserPackage });
};

export const links: LinksPort = {
  launchLink: () => Linking.getInitialURL(),
  onLink: (listener) => {
    const subscription = Linking.addEventListener('url', listener);
    return () => subscription.remove();
  },
  // Android would hand a link of our own hosts straight back, and the app send it out again, for ever.
  openOutside: (link) =>
    device.os === 'android' && linkHosts(deployment).includes(hostOfLink(link) ?? '')
      ? openInBrowser(link)
      : Linking.openURL(link),
};
