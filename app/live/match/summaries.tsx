/*
 * Builds the scorecard sections of a football or rugby match from what readMatch returns. Each
 * kind of section says how a pair of entries becomes cells, and section pairs the two sides by
 * index and counts them for the header. The sport decides which scoring sections come first; cards
 * and squads follow in both.
 */
import { inPlace } from '../inPlace';
import { Accordion, type Section } from './Accordion';
import type { Match, Sides } from './match';
import { type Cells, ContentLine } from './rows';

type Scoring = Match['goalScorers']['homeTeam'][number];
type Player = Match['squads']['homeTeam'][number];

/** Row by row, an entry of the home side beside one of the away side. */
const section = <Entry,>(
  title: string,
  { homeTeam, awayTeam }: Sides<Entry>,
  cellsOf: (home?: Entry, away?: Entry) => Cells,
): Section => ({
  header: { left: String(homeTeam.length), middle: title, right: String(awayTeam.length) },
  rows: inPlace(homeTeam.length < awayTeam.length ? awayTeam : homeTeam, (_, index) => (
    <ContentLine {...cellsOf(homeTeam[index], awayTeam[index])} />
  )),
});

const only = <Entry,>({ homeTeam, awayTeam }: Sides<Entry>, test: (entry: Entry) => boolean) => ({
  homeTeam: homeTeam.filter(test),
  awayTeam: awayTeam.filter(test),
});

/**
 * An empty time stays empty instead of becoming a lone apostrophe.
 */
const minuteOf = ({ scoreTime }: Scoring) => scoreTime && `${scoreTime}'`;

/**
 * The sides mirror each other: 12' Wiid on the left, Cele 30' on the right. With 1 home and 3 away
 * entries there are three rows, and the last two have a space on the left.
 */
const scoring = (title: string, sides: Sides<Scoring>) =>
  section(title, sides, (home, away) => ({
    left: home ? `${minuteOf(home)} ${home.playerName}` : ' ',
    middle: '',
    right: away ? `${away.playerName} ${minuteOf(away)}` : ' ',
  }));

/**
 * A missing player gives '' and not undefined, because ContentLine would drop an undefined cell
 * and widen the others.
 */
const players = (title: string, sides: Sides<Player>) =>
  section(title, sides, (home, away) => ({
    left: home?.playerName ?? '',
    middle: away?.playerNumber ?? '',
    right: away?.playerName ?? '',
  }));

const cardsAndSquads = ({ disciplines, squads }: Match) => {
  // A card whose type is neither of the two asked for below appears in no section.
  const cards = (colour: string) => only(disciplines, ({ cardType }) => cardType === colour);
  const squad = (isReserve: boolean) => only(squads, ({ isSubstitute }) => isSubstitute === isReserve);
  return [
    scoring('Yellow Cards', cards('Y')),
    scoring('Red Cards', cards('R')),
    players('Squad', squad(false)),
    players('Reserves', squad(true)),
  ];
};

export const FootballSummary = ({ data }: { data: Match }) => (
  <Accordion sections={[scoring('Goals', data.goalScorers), ...cardsAndSquads(data)]} />
);

export const RugbySummary = ({ data }: { data: Match }) => (
  <Accordion
    sections={[
      scoring('Tries', data.tryScorers),
      scoring('Drop Goals', data.dropGoalScorers),
      scoring('Conversions', data.conversionScorers),
      scoring('Penalties', data.penaltyScorers),
      ...cardsAndSquads(data),
    ]}
  />
);
