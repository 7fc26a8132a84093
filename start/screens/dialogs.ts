import { AuthDialog } from '../../app/auth/ui';
import { RouteNames } from '../../app/navigation/routeNames';
import type { Screen } from '../../app/navigation/stacks/screens';
import { SiteDeepNavigationDialog } from '../../app/streams/ui';

/** Dialogs, drawn over whatever the app shows. Each draws its own backdrop. One line per dialog, once it is built. */
export const dialogs: Screen[] = [
  { name: RouteNames.AuthDialog, component: AuthDialog },
  { name: RouteNames.SiteDeepNavigationDialog, component: SiteDeepNavigationDialog },
];
