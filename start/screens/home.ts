// What is drawn up to the first card. In the browser every byte that this file leads to delays that card:
// anything else belongs into the lists beside it.
import { createElement } from 'react';
import { ForceUpdate } from '../../app/core/forceUpdate/ForceUpdate';
import { RouteNames, type Screens, type Tab, URLViewManager } from '../../app/navigation';
import { WidgetType } from '../../app/streams';
import { HomeScreen } from '../../app/streams/home/HomeScreen';
import { SiteConfigArticleStream } from '../../app/streams/home/SiteConfigArticleStream';
import { streamWidgets } from '../../app/streams/widgets/StreamWidgets';
import { AwaitLaterPiece } from '../../app/ui/ui';
import { TimerContainer } from '../../app/widgets/timers/TimerContainer';

for (const viewType of ['category', 'site', 'individual_stream']) {
  URLViewManager.registerSimpleView(viewType, () => SiteConfigArticleStream);
}

// Timers stand above the first card: coming later, they would push it from under the reader's finger.
streamWidgets.fill({ ...streamWidgets.get(), [WidgetType.TIMER]: () => createElement(TimerContainer) });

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
