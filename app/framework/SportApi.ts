/*
 * Picks the live match call that belongs to a sport and gives the body of its answer, passing
 * `from` and `to` on as they came.
 */
import { LiveApi } from '../../services/sport';
import { bodyOf } from './checkedBody';
import { ApiConfigMap, type ClientConfig } from './clientConfigs';

export const Config = ApiConfigMap.sport;

export function create(config: ClientConfig = Config) {
  return {
    /** Rejects for any sport but rugby, cricket and football. */
    async getLiveMatchDetails(matchId: string, sportType: string, from?: string, to?: string) {
      const live = new LiveApi(config);
      // Names are compared exactly, so 'Rugby' falls to the default. The function is async, so
      // that throw reaches the caller as a rejection.
      switch (sportType) {
        case 'rugby':
          return bodyOf(live.v1LiveMatchRugbyIdGet(matchId, from, to));
        case 'cricket':
          return bodyOf(live.v1LiveMatchCricketIdGet(matchId, from, to));
        case 'football':
          return bodyOf(live.v1LiveMatchFootballIdGet(matchId, from, to));
        default:
          throw new Error(`There are no live matches of the sport "${sportType}"`);
      }
    },
  };
}

export default create();
