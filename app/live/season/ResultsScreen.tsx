/*
 * Shows the season's races in a table, each with its podium. Opening the screen asks the store for
 * the results of the current year; selectors then feed the rows, the loading state and the error
 * text to the shared season table. That table draws the states, while the code here supplies the
 * header, the rows and the texts.
 */
import { useLayoutEffect } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsScreens } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { ErrorBoundary } from '../../ui/ui';
import { loadResults } from '../formulaOne/actions';
import type { ResultModel } from '../formulaOne/records';
import { failedToLoadResults, loadingResults, loadResultsErrorData, results } from '../formulaOne/selectors';
import { inPlace } from '../inPlace';
import { bold } from '../style';
import {
  Card,
  GrandPrix,
  type ListState,
  SeasonPage,
  seasonOptions,
  TABLE_STYLE,
  Table,
  TableRow,
  useFailureText,
} from './common';

/**
 * Header and rows both use this share, so their columns line up: the race takes 1.4 of 2.4 parts,
 * about 58% of the width.
 */
const RACE_SHARE = 1.4;

const STYLE = ThemeManager.defineComponent('FormulaOne.Results', {
  race: { flex: RACE_SHARE },
  podium: { flex: 1 },
  podiumFirstItem: { ...bold, color: Themed.Colors.formulaOnePodiumWinner },
});

const ResultsHeader = () => {
  const styles = useStyle(STYLE);
  const { heading } = useStyle(TABLE_STYLE);
  const { t } = useTranslation('formulaOne');
  return (
    <>
      <Text style={[heading, styles.race]}>{t('Grand Prix')}</Text>
      <Text style={[heading, styles.podium]}>{t('Podium')}</Text>
    </>
  );
};

/**
 * For a driven race the entries are numbered from 1 and the first is set apart as the winner. A
 * time of day is shown as it came, without number or highlight.
 */
const ResultsListRow = ({ resultsItem: { date, grandPrix, podium } }: { resultsItem: ResultModel }) => {
  const styles = useStyle(STYLE);
  const { light } = useStyle(TABLE_STYLE);
  // A race that is still to be driven has its time of day there.
  const isTime = podium.length === 1 && podium[0]?.split(':').length === 2;
  return (
    <TableRow>
      <GrandPrix date={date} flex={RACE_SHARE} name={grandPrix} />
      <View style={styles.podium}>
        {inPlace(podium, (entry, index) => (
          <Text style={[light, !isTime && index === 0 && styles.podiumFirstItem]}>
            {isTime ? entry : `${index + 1}. ${entry}`}
          </Text>
        ))}
      </View>
    </TableRow>
  );
};

/**
 * The rest of the props, such as `loading` and `error`, goes to the table unchanged.
 */
const ResultsTable = ({ resultsData, ...state }: ListState & { resultsData: ResultModel[] }) => {
  const { t } = useTranslation('formulaOne');
  return (
    <Table
      {...state}
      data={resultsData}
      emptyText={t('There are currently no results to show.')}
      fetchingText={t('Fetching Results...')}
      header={<ResultsHeader />}
      renderRow={(entry) => <ResultsListRow resultsItem={entry} />}
    />
  );
};

/** This year's races, with their podiums. */
export const ResultsScreen = () => {
  const dispatch = useDispatch();
  useLayoutEffect(() => {
    // The year is the device's own and is read once, when the screen opens. The layout effect
    // starts the request before the first paint.
    dispatch(loadResults(new Date().getFullYear()));
  }, [dispatch]);
  const error = useFailureText(failedToLoadResults, loadResultsErrorData);
  return (
    <ErrorBoundary name="ResultsScreen">
      <SeasonPage name="results">
        <Card padding={21}>
          <ResultsTable error={error} loading={useSelector(loadingResults)} resultsData={useSelector(results)} />
        </Card>
      </SeasonPage>
    </ErrorBoundary>
  );
};

// Set on the component itself, where the navigator looks for a screen's options.
ResultsScreen.navigationOptions = seasonOptions(AnalyticsScreens.FORMULA_ONE_RESULTS);
