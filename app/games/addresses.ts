import { type ConfigDocument, PlatformConstants } from '../core/config';

const bare = (address: string) => address.replace(/^(\w+:\/\/)?(www\.)?/i, '');

/**
 * Where the screen begins for a link. Its browser stops every address that doesn't begin with `gamesUrl` to the letter,
 * so that takes the place of whichever way the link spells it.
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

/** Public pages are named whole: one with a query or a last slash is another. */
export const isForSubscribers = (address: string, { url = '', publicUrls = [] }: Partial<ConfigDocument['games']>) =>
  address.startsWith(url) && !publicUrls.includes(address);
