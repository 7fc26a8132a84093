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

/** Names the screen that the view stands in. Without a title it stays as it is, and so it does with the one that it opened with. */
export const useHeaderTitle = (headerTitle?: string, openedWith?: string) => {
  const shown = useRef(openedWith);
  const navigation = useNavigation();
  useEffect(() => {
    // Each change of options draws the whole stack again.
    if (headerTitle && headerTitle !== shown.current) navigation.setOptions({ headerTitle });
    shown.current = headerTitle;
  }, [navigation, headerTitle]);
};
