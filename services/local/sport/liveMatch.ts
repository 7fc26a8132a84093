/*
 * Turns a match’s list of events into the details the app shows. The clock gives a minute, the
 * events up to that minute count as played, and score, scorers, cards, status and commentary are
 * all derived from those. Nothing is stored between calls.
 */
import type { LiveMatchDetails, ScoringEntry, Sides, SquadPlayer } from '../../sport';
import type { NewsDay } from '../content/newsDay';
import { stageOf } from './clock';
import type { Match, MatchEvent, Team } from './matches';

/**
 * Kinds that are missing here, such as notes and cards, count as 0.
 */
const POINTS = { goal: 1, try: 5, conversion: 2, penalty: 3, drop: 3 } as Record<string, number>;
const PLAYERS = { rugby: 15, football: 11 };
const HALF = { rugby: 40, football: 45 };

function statusOf({ sport }: Match, minute: number, played: MatchEvent[], events: MatchEvent[]) {
  // Comes first because a match without a clock has an infinite minute, which would otherwise be
  // printed. A match with a clock ends once its last event is reached.
  if (played.length === events.length) return 'Full time';
  if (minute === HALF[sport]) return 'Half-time';
  return `${minute}'`;
}

/**
 * The place in the list gives the shirt number: in football the twelfth name wears 12 and is the
 * first substitute.
 */
const squad = ({ players }: Team, starters: number): SquadPlayer[] =>
  players.split(', ').map((playerName, index) => ({
    playerName,
    playerNumber: index + 1,
    isSubstitute: index >= starters,
  }));

/** What the sport service says of a match at this moment. */
export function matchDetails(match: Match, day: NewsDay): LiveMatchDetails {
  const { sport, home, away, events, clock } = match;
  const minute = clock ? stageOf(day, clock.article, clock.minutes).stage : Number.POSITIVE_INFINITY;
  // An event in the current minute has already happened.
  const played = events.filter(([at]) => at <= minute);

  // Needs both side and kind to match, so an event without a side appears in no list.
  const entries = (side: string, ...kinds: string[]): ScoringEntry[] =>
    played
      .filter(([, , kind, of]) => of === side && kinds.includes(kind ?? ''))
      .map(([scoreTime, , , , playerName = '']) => ({ scoreTime, playerName }));
  const bothSides = (kind: string): Sides<ScoringEntry> => ({
    homeTeam: entries('home', kind),
    awayTeam: entries('away', kind),
  });
  const cards = (side: string) => [
    ...entries(side, 'yellow').map((entry) => ({ ...entry, cardType: 'Y' })),
    ...entries(side, 'red').map((entry) => ({ ...entry, cardType: 'R' })),
  ];
  const score = (side: string) =>
    played.reduce((sum, [, , kind = '', of]) => sum + (of === side ? (POINTS[kind] ?? 0) : 0), 0);

  return {
    scorecard: {
      homeTeam: { name: home.name, logo: home.crest, score: score('home') },
      awayTeam: { name: away.name, logo: away.crest, score: score('away') },
      matchStatus: statusOf(match, minute, played, events),
    },
    commentary: played.map(([minutes, text]) => ({ minutes, text })).reverse(),
    ...(sport === 'football'
      ? { goalScorers: bothSides('goal') }
      : {
          tryScorers: bothSides('try'),
          conversionScorers: bothSides('conversion'),
          penaltyScorers: bothSides('penalty'),
          dropGoalScorers: bothSides('drop'),
        }),
    disciplines: { homeTeam: cards('home'), awayTeam: cards('away') },
    squads: { homeTeam: squad(home, PLAYERS[sport]), awayTeam: squad(away, PLAYERS[sport]) },
  };
}
