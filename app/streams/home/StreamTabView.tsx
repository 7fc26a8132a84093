import { type ReactNode, startTransition, useContext, useEffect, useMemo, useRef, useState } from 'react';
import type { CategorySelectorTheme, SitemapEntry } from '../../core/config';
import { TabBarHeightContext } from '../../navigation';
import { Pager, PagerPage } from '../../ui/pager/ui';
import { TabBar } from './TabBar';
import { useTabViewStyle } from './tabBarStyle';

const isNear = (page: number, other: number) => Math.abs(page - other) <= 1;
/** Once the page is drawn, and its list has asked for what it needs. */
const afterPaint = (task: () => void) => requestAnimationFrame(() => setTimeout(task, 150));

/** Milliseconds after a change in which the opened page has the processor to itself. */
const AT_REST = 400;

/** A row of the site tree, or a market. */
export interface PagerEntry extends Pick<SitemapEntry, 'id' | 'name' | 'url' | 'adZone' | 'contentUrl'> {
  type: string;
  parent?: string | null;
}

interface StreamTabViewProps {
  data: PagerEntry[];
  index: number;
  renderPage: (index: number, entry: PagerEntry, isShown: boolean) => ReactNode;
  /** At once, before the page is drawn. */
  onOpenPage: (entry: PagerEntry) => void;
  /** After it. */
  onChangePage: (toPage: number, fromPage: number, swipe: boolean) => void;
  categorySelectorTheme?: CategorySelectorTheme;
}

/** Pages side by side under a bar with their names. The shown one and its neighbours are drawn, no others. */
export const StreamTabView = (props: StreamTabViewProps) => {
  const { data, index, renderPage, onOpenPage, onChangePage, categorySelectorTheme } = props;
  const styles = useTabViewStyle();
  const { roundedCornerRadius } = useContext(TabBarHeightContext);

  // The reader's own change shows at once. The store hears of it after that, since much else follows there.
  const [changedTo, setChangedTo] = useState<number>();
  const shown = changedTo ?? index;
  const latest = useRef(shown);
  latest.current = shown;

  // The page that is opened is drawn at once. Those beside it come, and those left behind go, when all is at rest.
  const [settled, setSettled] = useState(index);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setSettled(shown)), AT_REST);
    return () => clearTimeout(timer);
  }, [shown]);
  const isDrawn = (at: number) => at === shown || (isNear(at, settled) && (isNear(shown, settled) || at >= settled));

  const routes = useMemo(() => data.map(({ id, name }) => ({ key: id, title: (name ?? '').toUpperCase() })), [data]);

  const change = (toPage: number) => {
    const fromPage = latest.current;
    // The pager tells a pressed label's page twice.
    if (toPage === fromPage) return;
    latest.current = toPage;
    setChangedTo(toPage);
    const opened = data[toPage];
    if (opened) onOpenPage(opened);
    afterPaint(() => {
      onChangePage(toPage, fromPage, true);
      setChangedTo((page) => (page === toPage ? undefined : page));
    });
  };

  return (
    <Pager
      animationEnabled={false}
      lazy
      lazyPreloadDistance={1}
      navigationState={{ index: shown, routes }}
      onIndexChange={change}
      renderScene={({ route }) => {
        const at = data.findIndex(({ id }) => id === route.key);
        const entry = data[at];
        return entry && isDrawn(at) ? (
          <PagerPage isShown={at === shown}>{renderPage(at, entry, at === shown)}</PagerPage>
        ) : null;
      }}
      renderTabBar={({ jumpTo }) =>
        data.length > 1 ? <TabBar index={shown} onPress={jumpTo} tabs={routes} theme={categorySelectorTheme} /> : null
      }
      style={[styles.tabView, { marginBottom: -roundedCornerRadius }]}
    />
  );
};
