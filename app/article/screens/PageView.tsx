import { memo, type ReactNode, useMemo } from 'react';
import { ThemeManager, useStyle } from '../../ui';
import { Pager } from '../../ui/pager/ui';

const STYLE = ThemeManager.defineComponent('ArticleTabsView', { pageViewer: { flex: 1 } });

interface PageViewProps {
  count: number;
  index: number;
  onPageSelected: (index: number) => void;
  renderPage: (index: number) => ReactNode;
}

/** A page that lies under another screen has no size in the browser. The pager hears of that, its pages needn't. */
const Page = memo(({ index, render }: { index: number; render: PageViewProps['renderPage'] }) => render(index));

/** Pages side by side, to be swiped through. */
export const PageView = ({ count, index, onPageSelected, renderPage }: PageViewProps) => {
  const styles = useStyle(STYLE);
  const routes = useMemo(() => Array.from({ length: count }, (_, at) => ({ key: String(at) })), [count]);
  return (
    <Pager
      navigationState={{ index, routes }}
      onIndexChange={onPageSelected}
      renderScene={({ route }) => <Page index={Number(route.key)} render={renderPage} />}
      renderTabBar={() => null}
      style={styles.pageViewer}
    />
  );
};
