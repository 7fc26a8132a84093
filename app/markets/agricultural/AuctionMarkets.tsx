/*
 * Draws the auction prices, one auction at a time. FarmPage loads the list into the store,
 * AuctionMarkets keeps the index of the open tab, and that index picks the auction whose record is
 * spread into the table. Turning to another tab only picks from the list already held, since
 * FarmPage isn't told of the tab.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useSelector } from '../../core';
import { configGet } from '../../core/config';
import { ThemeManager, useStyle } from '../../ui';
import { MarketsActions } from '../actions';
import { Footer, Waiting } from '../parts';
import { MarketSelectors } from '../selectors';
import { useMarketsStyle } from '../style';
import type { AuctionMarket } from '../types';
import { AgriculturalTabs } from './AgriculturalTabs';
import { FarmPage, type InPager } from './FarmPage';

const STYLE = ThemeManager.defineComponent('Markets.AuctionMarkets', {
  lotColumn: { flex: 1 },
  bidColumn: { width: '40%' },
});

/**
 * An auction without rows keeps its heading and footer, with the spinner between them. Row names
 * are the React keys, so they have to differ within an auction.
 */
const AuctionMarketIndicators = ({ displayName, displayWeek, auctions, footerDescription }: AuctionMarket) => {
  const styles = useMarketsStyle();
  const { lotColumn, bidColumn } = useStyle(STYLE);
  return (
    <View style={styles.card}>
      <View style={styles.headingRow}>
        <Text style={[styles.heading, lotColumn]}>{displayName}</Text>
        <Text style={[styles.heading, styles.right, bidColumn]}>{displayWeek}</Text>
      </View>
      {auctions.length === 0 && <Waiting />}
      {auctions.map(({ name, price }) => (
        <View accessible key={name} style={styles.tableRow}>
          <Text style={[styles.text, lotColumn]}>{name}</Text>
          <Text style={[styles.figure, styles.bold, bidColumn]}>{price}</Text>
        </View>
      ))}
      <Footer text={footerDescription} />
    </View>
  );
};

/**
 * Stays outside the component to remain the same function on each render: the effect in FarmPage
 * depends on it, and a new one would ask again at each render until the list came. The
 * configuration is read at the time of the call.
 */
const load = () => MarketsActions.loadAuction(configGet().componentInfo?.auctionComponentId ?? '');

/** Auction prices, a tab for each auction. */
export const AuctionMarkets = ({ active }: InPager) => {
  const auctions = useSelector(MarketSelectors.getAuction)?.indicators ?? [];
  const [index, setIndex] = useState(0);
  const titles = auctions.map(({ tabDisplayName }) => tabDisplayName);
  // Undefined while the list is empty, and then no table is drawn.
  const shown = auctions[index];
  return (
    <FarmPage
      active={active}
      list="auction"
      load={load}
      tabs={<AgriculturalTabs index={index} isStatic setIndex={setIndex} titles={titles} />}
    >
      {shown && <AuctionMarketIndicators {...shown} />}
    </FarmPage>
  );
};
