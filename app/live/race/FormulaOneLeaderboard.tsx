/*
 * Draws a session's drivers as a table with a fixed number of rows to a page, and arrows and dots
 * to page through them. The ordered entries are cut down to the current page on each render; the
 * only state is the page last chosen. The same column flags go to the header and to the rows,
 * which keeps headings and figures in line.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents } from '../../analytics';
import { useTranslation } from '../../i18n';
import { Icons, Themed, ThemeManager, useStyle } from '../../ui';
import { Icon, TrackedTouchable } from '../../ui/ui';
import { Flag } from '../formulaOne/Flag';
import type { LeaderboardRow } from '../formulaOne/records';
import { inPlace } from '../inPlace';
import { bold, centred, faint, figures, hairline, regular, row } from '../style';
import { inOrder, pointsOf, raceTimeOf } from './leaderboard';
import type { Tracked } from './tabs';

const { Colors } = Themed;

/**
 * The height of emptyRow repeats the minHeight of row, so the two must change together or a
 * part-filled page would differ in height. Header cells and row cells share the width styles such
 * as time and points for the same reason.
 */
const STYLE = ThemeManager.defineComponent('FormulaOne.StandingsEmbed', {
  table: { paddingHorizontal: 16, paddingBottom: 12 },
  header: { ...row, ...hairline, minHeight: 35, borderBottomColor: Colors.textDark },
  heading: { ...bold, fontSize: 12, color: Colors.separator },
  row: { ...row, ...hairline, minHeight: 45 },
  emptyRow: { height: 45 },
  // Names give way, figures never.
  position: { minWidth: '8%', paddingRight: 4 },
  driver: { ...row, flex: 1, gap: 8, paddingVertical: 4 },
  names: { flex: 1 },
  time: { minWidth: 64, paddingLeft: 4, textAlign: 'right' },
  count: { minWidth: 36, paddingLeft: 4, textAlign: 'right' },
  points: { minWidth: 44, paddingLeft: 4, textAlign: 'right' },
  laps: { minWidth: 54, paddingLeft: 4, textAlign: 'right' },
  name: { ...bold, fontSize: 15, lineHeight: 18 },
  team: { ...faint, fontSize: 12, lineHeight: 15 },
  figure: { ...regular, ...figures, fontSize: 14 },
  leader: bold,
  pager: { ...row, justifyContent: 'center', gap: 24, paddingTop: 12, paddingBottom: 6 },
  control: { ...centred, width: 25, height: 25, borderRadius: 13, backgroundColor: Colors.primaryDark },
  arrow: { color: Colors.primaryLight },
  bullets: { ...row, gap: 8 },
  bullet: { width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.primaryDark },
  dimmed: { opacity: 0.2 },
});

/**
 * Optional columns; a flag left out hides its column.
 */
export interface Columns {
  showPoints?: boolean;
  showPits?: boolean;
  showLaps?: boolean;
}

/**
 * showPits does two things: it adds the pits column and makes the time come from raceTimeOf
 * instead of straight from the entry. A falsy pits value prints nothing, but its cell stays so
 * that the columns after it don't shift. The position is text, hence the comparison with '1' that
 * makes the leader's time bold.
 */
const Row = ({ entry, showPits, showPoints, showLaps }: Columns & { entry: LeaderboardRow }) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.row}>
      <Text style={[styles.name, styles.position]}>{entry.position}</Text>
      <View style={styles.driver}>
        {entry.driverNationalityImage ? <Flag height={25} source={entry.driverNationalityImage} width={35} /> : null}
        <View style={styles.names}>
          <Text numberOfLines={2} style={styles.name}>
            {entry.playerName}
          </Text>
          <Text numberOfLines={1} style={styles.team}>
            {entry.teamName}
          </Text>
        </View>
      </View>
      <Text style={[styles.figure, styles.time, entry.position === '1' && styles.leader]}>
        {showPits ? raceTimeOf(entry) : entry.time}
      </Text>
      {showPits ? <Text style={[styles.figure, styles.count]}>{entry.pits || ''}</Text> : null}
      {showPoints ? <Text style={[styles.figure, styles.points]}>{pointsOf(entry)}</Text> : null}
      {showLaps ? <Text style={[styles.figure, styles.laps]}>{entry.laps}</Text> : null}
    </View>
  );
};

interface LeaderboardProps extends Columns, Tracked {
  /**
   * Must be a whole number above 0, since the page count is divided by it.
   */
  itemsPerPage: number;
  leaderboard: LeaderboardRow[];
}

/** A session's order, page by page. The last page is as high as the others. */
export const FormulaOneLeaderboard = ({ itemsPerPage, leaderboard, analyticsParams, ...columns }: LeaderboardProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  // May point past the end once the list gets shorter, so read page below and not this.
  const [chosenPage, setPage] = useState(0);
  const entries = inOrder(leaderboard);
  // Twelve entries at five a page give 3 pages. An empty list gives 0, which also hides the pager.
  const pages = Math.ceil(entries.length / itemsPerPage);
  // Keeps the page in range when the list shrinks: with page 2 chosen and one page left, this is
  // 0. The outer max is for an empty list, where pages - 1 is -1.
  const page = Math.max(0, Math.min(chosenPage, pages - 1));
  // Has itemsPerPage places whatever the list holds. On the last page of twelve entries it reads
  // places 10 to 14; the last three are undefined and are drawn as blank rows.
  const rows = Array.from({ length: itemsPerPage }, (_, index) => entries[page * itemsPerPage + index]);

  // Builds one arrow, -1 for back and 1 for on. It is called as a plain function during render, so
  // it must not use hooks itself.
  const control = (step: 1 | -1) => {
    const isNext = step > 0;
    // Of three pages, back is disabled on page 0 and on at page 2. Since onPress steps from the
    // clamped page, an enabled arrow leads to a page that exists.
    const disabled = page === (isNext ? pages - 1 : 0);
    return (
      <TrackedTouchable
        accessibilityLabel={isNext ? t('formulaOne~Next drivers') : t('formulaOne~Previous drivers')}
        analyticsName={
          isNext ? AnalyticsEvents.FORMULA_ONE_NAV_NEXT_LIST : AnalyticsEvents.FORMULA_ONE_NAV_PREVIOUS_LIST
        }
        analyticsParams={analyticsParams}
        disabled={disabled}
        hitSlop={10}
        onPress={() => setPage(page + step)}
      >
        <View style={[styles.control, disabled && styles.dimmed]}>
          <Icon name={isNext ? Icons.icon_arrow_next : Icons.icon_arrow_previous} size={11} style={styles.arrow} />
        </View>
      </TrackedTouchable>
    );
  };

  return (
    <View style={styles.table}>
      <View style={styles.header}>
        <Text style={[styles.heading, styles.position]}>#</Text>
        <Text style={[styles.heading, styles.names]}>{t('Driver')}</Text>
        <Text style={[styles.heading, styles.time]}>{t('Time')}</Text>
        {columns.showPits ? <Text style={[styles.heading, styles.count]}>{t('Pits')}</Text> : null}
        {columns.showPoints ? <Text style={[styles.heading, styles.points]}>{t('Points')}</Text> : null}
        {columns.showLaps ? <Text style={[styles.heading, styles.laps]}>{t('Laps')}</Text> : null}
      </View>
      {inPlace(rows, (entry) => (entry ? <Row {...columns} entry={entry} /> : <View style={styles.emptyRow} />))}
      {pages > 1 ? (
        <View style={styles.pager}>
          {control(-1)}
          <View style={styles.bullets}>
            {inPlace(Array.from({ length: pages }), (_, index) => (
              <View style={[styles.bullet, index !== page && styles.dimmed]} />
            ))}
          </View>
          {control(1)}
        </View>
      ) : null}
    </View>
  );
};
