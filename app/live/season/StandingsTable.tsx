/*
 * Draws the standings of either drivers or teams as a table on a card. `of` words the heading, the
 * waiting text and the empty text, while loading and error pass straight through to the shared
 * table, which decides what stands in place of the rows. The rows themselves don't know `of`: an
 * entry with a player's name is laid out as a driver, any other as a team.
 */
import { Text, View } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { Flag } from '../formulaOne/Flag';
import type { StandingModel } from '../formulaOne/records';
import { bold, faint, figures, hairline, regular, row } from '../style';
import { Card, type ListState, PageContainer, Table } from './common';

const STYLE = ThemeManager.defineComponent('FormulaOne.Common.StandingsListRow', {
  card: { paddingRight: 24 },
  row: { ...row, ...hairline, minHeight: 34 },
  position: { ...figures, minWidth: 22, paddingRight: 4 },
  flag: { marginRight: 10 },
  names: { flex: 1 },
  name: { ...bold, fontSize: 14, lineHeight: 17 },
  team: { ...faint, fontSize: 10, lineHeight: 13 },
  points: { ...regular, ...figures, fontSize: 14, paddingLeft: 8 },
});

/** Stands for a flag that the service doesn't have. */
const DriverStandings = () => (
  <Svg height={24} testID="no flag" viewBox="0 0 34 24" width={34}>
    <G fill="none" stroke="#212121" strokeWidth={2}>
      <Circle cx={7} cy={7} r={3} />
      <Path d="M2 22 17 8M17 8l7 6M18 20 34 4" />
      <Rect height={24} rx={5} ry={5} width={34} />
    </G>
  </Svg>
);

/**
 * The first two cells take the column styles of the rows, so the heading keeps its place if a
 * width there is changed. Among drivers the second label begins above the flag, which the heading
 * has no cell for.
 */
const StandingsHeader = ({ firstLabel, secondLabel }: { firstLabel: string; secondLabel: string }) => {
  const styles = useStyle(STYLE);
  return (
    <>
      <Text style={[styles.name, styles.position]}>#</Text>
      <Text style={[styles.name, styles.names]}>{firstLabel}</Text>
      <Text style={styles.name}>{secondLabel}</Text>
    </>
  );
};

/**
 * The place is counted from the list and isn't part of the data: index 0 shows 1, and two entries
 * with equal points still get different places. The entries must therefore arrive in their final
 * order.
 */
const StandingsListRow = ({ index, standingData }: { index: number; standingData: StandingModel }) => {
  // An empty `playerName` counts as none. The row then shows `teamName` in bold, without a flag or
  // a second line. A driver without an `image` gets the drawn flag of the same 34 by 24, so the
  // names stay in line.
  const { playerName, teamName, image, points } = standingData;
  const styles = useStyle(STYLE);
  return (
    <View style={styles.row}>
      <Text style={[styles.name, styles.position]}>{index + 1}</Text>
      {playerName ? (
        <View style={styles.flag}>{image ? <Flag height={24} source={image} width={34} /> : <DriverStandings />}</View>
      ) : null}
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {playerName || teamName}
        </Text>
        {playerName ? <Text style={styles.team}>{teamName}</Text> : null}
      </View>
      <Text style={styles.points}>{points}</Text>
    </View>
  );
};

interface StandingsTableProps extends ListState {
  standingsData: StandingModel[];
  of: 'driver' | 'team';
}

/**
 * `state` gathers `loading` and `error`, so a field added to `ListState` reaches the table without
 * a change here. The texts are joined from three translated pieces: 'team' and an empty list give
 * "There are currently no team entries."
 */
export const StandingsTable = ({ standingsData, of, ...state }: StandingsTableProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('formulaOne');
  return (
    <PageContainer>
      <Card style={styles.card}>
        <Table
          {...state}
          data={standingsData}
          emptyText={`${t('There are currently no')} ${t(of)} ${t('entries.')}`}
          fetchingText={`${t('Fetching')} ${t(of)} ${t('entries...')}`}
          header={<StandingsHeader firstLabel={of === 'team' ? t('Team') : t('Driver')} secondLabel={t('Points')} />}
          renderRow={(entry, index) => <StandingsListRow index={index} standingData={entry} />}
        />
      </Card>
    </PageContainer>
  );
};
