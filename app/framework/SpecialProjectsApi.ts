/*
 * Asks for the details of one election by type and year, with one call for metro and one for
 * national and provincial elections. The caller's `options` go to the client as they are.
 */
import type { AxiosRequestConfig } from 'axios';
import { ElectionDetailApi } from '../../services/specialProjects';
import { checkedBody } from './checkedBody';
import { ApiConfigMap, type ClientConfig } from './clientConfigs';

export const Config = ApiConfigMap.specialProjects;

export function create(config: ClientConfig = Config) {
  const elections = () => new ElectionDetailApi(config);
  return {
    // The client takes the year before the type, the reverse of this function. Both are strings,
    // so the compiler would not notice a swap.
    getElectionDetailByTypeAndYear: (type: string, year: string, options?: AxiosRequestConfig) =>
      checkedBody(elections().electionsV1ElectionDetailMetroElectiontypeYearGet(year, type, options)),
    getNationalProvincialElectionDetailByTypeAndYear: (type: string, year: string, options?: AxiosRequestConfig) =>
      checkedBody(elections().electionsV1ElectionDetailNationalprovincialElectiontypeYearGet(year, type, options)),
  };
}

export default create();
