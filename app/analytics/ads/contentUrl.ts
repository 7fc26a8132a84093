import { PlatformConstants } from '../../core/config';

/** The page on the product's site at this path. */
export const makeDefaultContentUrl = (path = '') =>
  `${PlatformConstants.instance.siteBaseUrl}${path.startsWith('/') ? '' : '/'}${path}`;
