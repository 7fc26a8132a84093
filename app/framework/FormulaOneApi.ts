/*
 * Wraps the Formula One client in calls that hand back the answer's body through `bodyOf`.
 * `create` closes over one config and a new client is built from it at each call, so the calls
 * share no other state.
 */
import { FormulaOneApi } from '../../services/sport';
import { bodyOf } from './checkedBody';
import { ApiConfigMap, type ClientConfig } from './clientConfigs';

export const Config = ApiConfigMap.formulaOne;

export function create(config: ClientConfig = Config) {
  const formulaOne = () => new FormulaOneApi(config);
  return {
    // Without an argument it asks for 2021, not for the current year; the two standings calls do
    // the same.
    listResultsByYear: (year = 2021) => bodyOf(formulaOne().v1FormulaOneResultsYearGet(year)),
    listDriverStandingsByYear: (year = 2021) => bodyOf(formulaOne().v1FormulaOneStandingsDriversYearGet(year)),
    listConstructorStandingsByYear: (year = 2021) => bodyOf(formulaOne().v1FormulaOneStandingsTeamYearGet(year)),
    listRaceSchedule: () => bodyOf(formulaOne().v1FormulaOneScheduleGet()),
    getRaceById: (raceId: string) => bodyOf(formulaOne().v1FormulaOneRaceRaceIdGet(raceId)),
    getRaceSessionById: (raceId: string, sessionId: string) =>
      bodyOf(formulaOne().v1FormulaOneSessionRaceIdRaceSessionIdGet(raceId, sessionId)),
  };
}

export default create();
