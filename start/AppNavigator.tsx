/*
 * Draws the navigator and hands web views the app's notice component through a context.
 */
import { useEffect } from 'react';
import type { Screens } from '../app/navigation';
import { Navigator } from '../app/navigation/ui';
import { OutsideNotice } from '../app/ui/OutsideNotice';
import { OutsideNoticeContext } from '../platform/webView/outsideNotice';
import { openAskedScreen } from './look/askedScreen';

/** What follows the splash. */
export const AppNavigator = ({ screens }: { screens: Screens }) => {
  // Runs once, after the navigator below has mounted, since React runs children's effects before
  // their parent's.
  useEffect(openAskedScreen, []);
  return (
    <OutsideNoticeContext value={OutsideNotice}>
      <Navigator screens={screens} />
    </OutsideNoticeContext>
  );
};
