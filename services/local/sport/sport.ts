/*
 * Answers the app's live match and Formula One operations from made-up data. A request looks up
 * its match or race, reads the news day as it is at that moment and, for a race, the session
 * states set by hand, and leaves the rest to the helpers for matches, races and seasons. Names of
 * crests and flags become drawing addresses on the way out. The control routes write into the map
 * of session states that the race routes read.
 */
import { join } from 'node:path';
import type { FastifyReply } from 'fastify';
import Type from 'typebox';
import { FormulaOneApi, LiveApi, type LiveMatchDetails } from '../../sport';
import { answer, found } from '../answer';
import { newsDayOf } from '../content/newsDay';
import { drawingAt, drawingRoutes } from '../drawings';
import { shared } from '../shared';
import { environmentsOf, type Twin } from '../twin';
import { cricketMatch } from './cricket';
import { matchDetails } from './liveMatch';
import { matches } from './matches';
import { raceDetails, raceSession, races, type SetStates, sessionNames, states } from './race';
import { constructorStandings, driverStandings, results, schedule } from './seasons';

/**
 * `routes` and `control` both take their map from here, since a state set through one has to show
 * in the other.
 */
const setStatesOf = shared((): SetStates => new Map());
const sessions = sessionNames.map(([, name]) => name);

/**
 * Fastify checks the body against this before the handler runs. The status is an index into
 * `states`, hence the upper limit.
 */
const SessionState = Type.Object({
  race: Type.Enum(races.map(({ id }) => id)),
  session: Type.Enum(sessions),
  status: Type.Integer({ minimum: 0, maximum: states.length - 1 }),
});

/**
 * Matches: cricket 4804 (over) and 4801, rugby 4802 (over) and 4812, football 4803 (over) and 4813.
 * Races: 1103 (over), 1104 and 1105 (ahead).
 */
export const sport: Twin = {
  name: 'sport',
  at: environmentsOf('sport'),
  sections: [join(__dirname, 'live.section.js')],
  routes(app, world) {
    // `day` and `setStates` are getters, to be called for each request. A value kept from here
    // would outlive a reset.
    const day = newsDayOf(world);
    const setStates = setStatesOf(world);
    drawingRoutes(app);

    // Builds new objects and leaves those passed in as they are, so no logo gets its prefix twice.
    // A missing scorecard or side stays missing.
    const withCrests = ({ scorecard, ...details }: LiveMatchDetails, { request }: FastifyReply): LiveMatchDetails => {
      const crest = <Side extends { logo: string }>(side?: Side) =>
        side && { ...side, logo: drawingAt(request, `crest/${side.logo}`) };
      return {
        ...details,
        scorecard: scorecard && {
          ...scorecard,
          homeTeam: crest(scorecard.homeTeam),
          awayTeam: crest(scorecard.awayTeam),
        },
      };
    };
    // Id and sport must both match: the rugby route doesn't find 4813, which is a football match.
    const matchOf = (sportType: string) => (id: string, _from: unknown, _to: unknown, reply: FastifyReply) => {
      const match = matches.find((each) => each.id === id && each.sport === sportType);
      return withCrests(matchDetails(found(match, `The ${sportType} match ${id}`), day()), reply);
    };
    answer(app, LiveApi, {
      v1LiveMatchRugbyIdGet: matchOf('rugby'),
      v1LiveMatchFootballIdGet: matchOf('football'),
      // Cricket has a lookup of its own, so `found` checks its result; the other sports check the
      // match before they ask for details.
      v1LiveMatchCricketIdGet: (id, _from, _to, reply) =>
        withCrests(found(cricketMatch(id, day()), `The cricket match ${id}`), reply),
    });

    const flags = (reply: FastifyReply) => (nation: string) => drawingAt(reply.request, `flag/${nation}`);
    // Gathers what both race routes need, anew for each request. An unknown race ends here, before
    // any session is looked for.
    const weekendOf = (id: string, reply: FastifyReply) => {
      const race = races.find((each) => each.id === id);
      return { race: found(race, `The race ${id}`), day: day(), set: setStates(), flagOf: flags(reply) };
    };
    answer(app, FormulaOneApi, {
      v1FormulaOneResultsYearGet: results,
      // Needs the reply to build flag addresses; the season functions beside it take at most the
      // year and are passed as they are.
      v1FormulaOneStandingsDriversYearGet: (year, reply) => driverStandings(year, flags(reply)),
      v1FormulaOneStandingsTeamYearGet: constructorStandings,
      v1FormulaOneScheduleGet: schedule,
      v1FormulaOneRaceRaceIdGet: (id, reply) => ({
        race: raceDetails(weekendOf(id, reply), drawingAt(reply.request, 'track/park')),
      }),
      v1FormulaOneSessionRaceIdRaceSessionIdGet: (id, sessionId, reply) =>
        found(raceSession(weekendOf(id, reply), sessionId), `The session ${sessionId}`),
    });
  },

  control(app, world) {
    const setStates = setStatesOf(world);
    app.get('/sessions', () => ({ races: races.map(({ id, name }) => ({ id, name })), sessions, states }));
    // Puts a session into a state: {"race": "1104", "session": "RACE", "status": 5}
    app.post('/sessions', { schema: { body: SessionState } }, ({ body }) => {
      // The schema has already checked these fields, so the cast only tells the compiler.
      const { race, session, status } = body as { race: string; session: string; status: number };
      // The key is race and session with a space between, such as "1104 RACE". Setting a session
      // again replaces its state and its time.
      setStates().set(`${race} ${session}`, { status, at: Date.now() });
      return body;
    });
  },
};
