/*
 * Looks up this build's app store in the config's `storeUrls`, by platform and build flag, for
 * opening or linking.
 */
import { useCallback } from 'react';
import { device } from '../../../platform/device';
import { configGet, useConfig } from '../config/access';
import { openLink } from './openLink';

type StoreLinks = Record<string, string | undefined>;

/** The store this build came from. */
const ownStore = () => {
  if (device.os === 'ios') return 'AppStore';
  return __APP__.googlePlayServices ? 'PlayStore' : 'AppGallery';
};

const links = (): StoreLinks => (configGet().storeUrls as StoreLinks | undefined) ?? {};

export const getStoreIntentURL = () => links()[ownStore()];
/**
 * The web address has its own key, such as `PlayStoreWeb`.
 */
export const getStoreWebURL = () => links()[`${ownStore()}Web`];

export const useOpenStore = () => {
  const link = (useConfig().storeUrls as StoreLinks | undefined)?.[ownStore()];
  // The function changes only with the link; without a link it answers false.
  return useCallback(() => openLink(link), [link]);
};
