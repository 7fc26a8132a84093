import type { Deployment, SiteName } from './types';

/** The sites whose pages belong in the app. The two sister titles have apps of their own. */
const OWN: SiteName[] = [
  'productQa',
  'mercora',
  'magazines',
  'communityNewspapers',
  'specialProjects',
  'partnerContent',
];

/** A phone hands an app only https links, and only those without a port. */
export const hostOfLink = (link: string) => /^https:\/\/([\w.-]+)(?:[/?#]|$)/i.exec(link)?.[1]?.toLowerCase();

/** The hosts whose links open the app. The local services, with their plain http, have none. */
export const linkHosts = ({ addresses, sites }: Deployment): string[] => [
  ...new Set([addresses.site, ...OWN.map((name) => sites[name])].flatMap((site) => hostOfLink(site) ?? [])),
];
