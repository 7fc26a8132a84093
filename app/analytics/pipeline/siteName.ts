/*
 * Settles the title of a screen whose name has a placeholder, also when no site is known.
 */
import type { SitemapEntry } from '../../core/config';
import { PlatformConstants } from '../../core/config';
import { siteNamePlaceholder } from '../names';

/** The screen name with the site's name put in. */
export const replaceTemplateWithSiteName = (site: Pick<SitemapEntry, 'name'> | undefined, screenName: string) => {
  if (!screenName.includes(siteNamePlaceholder)) return screenName;
  if (!site) return `${PlatformConstants.instance.defaultSiteId} | ${screenName}`;
  // The function keeps a site name such as `$&` from being read as a replacement pattern.
  return screenName.replace(siteNamePlaceholder, () => site.name);
};
