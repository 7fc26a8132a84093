/*
 * Turns a cricket match into the sections of an Accordion. The match information comes first and
 * is therefore the section open at the start; the innings follow in the order of their numbers.
 * Rows are built up front as elements, and the Accordion decides when to mount them.
 */
import { inPlace } from '../inPlace';
import { Divider } from '../posts/pieces';
import { maybeNumber } from '../values';
import { Accordion, type Section } from './Accordion';
import type { Match } from './match';
import { ContentLine, ContentLineHeader, CricketInningsHeader, CricketInningsLine } from './rows';

type Innings = Match['inningsList'][number];

const includeMatchInfo = ({ scorecard, matchInfo, umpires }: Match): Section => {
  // Splits the umpires by whether their position contains "TV", in capitals, so each umpire lands
  // in exactly one of the two groups.
  const umpiresAt = (isTv: boolean) =>
    umpires.filter(({ position }) => position.includes('TV') === isTv).map(({ name }) => name);
  // The first item of a group is its heading and the rest are its lines. A group of umpires may
  // have no lines, and then only its heading is drawn.
  const groups = [
    [scorecard?.homeTeam?.name, scorecard?.homeTeam?.score],
    [scorecard?.awayTeam?.name, scorecard?.awayTeam?.score],
    ['Toss', matchInfo.toss],
    ['Man of the match', matchInfo.manOfMatch],
    ['Umpires', ...umpiresAt(false)],
    ['TV Umpire', ...umpiresAt(true)],
  ];
  return {
    header: { left: 'Match Info' },
    rows: inPlace(groups, ([heading, ...lines], index) => (
      <>
        {index > 0 ? <Divider /> : null}
        <ContentLineHeader left={heading} />
        {inPlace(lines, (line) => (
          <ContentLine left={line} />
        ))}
      </>
    )),
  };
};

/** A batsman of whom the service says nothing isn't called out. */
const getWicketDetail = (wicket: string) => (['not out', '-', ''].includes(wicket.toLowerCase()) ? wicket : 'out');

/**
 * Values are matched to columns by position alone, so the order in `columnValues` must follow
 * `columnNames`.
 */
const generateInnings = ({ battingTeam, batsmen, bowlers }: Innings): Section => ({
  header: { left: `${battingTeam} Innings` },
  rows: (
    <>
      <CricketInningsHeader columnNames={['R', 'B', '4`s', '6`s']} largeColumn="State" name="Batsman" />
      {inPlace(batsmen, ({ name, wicket, runs, balls, fours, sixes }) => (
        <CricketInningsLine
          columnValues={[runs, balls, fours, sixes]}
          largeColumn={getWicketDetail(wicket)}
          name={name}
        />
      ))}
      <Divider />
      <CricketInningsHeader columnNames={['O', 'M', 'R', 'W']} name="Bowler" />
      {inPlace(bowlers, ({ name, overs, maidens, runs, wickets }) => (
        <CricketInningsLine columnValues={[overs, maidens, runs, wickets]} name={name} />
      ))}
    </>
  ),
});

/**
 * An innings without a usable number goes last: places 2, none and 1 are drawn as 1, 2, none.
 */
const placeOf = ({ number }: Innings) => maybeNumber(number) ?? Number.MAX_SAFE_INTEGER;

const transformData = (data: Match) => {
  // Sorted on a copy, because `sort` would otherwise reorder the match held in the caller's state.
  const innings = [...data.inningsList].sort((one, other) => placeOf(one) - placeOf(other));
  return [includeMatchInfo(data), ...innings.map(generateInnings)];
};

export const CricketSummary = ({ data }: { data: Match }) => <Accordion sections={transformData(data)} />;
