/*
 * Draws the page of meat prices: a table with a row for each product, its prices on two dates and
 * the change between them. AmtMarkets takes the indicators from the store and hands them to the
 * table, while FarmPage dispatches the load action and keeps the table out of view until the list
 * is there. The table fetches nothing and holds no state of its own.
 */
import { Text, View } from 'react-native';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { MarketsActions } from '../actions';
import { Cell, Footer, Movement, Waiting } from '../parts';
import { MarketSelectors } from '../selectors';
import { share, useMarketsStyle } from '../style';
import type { AmtIndicator } from '../types';
import { FarmPage, type InPager } from './FarmPage';
import { changeOf, monthAndDay } from './figures';

/**
 * The parts must add up to the whole: 1.4 for the name and 1 for each of three figures make 4.4,
 * so the columns take about 31.8% and 22.7% of the row. Another column means a new whole in each
 * share.
 */
const STYLE = ThemeManager.defineComponent('Markets.AmtMarkets', {
  meatColumn: share(1.4, 4.4),
  column: share(1, 4.4),
  // On a narrow phone an equal share has no room for the sign.
  changeColumn: { ...share(1, 4.4), minWidth: 74 },
  logo: { color: '#7a2e1d' },
});

/**
 * The heading takes both dates from the first row alone, so the rows are expected to share them.
 * The name serves as the React key and has to be unique in the list.
 */
const AmtMarketIndicators = ({ rows }: { rows: AmtIndicator[] }) => {
  const styles = useMarketsStyle();
  const { meatColumn, column, changeColumn, logo } = useStyle(STYLE);
  const { t } = useTranslation('markets');
  return (
    <View style={styles.card}>
      <View style={styles.headingRow}>
        <Cell style={[styles.heading, meatColumn]}>{t('Meat type')}</Cell>
        <Cell style={[styles.heading, styles.right, column]}>{monthAndDay(rows[0]?.previousDate)}</Cell>
        <Cell style={[styles.heading, styles.right, column]}>{monthAndDay(rows[0]?.currentDate)}</Cell>
        <Cell style={[styles.heading, styles.right, changeColumn]}>{t('Percentage')}</Cell>
      </View>
      {rows.length === 0 && <Waiting />}
      {rows.map(({ name, previousPrice, currentPrice }) => {
        // From 5000 to 5250 this is 5, drawn as a rise with "(5.00%)". An absent price gives 0,
        // hence a dash and "(0.00%)". The direction comes from the unrounded number.
        const change = changeOf(previousPrice, currentPrice);
        return (
          <View accessible key={name} style={styles.tableRow}>
            <Cell style={[styles.text, meatColumn]}>{name}</Cell>
            <Cell style={[styles.figure, column]}>{previousPrice}</Cell>
            <Cell style={[styles.figure, styles.bold, column]}>{currentPrice}</Cell>
            <Movement direction={change} percentage={change.toFixed(2)} style={changeColumn} />
          </View>
        );
      })}
      <Footer text={t('Slaughterhouse contract prices to the farmer in c / kg. VAT excluded, fifth quarter included.')}>
        <Text allowFontScaling={false} style={[styles.partnerLogo, logo]}>
          AMT
        </Text>
      </Footer>
    </View>
  );
};

/** Meat prices of two dates. */
export const AmtMarkets = ({ active }: InPager) => (
  <FarmPage active={active} list="amt" load={MarketsActions.loadCommoditiesAmt}>
    <AmtMarketIndicators rows={useSelector(MarketSelectors.getCommoditiesAmt)?.indicators ?? []} />
  </FarmPage>
);
