import { ForceUpdate } from '../../app/core/forceUpdate/ForceUpdate';
import type { Screens } from '../../app/navigation';
import { dialogs } from './dialogs';
import { pages } from './pages';
import { tabs } from './tabs';

export const screens: Screens = { tabs, pages, dialogs, forceUpdate: ForceUpdate };
