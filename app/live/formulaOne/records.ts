/*
 * Turns raw answers about races, sessions and season lists into objects with fixed keys,
 * converting value by value through asText, maybeText and maybeNumber. A race holds its sessions
 * in the shape that readSession also gives for a session read alone, so both can be stored in one
 * place. The season readers go through listOf, which throws on an answer of the wrong kind;
 * readSession and readRace make no such check. The model types are derived from the readers, so
 * changing a reader changes its type.
 */
import { asText, recordsIn } from '../../core';
import { maybeNumber, maybeText, recordOf } from '../values';

// The service's answers as our own records.

const readEntry = (entry: Record<string, unknown>) => ({
  /** "1", "2", … or "R" for a driver who retired. */
  position: asText(entry.position),
  playerName: asText(entry.playerName),
  teamName: asText(entry.teamName),
  driverNationalityImage: asText(entry.driverNationalityImage),
  time: asText(entry.time),
  gap: asText(entry.gap),
  pits: maybeNumber(entry.pits),
  laps: maybeNumber(entry.laps),
});

export const readSession = (answer: unknown) => {
  const session = recordOf(answer);
  return {
    raceId: asText(session.raceId),
    raceSessionId: asText(session.raceSessionId),
    name: asText(session.name),
    status: maybeNumber(session.status),
    laps: maybeNumber(session.laps),
    lastUpdated: asText(session.lastUpdated),
    localDateTime: asText(session.localDateTime),
    sastDateTime: asText(session.sastDateTime),
    hasCommentary: Boolean(session.hasCommentary),
    commentary: recordsIn(session.commentary).map((entry) => ({
      lastUpdated: asText(entry.lastUpdated),
      commentaryText: asText(entry.commentaryText),
      lapOrTime: asText(entry.lapOrTime),
    })),
    leaderboards: recordsIn(session.leaderboards).map(readEntry),
  };
};

const readTrack = (track: Record<string, unknown>) => ({
  imageUrl: maybeText(track.imageUrl),
  length: maybeText(track.length),
  lapRecordDriver: maybeText(track.lapRecordDriver),
  lapRecordTime: maybeText(track.lapRecordTime),
  lapRecordYear: maybeText(track.lapRecordYear),
});

/**
 * A race without a track gets `undefined` rather than a track of empty fields, so callers can test
 * for it.
 */
export const readRace = (answer: unknown) => {
  const race = recordOf(answer);
  return {
    name: maybeText(race.name),
    venue: maybeText(race.venue),
    year: maybeText(race.year),
    totalLaps: maybeNumber(race.totalLaps),
    track: race.track ? readTrack(recordOf(race.track)) : undefined,
    raceSessions: recordsIn(race.raceSessions).map(readSession),
  };
};

/** No answer is an empty list. An answer of another kind is a failure, which the reader is told of. */
const listOf = (answer: unknown) => {
  // Null, undefined and other falsy answers pass and become an empty list, as an empty array does.
  // An object such as `{ error: 1 }` is truthy and no array, so it throws.
  if (answer && !Array.isArray(answer)) throw new Error('The answer is no list');
  return recordsIn(answer);
};

export const readStandings = (answer: unknown) =>
  listOf(answer).map((entry) => ({
    /** Empty for a team. */
    playerName: asText(entry.playerName),
    playerId: asText(entry.playerId),
    teamName: asText(entry.teamName),
    teamId: asText(entry.teamId),
    points: maybeNumber(entry.points),
    image: asText(entry.image),
  }));

export const readSchedule = (answer: unknown) =>
  listOf(answer).map((entry) => ({ dateTime: asText(entry.dateTime), grandPrix: asText(entry.grandPrix) }));

/**
 * A podium that is no array gives an empty list, so `podium` can be mapped without a check.
 */
export const readResults = (answer: unknown) =>
  listOf(answer).map((entry) => ({
    date: asText(entry.date),
    grandPrix: asText(entry.grandPrix),
    podium: Array.isArray(entry.podium) ? entry.podium.map(asText) : [],
  }));

export type LeaderboardRow = ReturnType<typeof readEntry>;
/** Empty until it is loaded, as the race is. */
export type FormulaOneSessionModel = Partial<ReturnType<typeof readSession>>;
/**
 * `{}` is a valid value here, which lets the state start with an empty race.
 */
export type FormulaOneRaceModel = Partial<ReturnType<typeof readRace>>;
export type StandingModel = ReturnType<typeof readStandings>[number];
export type ScheduleModel = ReturnType<typeof readSchedule>[number];
export type ResultModel = ReturnType<typeof readResults>[number];
