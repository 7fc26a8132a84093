import { Linking } from 'react-native';
import { deployment } from '../../deployments';
import { takeFromAddress } from './address.web';
import type { LinksPort } from './types';

const whole = (link: string) => (link.startsWith('/') ? deployment.addresses.site + link : link);

/**
 * A development build, or one on the local services, can be opened on a link: "?link=" and an address, or a path of
 * the product's site.
 */
const takeLink = () => {
  const link = takeFromAddress('link');
  if (link === null) return null;
  if (!__DEV__ && !globalThis.deployment?.readers) return null;
  return whole(link);
};

let waiting = takeLink();

export const links: LinksPort = {
  launchLink: async () => {
    const link = waiting;
    waiting = null;
    return link;
  },
  // A browser hands a page no links while it is open; the local services do.
  onLink: (listener) => {
    if (!globalThis.deployment?.readers) return () => {};
    const system = new EventSource(`${deployment.addresses.recorder}/links/events`);
    system.onmessage = ({ data }) => listener({ url: whole(JSON.parse(data).url) });
    return () => system.close();
  },
  openOutside: (link) => Linking.openURL(link),
};
