// Links know every feature, so they have a door of their own: for effects and components, never for an index.ts.
export { deepLink } from './deepLink';
export { getSiteByDeepLink, SiteDeepLink } from './siteLinks';
