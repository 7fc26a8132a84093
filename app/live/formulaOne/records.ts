import { maybeNumber, maybeText, recordOf, recordsOf, textOf } from '../values';

// The service's answers as our own records.

const readEntry = (entry: Record<string, unknown>) => ({
  /** "1", "2", … or "R" for a driver who retired. */
  position: textOf(entry.position),
  playerName: textOf(entry.playerName),
  teamName: textOf(entry.teamName),
  driverNationalityImage: textOf(entry.driverNationalityImage),
  time: textOf(entry.time),
  gap: textOf(entry.gap),
  pits: maybeNumber(entry.pits),
  laps: maybeNumber(entry.laps),
});

export const readSession = (answer: unknown) => {
  const session = recordOf(answer);
  return {
    raceId: textOf(session.raceId),
    raceSessionId: textOf(session.raceSessionId),
    name: textOf(session.name),
    status: maybeNumber(session.status),
    laps: maybeNumber(session.laps),
    lastUpdated: textOf(session.lastUpdated),
    localDateTime: textOf(session.localDateTime),
    sastDateTime: textOf(session.sastDateTime),
    hasCommentary: Boolean(session.hasCommentary),
    commentary: recordsOf(session.commentary).map((entry) => ({
      lastUpdated: textOf(entry.lastUpdated),
      commentaryText: textOf(entry.commentaryText),
      lapOrTime: textOf(entry.lapOrTime),
    })),
    leaderboards: recordsOf(session.leaderboards).map(readEntry),
  };
};

const readTrack = (track: Record<string, unknown>) => ({
  imageUrl: maybeText(track.imageUrl),
  length: maybeText(track.length),
  lapRecordDriver: maybeText(track.lapRecordDriver),
  lapRecordTime: maybeText(track.lapRecordTime),
  lapRecordYear: maybeText(track.lapRecordYear),
});

export const readRace = (answer: unknown) => {
  const race = recordOf(answer);
  return {
    name: maybeText(race.name),
    venue: maybeText(race.venue),
    year: maybeText(race.year),
    totalLaps: maybeNumber(race.totalLaps),
    track: race.track ? readTrack(recordOf(race.track)) : undefined,
    raceSessions: recordsOf(race.raceSessions).map(readSession),
  };
};

/** No answer is an empty list. An answer of another kind is a failure, which the reader is told of. */
const listOf = (answer: unknown) => {
  if (answer && !Array.isArray(answer)) throw new Error('The answer is no list');
  return recordsOf(answer);
};

export const readStandings = (answer: unknown) =>
  listOf(answer).map((entry) => ({
    /** Empty for a team. */
    playerName: textOf(entry.playerName),
    playerId: textOf(entry.playerId),
    teamName: textOf(entry.teamName),
    teamId: textOf(entry.teamId),
    points: maybeNumber(entry.points),
    image: textOf(entry.image),
  }));

export const readSchedule = (answer: unknown) =>
  listOf(answer).map((entry) => ({ dateTime: textOf(entry.dateTime), grandPrix: textOf(entry.grandPrix) }));

export const readResults = (answer: unknown) =>
  listOf(answer).map((entry) => ({
    date: textOf(entry.date),
    grandPrix: textOf(entry.grandPrix),
    podium: Array.isArray(entry.podium) ? entry.podium.map(textOf) : [],
  }));

export type LeaderboardRow = ReturnType<typeof readEntry>;
/** Empty until it is loaded, as the race is. */
export type FormulaOneSessionModel = Partial<ReturnType<typeof readSession>>;
export type FormulaOneRaceModel = Partial<ReturnType<typeof readRace>>;
export type StandingModel = ReturnType<typeof readStandings>[number];
export type ScheduleModel = ReturnType<typeof readSchedule>[number];
export type ResultModel = ReturnType<typeof readResults>[number];
