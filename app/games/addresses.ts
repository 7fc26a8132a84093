import { type ConfigDocument, PlatformConstants } from '../core/config';

const bare = (address: string) => address.replace(/^(\w+:\/\/)?(www\.)?/i, '');

/**
 * The address at which the screen begins for a link. The screen stops every address that doesn't begin with exactly
 * `gamesUrl`, so a link that spells this beginning differently gets it as it is configured.
 */
export const startAddress = (gamesUrl: string, link = '') => {
  const given = bare(link);
  const rest = [gamesUrl, `${PlatformConstants.instance.siteBaseUrl}/games`]
    .map((beginning) => bare(beginning).replace(/\/$/, '').toLowerCase())
    .filter((beginning) => given.toLowerCase().startsWith(beginning))
    .map((beginning) => given.slice(beginning.length))
    .find((after) => /^[/?#]/.test(after));
  if (!gamesUrl || !rest) return gamesUrl;
  return gamesUrl + (gamesUrl.endsWith('/') ? rest.replace(/^\//, '') : rest);
};

/** All games are, but for the exact addresses in `publicUrls`: with a query or a slash added, they no longer match. */
export const isForSubscribers = (address: string, { url = '', publicUrls = [] }: Partial<ConfigDocument['games']>) =>
  address.startsWith(url) && !publicUrls.includes(address);
