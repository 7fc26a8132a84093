import { InfoModal } from '../../app/analytics/notices/InfoModal';
import { AuthDialog } from '../../app/auth/dialog/AuthDialog';
import { RouteNames } from '../../app/navigation/routeNames';
import type { Screen } from '../../app/navigation/stacks/screens';
import { SiteDeepNavigationDialog } from '../../app/streams/discover/deepNavigation/SiteDeepNavigationDialog';
import { PickerModal } from '../../app/ui/picker/PickerModal';

/** Dialogs, drawn over whatever the app shows. Each draws its own backdrop. One line per dialog. */
export const dialogs: Screen[] = [
  { name: RouteNames.AuthDialog, component: AuthDialog },
  { name: RouteNames.SiteDeepNavigationDialog, component: SiteDeepNavigationDialog },
  { name: RouteNames.ShowPicker, component: PickerModal },
  { name: RouteNames.InfoModal, component: InfoModal },
];
