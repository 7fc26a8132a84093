import { type ReactNode, useLayoutEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { type Action, useDispatch, useSelector } from '../../core';
import { useGetTabListMarginBottomStyle } from '../../navigation';
import { rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { KvDataFailedComponent } from '../../ui/ui';
import { Waiting } from '../parts';
import { MarketSelectors } from '../selectors';
import type { FarmList } from '../types';

const STYLE = ThemeManager.defineComponent('Markets.FarmPage', {
  page: { flex: 1, backgroundColor: Themed.Colors.backgroundDefault },
  column: { ...rowColumn, paddingVertical: 4 },
});

export interface InPager {
  /** False while another page of the pager is in view. */
  active?: boolean;
}

interface FarmPageProps extends InPager {
  list: FarmList;
  load: () => Action;
  /** The open tab. Opening another one asks again for a list that hasn't come. */
  tab?: number;
  tabs?: ReactNode;
  /** Drawn once the list is there. */
  children: ReactNode;
}

/** Loads a list of farm prices, once in a run of the app, and stands in for its table until then. */
export const FarmPage = ({ list, load, active = true, tab, tabs, children }: FarmPageProps) => {
  const styles = useStyle(STYLE);
  const aboveTabBar = useGetTabListMarginBottomStyle();
  const dispatch = useDispatch();
  const isLoaded = useSelector((state) => state.markets[list] !== null);
  const hasFailed = useSelector((state) => MarketSelectors.hasFailed(state, list));

  // Before the first paint, or the failure of an earlier visit would flash.
  // biome-ignore lint/correctness/useExhaustiveDependencies: opening another tab is a reason to ask again.
  useLayoutEffect(() => {
    if (active && !isLoaded) dispatch(load());
  }, [active, dispatch, isLoaded, load, tab]);

  const standIn = hasFailed ? <KvDataFailedComponent onPress={() => dispatch(load())} /> : <Waiting size="large" />;
  return (
    <View style={styles.page}>
      {tabs}
      <ScrollView contentContainerStyle={styles.column}>
        <View style={aboveTabBar}>{isLoaded ? children : standIn}</View>
      </ScrollView>
    </View>
  );
};
