import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback } from 'react';
import { StatusBar } from 'react-native';
import { getState, useDispatch, useSelector } from '../../core';
import { getCurrentSite, getSiteById, PlatformConstants } from '../../core/config';
import { isDark, useTheme } from '../../ui';
import { TabContainer } from '../../ui/ui';
import { activationOf, getHomePages } from '../site/pages';
import { selectedIndex } from '../site/slices';
import { ArticleStreamActions } from '../state/actions';
import { getActiveStream } from '../state/selectors';
import { ContentStreamsTabView } from './ContentStreamsTabView';
import { HomeTabHeader } from './HomeTabHeader';

/**
 * Other screens make their own stream the active one, or choose a section. Back at home the shown page takes over
 * again. The way back has its own screen view.
 */
const useShownStream = () => {
  const dispatch = useDispatch();
  useFocusEffect(
    useCallback(() => {
      const state = getState();
      const active = getActiveStream(state);
      const pages = getHomePages(state);
      const page = pages[selectedIndex(state)] ?? pages[0];
      if (!active || !page || active === page.url) return;
      dispatch(ArticleStreamActions.streamActivated(activationOf(page, getCurrentSite(state)?.id ?? page.id)));
    }, [dispatch]),
  );
};

const HomeTabs = () => {
  useShownStream();
  const pages = useSelector(getHomePages);
  const theme = useSelector(
    (state) => getCurrentSite(state)?.categorySelectorTheme ?? getSiteById(state)?.categorySelectorTheme,
  );
  return <ContentStreamsTabView categorySelectorTheme={theme} data={pages} />;
};

/** The status bar's signs stand out from the header of the site that is shown. */
const HomeStatusBar = () => {
  const { colors } = useTheme();
  const isFocused = useIsFocused();
  const site = useSelector(getCurrentSite);
  const own = isFocused ? site?.backgroundColor : undefined;
  const color = own ?? PlatformConstants.instance.style.header.headerStyle.backgroundColor ?? colors.primaryLight;
  return <StatusBar barStyle={isDark(String(color)) ? 'light-content' : 'dark-content'} />;
};

/** The home tab: the present site's sections under its header. */
export const HomeScreen = () => (
  <TabContainer>
    <HomeStatusBar />
    <HomeTabs />
  </TabContainer>
);

/** Options of the home route while this tab is shown. The header follows the site by itself. */
HomeScreen.navigationOptions = () => ({ header: () => <HomeTabHeader /> });
