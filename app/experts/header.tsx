import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { getState } from '../core';
import { getCurrentSite, PlatformConstants } from '../core/config';
import type { ScreenOptions, ScreenProps } from '../navigation';
import { HeaderBackButton } from '../ui/ui';

/** The experts' pages wear the colours of the open site. */
export const siteHeader = (navigation: ScreenProps['navigation']): ScreenOptions => {
  const site = getCurrentSite(getState());
  return {
    ...PlatformConstants.instance.style.headerForSite(site),
    headerLeft: () => <HeaderBackButton color={site.color} navigation={navigation} />,
  };
};

/** Sets the title of the view's screen. Does nothing without a title, or when the screen opened with this very one. */
export const useHeaderTitle = (headerTitle?: string, openedWith?: string) => {
  const shown = useRef(openedWith);
  const navigation = useNavigation();
  useEffect(() => {
    // Each change of options draws the whole stack again.
    if (headerTitle && headerTitle !== shown.current) navigation.setOptions({ headerTitle });
    shown.current = headerTitle;
  }, [navigation, headerTitle]);
};
