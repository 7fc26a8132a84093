import { type ReactNode, startTransition, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { TabView } from 'react-native-tab-view';
import type { CategorySelectorTheme, SitemapEntry } from '../../core/config';
import { TabBarHeightContext } from '../../navigation';
import { afterInteractions } from '../list/afterInteractions';
import { TabBar } from './TabBar';
import { useTabViewStyle } from './tabBarStyle';

export interface StreamTabViewProps {
  data: SitemapEntry[];
  index: number;
  renderPage: (index: number, entry: SitemapEntry) => ReactNode;
  onChangePage: (toPage: number, fromPage: number, swipe: boolean) => void;
  categorySelectorTheme?: CategorySelectorTheme;
}

/** Pages side by side under a bar with their names. The shown one and its neighbours are drawn, no others. */
export const StreamTabView = ({ data, index, renderPage, onChangePage, categorySelectorTheme }: StreamTabViewProps) => {
  const styles = useTabViewStyle();
  const { width } = useWindowDimensions();
  const { roundedCornerRadius } = useContext(TabBarHeightContext);
  const current = useRef(index);
  current.current = index;

  // The page that is opened is drawn at once; the ones beside it when the change has come to rest.
  const [settled, setSettled] = useState(index);
  useEffect(() => afterInteractions(() => startTransition(() => setSettled(index))), [index]);
  const isDrawn = (at: number) => at === index || (Math.abs(at - index) <= 1 && Math.abs(at - settled) <= 1);

  const routes = useMemo(() => data.map(({ id, name }) => ({ key: id, title: (name ?? '').toUpperCase() })), [data]);

  // The pager tells a pressed label's page twice.
  const change = (toPage: number) => {
    const fromPage = current.current;
    if (toPage === fromPage) return;
    current.current = toPage;
    onChangePage(toPage, fromPage, true);
  };

  return (
    <TabView
      animationEnabled={false}
      initialLayout={{ width }}
      lazy
      lazyPreloadDistance={1}
      navigationState={{ index, routes }}
      onIndexChange={change}
      renderScene={({ route }) => {
        const at = data.findIndex(({ id }) => id === route.key);
        const entry = data[at];
        return entry && isDrawn(at) ? renderPage(at, entry) : null;
      }}
      renderTabBar={({ jumpTo }) =>
        data.length > 1 ? <TabBar index={index} onPress={jumpTo} tabs={routes} theme={categorySelectorTheme} /> : null
      }
      style={[styles.tabView, { marginBottom: -roundedCornerRadius }]}
    />
  );
};
