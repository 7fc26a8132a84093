/*
 * Hands the configured markets from the store to a pager of tabs. The screen puts that pager in a
 * safe area of its own, while the view goes inside another pager and passes on `active`, which is
 * true unless the caller says otherwise.
 */
import { useSelector } from '../core';
import { ContentStreamsTabView, InnerStreamsTabView } from '../streams/ui';
import { ThemedSafeAreaView } from '../ui/ui';
import type { MarketSite } from './marketSites';
import { MarketSelectors } from './selectors';

const OrvoMarket = ({ markets }: { markets: MarketSite[] }) => <ContentStreamsTabView activatesAtOnce data={markets} />;

export const MarketsScreen = () => (
  <ThemedSafeAreaView>
    <OrvoMarket markets={useSelector(MarketSelectors.getMarketConfig)} />
  </ThemedSafeAreaView>
);

/** The markets as the view of a web address: one page of another pager. */
export const MarketsView = ({ active = true }: { active?: boolean }) => (
  <InnerStreamsTabView activatesAtOnce active={active} data={useSelector(MarketSelectors.getMarketConfig)} />
);
