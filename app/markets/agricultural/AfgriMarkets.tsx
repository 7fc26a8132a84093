/*
 * Shows grain futures in a table, with one tab for each contract group named in the market's
 * configuration. `FarmPage` is given the action that loads the contracts, which arrive in the
 * store as one list for all groups. The chosen tab's title then filters that list, so changing
 * tabs picks other rows from what is already there. Until the store has rows for the group, the
 * table keeps its heading and shows a waiting sign.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { asText, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { MarketsActions } from '../actions';
import type { MarketSite } from '../marketSites';
import { Cell, Footer, Movement, Waiting } from '../parts';
import { MarketSelectors } from '../selectors';
import { share, useMarketsStyle } from '../style';
import type { AfgriIndicator } from '../types';
import { AgriculturalTabs } from './AgriculturalTabs';
import { FarmPage, type InPager } from './FarmPage';
import { changeOf, grainPrice } from './figures';

/**
 * 5.4 is the sum of the shares: the contract and the three prices have 1 each and the change has
 * 1.4. A column added or widened alters that sum in every `share` here.
 */
const STYLE = ThemeManager.defineComponent('Markets.AfgriMarkets', {
  contractColumn: { ...share(1, 5.4), minWidth: 54 },
  column: share(1, 5.4),
  changeColumn: { ...share(1.4, 5.4), minWidth: 74 },
  logo: { color: '#0b5a44' },
});

/**
 * `rows` belong to a single group and are keyed by `contract`, so no contract may occur twice in
 * it. An empty list shows the waiting sign between heading and footer.
 */
const AfgriMarketIndicators = ({ rows }: { rows: AfgriIndicator[] }) => {
  const styles = useMarketsStyle();
  const { contractColumn, column, changeColumn, logo } = useStyle(STYLE);
  const { t } = useTranslation('markets');
  return (
    <View style={styles.card}>
      <View style={styles.headingRow}>
        <Cell style={[styles.heading, contractColumn]}>{t('Contract')}</Cell>
        <Cell style={[styles.heading, styles.right, column]}>{t('Opening Price')}</Cell>
        <Cell style={[styles.heading, styles.right, column]}>{t('Closing Price')}</Cell>
        <Cell style={[styles.heading, styles.right, column]}>{t('Highest Price')}</Cell>
        <Cell style={[styles.heading, styles.right, changeColumn]}>{t('Change')}</Cell>
      </View>
      {rows.length === 0 && <Waiting />}
      {rows.map(({ contract, description, openingPrice, lastTradedPrice, highVolume }) => {
        // One number serves twice: as it is for the direction of the movement, and rounded to two
        // decimals as the figure beside it. In the first cell the group's name is cut from the
        // contract, as the tab already shows it: 'Maize Jul' in the group 'Maize' reads 'Jul'.
        const change = changeOf(openingPrice, lastTradedPrice);
        return (
          <View accessible key={contract} style={styles.tableRow}>
            <Cell style={[styles.text, contractColumn]}>{contract.replace(description, '').trim()}</Cell>
            <Cell style={[styles.figure, column]}>{grainPrice(openingPrice)}</Cell>
            <Cell style={[styles.figure, styles.bold, column]}>{grainPrice(lastTradedPrice)}</Cell>
            <Cell style={[styles.figure, column]}>{grainPrice(highVolume)}</Cell>
            <Movement direction={change} percentage={change.toFixed(2)} style={changeColumn} />
          </View>
        );
      })}
      <Footer text={t('These Safex prices are offered with a 10 minute delay. Proudly sponsored by AFGRI')}>
        <Text allowFontScaling={false} style={[styles.partnerLogo, logo]}>
          AFGRI
        </Text>
      </Footer>
    </View>
  );
};

/** Grain futures, a tab for each contract group that the configured entry names. */
export const AfgriMarkets = ({ config, active }: InPager & { config: Partial<MarketSite> }) => {
  // Undefined until the first answer is stored, hence the `?.` and the empty list as a fallback
  // further down.
  const grain = useSelector(MarketSelectors.getCommoditiesAfgri);
  // Shared by the tabs, the page and the filter, and counts into `groups`.
  const [index, setIndex] = useState(0);
  // The configuration is partial, so `children` may be missing or no list. That leaves no groups,
  // and with them neither tabs nor a table. The names are compared with a row's `description`
  // exactly, capitals and spaces included; a group that matches no row shows the waiting sign.
  const groups = Array.isArray(config.children) ? config.children.map(asText) : [];
  return (
    <FarmPage
      active={active}
      list="afgri"
      load={MarketsActions.loadCommoditiesAfgri}
      tab={index}
      tabs={<AgriculturalTabs index={index} setIndex={setIndex} titles={groups} />}
    >
      {groups.length > 0 && (
        <AfgriMarketIndicators rows={grain?.indicators.filter((row) => row.description === groups[index]) ?? []} />
      )}
    </FarmPage>
  );
};
