import type { ReactElement } from 'react';
import { AppNavigator } from '../AppNavigator';
import { screens } from '../screens';

/** What follows the splash, once it can be drawn. Phones have one bundle, so that is at once. */
export const useHome = (): ReactElement | undefined => <AppNavigator screens={screens} />;
