/*
 * Shows the season's calendar as a table of races, each with its date and time of day. Opening the
 * screen asks the store to load the schedule, and selectors hand the rows, the loading state and
 * the error text to the shared season table. The header and row components here fill that table's
 * columns.
 */
import { useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { AnalyticsScreens } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { ErrorBoundary } from '../../ui/ui';
import { loadSchedule } from '../formulaOne/actions';
import type { ScheduleModel } from '../formulaOne/records';
import { failedToLoadSchedule, loadingSchedule, loadScheduleErrorData, schedule } from '../formulaOne/selectors';
import { figures } from '../style';
import {
  Card,
  formatted,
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
 * Both columns have a flex of 1 and split the width evenly. The row passes the same value to
 * `GrandPrix`, so a change here must be made there too, or header and rows drift apart.
 */
const STYLE = ThemeManager.defineComponent('FormulaOne.Schedule', {
  race: { flex: 1 },
  time: { ...figures, flex: 1, textAlign: 'center' },
});

const ScheduleHeader = () => {
  const styles = useStyle(STYLE);
  const { heading } = useStyle(TABLE_STYLE);
  const { t } = useTranslation('formulaOne');
  return (
    <>
      <Text style={[heading, styles.race]}>{t('Grand Prix')}</Text>
      <Text style={[heading, styles.time]}>{t('Time')}</Text>
    </>
  );
};

/**
 * One `dateTime` feeds both cells: the first takes it as the date, the second formats it on a
 * 24-hour clock, such as 14:05.
 */
const ScheduleListRow = ({ scheduleItem: { dateTime, grandPrix } }: { scheduleItem: ScheduleModel }) => (
  <TableRow>
    <GrandPrix date={dateTime} flex={1} name={grandPrix} />
    <Text style={[useStyle(TABLE_STYLE).light, useStyle(STYLE).time]}>{formatted(dateTime, 'HH:mm')}</Text>
  </TableRow>
);

/**
 * Loading and error state pass through to the table; only the rows, the header and the texts
 * belong to the schedule.
 */
const ScheduleTable = ({ scheduleData, ...state }: ListState & { scheduleData: ScheduleModel[] }) => {
  const { t } = useTranslation('formulaOne');
  return (
    <Table
      {...state}
      data={scheduleData}
      emptyText={t('There are currently no calendar events.')}
      fetchingText={t('Fetching Calendar Events...')}
      header={<ScheduleHeader />}
      renderRow={(entry) => <ScheduleListRow scheduleItem={entry} />}
    />
  );
};

/** The season's races, with their dates and times. */
export const ScheduleScreen = () => {
  const dispatch = useDispatch();
  // As a layout effect this runs before the first paint, so the request is under way before the
  // reader sees the screen. It runs once, since `dispatch` does not change.
  useLayoutEffect(() => {
    dispatch(loadSchedule());
  }, [dispatch]);
  const error = useFailureText(failedToLoadSchedule, loadScheduleErrorData);
  return (
    <ErrorBoundary name="ScheduleScreen">
      <SeasonPage name="schedule">
        <Card padding={21}>
          <ScheduleTable error={error} loading={useSelector(loadingSchedule)} scheduleData={useSelector(schedule)} />
        </Card>
      </SeasonPage>
    </ErrorBoundary>
  );
};

// The analytics screen given here tells this page's visits from those of the results.
ScheduleScreen.navigationOptions = seasonOptions(AnalyticsScreens.FORMULA_ONE_SCHEDULE);
