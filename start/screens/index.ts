/*
 * Joins home's screens with the later lists; the bare imports run for their effects alone.
 */
import type { Screens } from '../../app/navigation';
import { dialogs } from './dialogs';
import { homeScreens, homeTab } from './home';
import { pages } from './pages';
import { tabs } from './tabs';
import './urlViews';
import './widgets';
import './zoom';

/**
 * Of homeScreens only `forceUpdate` remains; its placeholder lists are replaced.
 */
export const screens: Screens = { ...homeScreens, tabs: [homeTab, ...tabs], pages, dialogs };
