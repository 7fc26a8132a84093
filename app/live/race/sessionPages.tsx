/*
 * Turns a session in the store into a page of the pager. A shared hook gathers the session, its
 * error, its loading state and the analytics parameters, and the race, qualifying and practice
 * pages pass these to one renderer with different columns switched on. The grid draws its own
 * scrolling list or a notice.
 */
import { memo } from 'react';
import { ScrollView } from 'react-native';
import { useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { rowColumn, ThemeManager, useStyle } from '../../ui';
import { isLoadingRaceSessionByEnum, raceSessionByEnum, raceSessionErrorByEnum } from '../formulaOne/selectors';
import { hasContent, isOver, RaceSessionEnum, type SessionKind } from '../formulaOne/sessions';
import { FormulaOneLeaderboard } from './FormulaOneLeaderboard';
import { FormulaOneTabRenderer } from './FormulaOneTabRenderer';
import { FormulaOneNotStarted, Notice } from './notices';
import { type Tracked, withTab } from './tabs';

const GRID_STYLE = ThemeManager.defineComponent('FormulaOne.Grid', { container: { flex: 1 }, content: rowColumn });

/**
 * The selectors follow the race in the store, not a given one, so a caller must make sure that the
 * right race is followed before it draws a page.
 */
const useSession = (kind: SessionKind, { analyticsParams }: Tracked) => ({
  session: useSelector(raceSessionByEnum(kind)),
  error: useSelector(raceSessionErrorByEnum(kind)),
  isLoading: useSelector(isLoadingRaceSessionByEnum(kind)),
  analyticsParams: withTab(analyticsParams, kind),
});

/**
 * `memo` helps only while `analyticsParams` stays the same object, which the tab view ensures with
 * `useMemo`. Points appear once the session is over.
 */
export const FormulaOneRace = memo((props: Tracked) => {
  const page = useSession(RaceSessionEnum.RACE, props);
  return <FormulaOneTabRenderer {...page} showPits showPoints={isOver(page.session)} />;
});

export const FormulaOneQualifying = memo((props: Tracked & { sessionId: SessionKind }) => (
  <FormulaOneTabRenderer {...useSession(props.sessionId, props)} showLaps />
));

/**
 * Practice has the same columns as qualifying; the `sessionId` alone decides which session is
 * read.
 */
export const FormulaOnePractice = FormulaOneQualifying;

export const FormulaOneGrid = memo((props: Tracked) => {
  const styles = useStyle(GRID_STYLE);
  const { t } = useTranslation('formulaOne');
  const { session, isLoading, analyticsParams } = useSession(RaceSessionEnum.GRID, props);
  if (!hasContent(session)) return <FormulaOneNotStarted session={session} />;
  if (isLoading) return <Notice isLoading lines={[t('Loading...')]} />;
  return (
    <ScrollView contentContainerStyle={styles.content} style={styles.container}>
      <FormulaOneLeaderboard
        analyticsParams={analyticsParams}
        itemsPerPage={20}
        leaderboard={session.leaderboards ?? []}
      />
    </ScrollView>
  );
});
