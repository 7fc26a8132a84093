import type { LinksPort } from './types';

/** A development build can be opened on a link: "?link=" and the address. It is read once and leaves no trace. */
const takeLink = () => {
  const page = new URL(location.href);
  const link = page.searchParams.get('link');
  if (link === null) return null;
  page.searchParams.delete('link');
  history.replaceState(history.state, '', page);
  return __DEV__ ? link : null;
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
