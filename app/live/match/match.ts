/*
 * Turns the sport service's untyped answer into one fixed shape for the views. readMatch goes
 * through the answer part by part; small readers pick the named fields out of each record and turn
 * them into text, and fields that aren't named are dropped. Match is derived from readMatch, so a
 * field added there reaches the views' types by itself.
 */
import { asText, isRecord, recordsIn } from '../../core';
import { recordOf } from '../values';

const textsOf = <Name extends string>(value: unknown, ...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, asText(recordOf(value)[name])])) as Record<Name, string>;

const listOf = <Name extends string>(value: unknown, ...names: Name[]) =>
  recordsIn(value).map((entry) => textsOf(entry, ...names));

export interface Sides<Entry> {
  homeTeam: Entry[];
  awayTeam: Entry[];
}

const sidesOf = <Entry>(value: unknown, read: (entry: Record<string, unknown>) => Entry): Sides<Entry> => ({
  homeTeam: recordsIn(recordOf(value).homeTeam).map(read),
  awayTeam: recordsIn(recordOf(value).awayTeam).map(read),
});

const scorersOf = (value: unknown) => sidesOf(value, (entry) => textsOf(entry, 'scoreTime', 'playerName'));
/**
 * Unlike the lists, a missing team stays undefined, so a view can tell it from a team with empty
 * texts.
 */
const teamOf = (value: unknown) => (isRecord(value) ? textsOf(value, 'name', 'logo', 'score') : undefined);

/** The sport service's answer with every list in its place, and every value as the text that is shown. */
export const readMatch = (answer: unknown) => {
  const match = recordOf(answer);
  const { scorecard } = match;
  // Minute 0 becomes an empty text through the ||. Innings keep the answer's order and their
  // numbers become texts, so whoever sorts them must compare numbers, or '10' stands before '2'.
  // isSubstitute is made a real boolean because the summaries compare it with ===.
  return {
    scorecard: isRecord(scorecard)
      ? {
          homeTeam: teamOf(scorecard.homeTeam),
          awayTeam: teamOf(scorecard.awayTeam),
          matchStatus: asText(scorecard.matchStatus),
        }
      : undefined,
    commentary: recordsIn(match.commentary).map(({ minutes, text }) => ({
      minutes: asText(minutes || ''),
      text: asText(text),
    })),
    matchInfo: textsOf(match.matchInfo, 'toss', 'manOfMatch'),
    umpires: listOf(match.umpires, 'name', 'position'),
    inningsList: recordsIn(match.inningsList).map((innings) => ({
      ...textsOf(innings, 'number', 'battingTeam'),
      batsmen: listOf(innings.batsmen, 'name', 'wicket', 'runs', 'balls', 'fours', 'sixes'),
      bowlers: listOf(innings.bowlers, 'name', 'overs', 'maidens', 'runs', 'wickets'),
    })),
    goalScorers: scorersOf(match.goalScorers),
    tryScorers: scorersOf(match.tryScorers),
    dropGoalScorers: scorersOf(match.dropGoalScorers),
    conversionScorers: scorersOf(match.conversionScorers),
    penaltyScorers: scorersOf(match.penaltyScorers),
    disciplines: sidesOf(match.disciplines, (card) => textsOf(card, 'cardType', 'scoreTime', 'playerName')),
    squads: sidesOf(match.squads, (player) => ({
      ...textsOf(player, 'playerName', 'playerNumber'),
      isSubstitute: Boolean(player.isSubstitute),
    })),
  };
};

export type Match = ReturnType<typeof readMatch>;

export interface MatchProps {
  /** None while it is on its way. One that can't be had has no scorecard. */
  data?: Match;
  sportType: string;
}
