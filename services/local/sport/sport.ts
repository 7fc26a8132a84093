import type { FastifyReply } from 'fastify';
import { FormulaOneApi, LiveApi, type LiveMatchDetails } from '../../sport';
import { answer, found } from '../answer';
import { drawingAt, drawingRoutes } from '../drawings';
import { environmentsOf, type Twin } from '../twin';
import { secondTest } from './cricket';
import { matchDetails } from './liveMatch';
import { matches } from './matches';
import { raceDetails, raceSession, races } from './race';
import { constructorStandings, driverStandings, results, schedule } from './seasons';

const CRICKET_ID = '4801';

/** Live matches: cricket 4801, rugby 4802 (over) and 4812, football 4803 (over) and 4813. Races: 1103 (over) and 1104. */
export const sport: Twin = {
  name: 'sport',
  at: environmentsOf('sport'),
  routes(app) {
    drawingRoutes(app);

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
    const matchOf = (sportType: string) => (id: string, _from: unknown, _to: unknown, reply: FastifyReply) => {
      const match = matches.find((each) => each.id === id && each.sport === sportType);
      return withCrests(matchDetails(found(match, `The ${sportType} match ${id}`)), reply);
    };
    answer(app, LiveApi, {
      v1LiveMatchRugbyIdGet: matchOf('rugby'),
      v1LiveMatchFootballIdGet: matchOf('football'),
      v1LiveMatchCricketIdGet: (id, _from, _to, reply) =>
        withCrests(found(id === CRICKET_ID ? secondTest : undefined, `The cricket match ${id}`), reply),
    });

    const raceAt = (id: string) =>
      found(
        races.find((race) => race.id === id),
        `The race ${id}`,
      );
    const flags = (reply: FastifyReply) => (nation: string) => drawingAt(reply.request, `flag/${nation}`);
    answer(app, FormulaOneApi, {
      v1FormulaOneResultsYearGet: results,
      v1FormulaOneStandingsDriversYearGet: (year, reply) => driverStandings(year, flags(reply)),
      v1FormulaOneStandingsTeamYearGet: constructorStandings,
      v1FormulaOneScheduleGet: schedule,
      v1FormulaOneRaceRaceIdGet: (id, reply) => ({
        race: raceDetails(raceAt(id), drawingAt(reply.request, 'track/park'), flags(reply)),
      }),
      v1FormulaOneSessionRaceIdRaceSessionIdGet: (id, sessionId, reply) =>
        found(raceSession(raceAt(id), sessionId, flags(reply)), `The session ${sessionId}`),
    });
  },
};
