import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';
import { useSelector } from '../../core';
import { getCurrentSite, getSiteById, PlatformConstants } from '../../core/config';
import { isDark, useTheme } from '../../ui';
import { TabContainer } from '../../ui/ui';
import { getHomePages } from '../site/pages';
import { ContentStreamsTabView } from './ContentStreamsTabView';
import { HomeTabHeader } from './HomeTabHeader';

const HomeTabs = () => {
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
