/*
 * Makes up racing seasons from two fixed tables, one of drivers and one of race dates. A year's
 * ranking is the driver table itself or a reshuffle of it, and both standings are worked out from
 * that ranking, so the points of the drivers and of the teams agree. Results and schedule start
 * from the same calendar: results keep the races that have started and draw a podium for each, the
 * schedule keeps them all.
 */
import type { ConstructorStanding, DriverStandingModel, RaceResult, ScheduledRace } from '../../sport';
import { chance } from '../chance';

export interface Driver {
  name: string;
  team: string;
  nation: string;
  /** At the end of this year's season. */
  points: number;
}

// biome-ignore format: a table
const rows: [string, string, string, number][] = [
  ['Rafael Quintão', 'Aldermoor', 'BRA', 381], ['Joona Lehtiranta', 'Norrland', 'FIN', 379],
  ['Ilse ter Haar', 'Corvane', 'NED', 298], ['Luca Ferrandi', 'Scarpetta', 'ITA', 264],
  ['Jules Carrère', 'Corvane', 'FRA', 231], ['Emil Lindqvist', 'Norrland', 'SWE', 190],
  ['Haruto Minase', 'Aldermoor', 'JPN', 172], ['Oisín Tarrant', 'Halcyon', 'IRL', 121],
  ['Gianni Moretto', 'Scarpetta', 'ITA', 96], ['Benedikt Auer', 'Tauern', 'AUT', 58],
  ['Kasper Holm', 'Halcyon', 'DEN', 58], ['Marek Zieliński', 'Vantor', 'POL', 47],
  ['Bram Claes', 'Tauern', 'BEL', 36], ['Clément Darras', 'Meridien', 'FRA', 30],
  ['Thiago Amaral', 'Vantor', 'BRA', 22], ['Timo Ruuska', 'Meridien', 'FIN', 14],
  ['Viktor Halász', 'Brightwater', 'HUN', 8], ['Jonas Wiegert', 'Osterberg', 'GER', 5],
  ['Kristjan Saar', 'Brightwater', 'EST', 2], ['Sindre Aasgaard', 'Osterberg', 'NOR', 0],
];
/**
 * The order of the rows matters: `ranking` hands out points by index and `finishers` starts from
 * the index, so a row put in out of turn changes both.
 */
export const drivers: Driver[] = rows.map(([name, team, nation, points]) => ({ name, team, nation, points }));

// biome-ignore format: a table
const calendar: [date: string, hour: number, grandPrix: string][] = [
  ['03-07', 6, 'Australia'], ['03-21', 9, 'China'], ['04-04', 7, 'Japan'], ['04-18', 17, 'Bahrain'],
  ['05-02', 22, 'Miami'], ['05-16', 15, 'Emilia-Romagna'], ['05-30', 15, 'Monaco'], ['06-06', 15, 'Spain'],
  ['06-20', 20, 'Canada'], ['07-04', 15, 'Austria'], ['07-11', 16, 'Great Britain'], ['07-25', 15, 'Hungary'],
  ['08-29', 15, 'Netherlands'], ['09-05', 15, 'Italy'], ['09-26', 13, 'Azerbaijan'], ['10-03', 14, 'Singapore'],
  ['10-24', 21, 'United States'], ['10-31', 22, 'Mexico'], ['11-07', 19, 'São Paulo'], ['11-14', 18, 'Qatar'],
  ['11-28', 15, 'Abu Dhabi'],
];
/**
 * The same dates serve for each year. The hour is padded because an ISO time needs two digits: 6
 * becomes "06:00:00+02:00", which `results` can then parse.
 */
const racesOf = (year: number) =>
  calendar.map(([date, hour, grandPrix]) => ({
    grandPrix,
    start: `${year}-${date}T${String(hour).padStart(2, '0')}:00:00+02:00`,
  }));

/** Slugs serve as ids. */
const idOf = (name: string) => name.toLowerCase().replace(/\W+/g, '-');

/** Other years than this one have the same drivers in another order. */
function ranking(year: number): Driver[] {
  // This is the shared array and no copy, so callers must not sort it in place.
  if (year === new Date().getFullYear()) return drivers;
  // Points stay in table order while the drivers move: whoever comes first in another year gets
  // 381, the second 379.
  const points = drivers.map((driver) => driver.points);
  // The comparator draws anew at each comparison, so the order holds together only as long as the
  // same year and name give the same number.
  return [...drivers]
    .sort((one, other) => chance(year, one.name)() - chance(year, other.name)())
    .map((driver, index) => ({ ...driver, points: points[index] ?? 0 }));
}

/** By team, as the service keeps them. It has no flag of Estonia. */
export const driverStandings = (year: number, flagOf: (nation: string) => string): DriverStandingModel[] =>
  [...ranking(year)]
    .sort((one, other) => one.team.localeCompare(other.team))
    .map(({ name, team, nation, points }) => ({
      playerName: name,
      playerId: idOf(name),
      teamName: team,
      points,
      ...(nation !== 'EST' && { image: flagOf(nation) }),
    }));

/**
 * Adds up both drivers of a team, so the leading driver's team need not lead. With the table as it
 * stands, Norrland has 379 + 190 = 569 and Aldermoor 381 + 172 = 553.
 */
export function constructorStandings(year: number): ConstructorStanding[] {
  const teams = new Map<string, number>();
  // A team's first driver finds no entry yet and starts from 0.
  for (const { team, points } of ranking(year)) teams.set(team, (teams.get(team) ?? 0) + points);
  // Teams with equal totals stay in the order in which the ranking first named them.
  return [...teams]
    .map(([teamName, points]) => ({ teamName, teamId: idOf(teamName), points }))
    .sort((one, other) => other.points - one.points);
}

/** The faster drivers of the season come first more often. */
export const finishers = (...race: (string | number)[]) =>
  drivers
    .map((driver, index) => ({ driver, place: index + chance(driver.name, ...race)() * 9 }))
    .sort((one, other) => one.place - other.place)
    .map(({ driver }) => driver);

/**
 * A race counts from its start, not its end. A past year gives all 21 races and a future year an
 * empty list. Year and race go into the draw for the podium.
 */
export const results = (year: number): RaceResult[] =>
  racesOf(year)
    .filter(({ start }) => Date.parse(start) < Date.now())
    .map(({ grandPrix, start }) => ({
      date: start,
      grandPrix,
      podium: finishers(year, grandPrix)
        .slice(0, 3)
        .map(({ name }) => name),
    }));

/** This year's races, also those that are over. */
export const schedule = (): ScheduledRace[] =>
  racesOf(new Date().getFullYear()).map(({ grandPrix, start }) => ({ dateTime: start, grandPrix }));
