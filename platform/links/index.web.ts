import { deployment } from '../../deployments';
import type { LinksPort } from './types';

/**
 * A development build can be opened on a link: "?link=" and an address, or a path of the product's site. It is read
 * once and leaves no trace.
 */
const takeLink = () => {
  const page = new URL(location.href);
  const link = page.searchParams.get('link');
  if (link === null) return null;
  page.searchParams.delete('link');
  history.replaceState(history.state, '', page);
  if (!__DEV__) return null;
  return link.startsWith('/') ? deployment.addresses.site + link : link;
};

let waiting = takeLink();

export const links: LinksPort = {
  launchLink: async () => {
    const link = waiting;
    waiting = null;
    return link;
  },
  // A browser hands a page no links while it is open.
  onLink: () => () => {},
};
