import { AuthDialog } from '../../auth/ui';
import { SiteDeepNavigationDialog } from '../../streams/ui';
import { RouteNames } from '../routeNames';
import type { Screen } from './types';

/** Dialogs, drawn over whatever the app shows. Each draws its own backdrop. One line per dialog, once it is built. */
export const dialogs: Screen[] = [
  { name: RouteNames.AuthDialog, component: AuthDialog },
  { name: RouteNames.SiteDeepNavigationDialog, component: SiteDeepNavigationDialog },
];
