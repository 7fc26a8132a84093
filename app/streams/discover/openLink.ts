/*
 * Opens an address through the system or the app's deep links, as isExternal decides. Failures of
 * either way are caught and logged, so the caller gets no sign of them.
 */
import { Linking } from 'react-native';
import { createLogger } from '../../core';
import { deepLink } from '../../navigation/links';
import type { DiscoverSectionItemData } from './layout';

const logger = createLogger('SectionItemLink');

const openOutside = async (address: string) => {
  try {
    // A refusal and a failed check both end here, so openURL runs only after a clear yes.
    if (!(await Linking.canOpenURL(address))) return logger.error(`Cannot open: ${address}`);
  } catch {
    return logger.log(`SectionItemLink class - Error determining if we can open URL: ${address}`);
  }
  try {
    await Linking.openURL(address);
    logger.log(`Opened URL: ${address}`);
  } catch {
    logger.error(`Error opening URL: ${address}`);
  }
};

/** Opens a tile's address outside the app, or inside it the way the app does best. */
export const openLink = async ({ value, isExternal }: DiscoverSectionItemData) => {
  if (isExternal) return openOutside(value);
  try {
    await deepLink(value);
    logger.log(`SectionItemLink class - Successful deeplink to: ${value}`);
  } catch {
    logger.log(`SectionItemLink class - Error deeplinking to: ${value}`);
  }
};
