/*
 * Prints the name and status of a race's latest session, and under them a body that depends on how
 * far the session has got. The status comes from the caller, while the choice between a running
 * and a finished session is read from the session itself, so both have to describe the same one.
 * The first four places are picked out once and handed to one of two views, which share the same
 * driver list.
 */
import { Text, View } from 'react-native';
import { device } from '../../../platform/device';
import { useTranslation } from '../../i18n';
import { ThemeManager, useStyle } from '../../ui';
import { Flag } from '../formulaOne/Flag';
import type { FormulaOneSessionModel, LeaderboardRow } from '../formulaOne/records';
import { isOver, type SessionState } from '../formulaOne/sessions';
import { inPlace } from '../inPlace';
import { bold, faint, figures, hairline, regular, row } from '../style';
import { Countdown } from './Countdown';

const STYLE = ThemeManager.defineComponent('FormulaOne.SessionInfo', {
  session: { ...bold, fontSize: 14, lineHeight: 20, marginTop: 10 },
  line: { ...regular, fontSize: 14, lineHeight: 20 },
  time: { ...bold, ...figures },
  drivers: { marginTop: 4, gap: device.os === 'android' ? 8 : 12 },
  driver: row,
  position: { minWidth: 24, paddingRight: 4, alignSelf: 'flex-start' },
  names: { flex: 1 },
  name: { ...regular, fontSize: 17, lineHeight: 24 },
  first: bold,
  team: { ...faint, fontSize: 12, lineHeight: 16 },
  rule: { ...hairline, width: '95%', alignSelf: 'center', marginTop: 12, marginBottom: 8 },
});

/**
 * The values are translation keys, kept as literal types by as const. The lookup by sessionStatus
 * needs an entry here for each state a session can have.
 */
const statusTexts = {
  FINISHED: 'Finished',
  FORMATION_LAP: 'Formation Lap',
  IN_PROGRESS: 'In Progress',
  NOT_STARTED: 'Not Started',
  PODIUM: 'Podium',
  SAFETY_CAR: 'Safety Car',
  STOPPED: 'Stopped',
} as const;

/** Places one to four; one that nobody holds is empty. */
type Leaders = (LeaderboardRow | undefined)[];

/**
 * displayCount is applied before hideFirst, so the hidden leader counts: 4 with hideFirst leaves
 * places two, three and four.
 */
interface DriversProps {
  drivers: Leaders;
  displayCount: number;
  hideFirst?: boolean;
  highlightFirst?: boolean;
}

/**
 * Relies on the list beginning with place one, because index 0 is what gets hidden or made bold.
 */
const Drivers = ({ drivers, displayCount, hideFirst, highlightFirst }: DriversProps) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.drivers}>
      {inPlace(drivers.slice(0, displayCount), (driver, index) => {
        // Keeps the line of a place that nobody holds, so the drivers below it don't seem to move
        // up.
        if (!driver) return <Text style={styles.name}>-</Text>;
        if (hideFirst && index === 0) return null;
        // Used alone for the name and nested in another array for the position; React Native
        // flattens nested styles and skips false ones.
        const text = [styles.name, highlightFirst && index === 0 && styles.first];
        return (
          <View style={styles.driver}>
            <Text style={[text, styles.position]}>{`${driver.position}.`}</Text>
            <View style={styles.names}>
              <Text numberOfLines={1} style={text}>
                {driver.playerName}
              </Text>
              <Text numberOfLines={1} style={styles.team}>
                {driver.teamName}
              </Text>
            </View>
            {driver.driverNationalityImage ? (
              <Flag height={25} source={driver.driverNationalityImage} width={32} />
            ) : null}
          </View>
        );
      })}
    </View>
  );
};

interface LeadersProps {
  leaders: Leaders;
  isExpanded: boolean;
}

/**
 * Collapsed it shows the winner alone, expanded all four places.
 */
const Podium = ({ leaders, isExpanded }: LeadersProps) => (
  <Drivers displayCount={isExpanded ? 4 : 1} drivers={leaders} highlightFirst />
);

/**
 * The leader stays on top in both forms, so the expanded list under the rule leaves that place out
 * instead of showing it twice.
 */
const InProgress = ({ leaders, isExpanded }: LeadersProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  return (
    <>
      <Text style={styles.line}>
        {`${t('Time')}: `}
        <Text style={styles.time}>{leaders[0]?.time}</Text>
      </Text>
      <Drivers displayCount={1} drivers={leaders} highlightFirst />
      {isExpanded ? (
        <>
          <View style={styles.rule} />
          <Drivers displayCount={4} drivers={leaders} hideFirst />
        </>
      ) : null}
    </>
  );
};

interface SessionInfoProps {
  isExpanded: boolean;
  latestSession?: FormulaOneSessionModel;
  sessionStatus?: SessionState;
}

/** The countdown before a session, its leader while it runs, its podium afterwards. */
export const FormulaOneSessionInfo = ({ isExpanded, latestSession, sessionStatus }: SessionInfoProps) => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('article');
  // The order of the tests matters: without a status, or before the start, the function returns
  // before it looks at the leaderboard.
  const details = (session: FormulaOneSessionModel) => {
    if (!sessionStatus) return <Text style={styles.line}>{t('No Grid Position Available')}</Text>;
    if (sessionStatus === 'NOT_STARTED') return <Countdown date={session.sastDateTime ?? ''} />;
    // Compares positions as text. If two rows share a place the first is taken; a place without a
    // row, or a session without a leaderboard, gives undefined, which is drawn as a dash.
    const leaders = ['1', '2', '3', '4'].map((place) =>
      session.leaderboards?.find(({ position }) => position === place),
    );
    // Holds a component, not an element, and needs its capital letter for JSX to treat it as one.
    // Both candidates take the same props.
    const Standing = isOver(session) ? Podium : InProgress;
    return <Standing isExpanded={isExpanded} leaders={leaders} />;
  };
  return (
    <>
      <Text style={styles.session}>
        {`${latestSession?.name ?? ''}: ${sessionStatus ? t(statusTexts[sessionStatus]) : ''}`}
      </Text>
      {latestSession ? details(latestSession) : null}
    </>
  );
};
