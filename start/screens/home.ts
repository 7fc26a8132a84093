// What is drawn up to the first card. In the browser every byte that this file leads to delays that card:
// anything else belongs into the lists beside it.
import { ForceUpdate } from '../../app/core/forceUpdate/ForceUpdate';
import { RouteNames, type Screens, type Tab, URLViewManager } from '../../app/navigation';
import { HomeScreen } from '../../app/streams/home/HomeScreen';
import { SiteConfigArticleStream } from '../../app/streams/home/SiteConfigArticleStream';
import { AwaitLaterPiece } from '../../app/ui/ui';

for (const viewType of ['category', 'site', 'individual_stream']) {
  URLViewManager.registerSimpleView(viewType, () => SiteConfigArticleStream);
}

export const homeTab: Tab = {
  name: RouteNames.StreamsTab,
  component: HomeScreen,
  options: HomeScreen.navigationOptions,
};

/** The bar stands whole from the first moment, so it knows the names of tabs.ts beforehand. */
const tabsToCome = [RouteNames.SearchTab, RouteNames.DiscoverTab, RouteNames.BookmarksTab, RouteNames.ProfileTab];

export const homeScreens: Screens = {
  tabs: [homeTab, ...tabsToCome.map((name) => ({ name, component: AwaitLaterPiece, options: { headerShown: false } }))],
  pages: [],
  dialogs: [],
  forceUpdate: ForceUpdate,
};
