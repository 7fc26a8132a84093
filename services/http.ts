// The one place that all of the app's own requests pass. Outside SDKs, and their stand-ins in platform/, go their own way.
import axios, { AxiosError, type CreateAxiosDefaults } from 'axios';
import { hasNoConnection } from '../platform/connectivity/noConnection';

/** Says whether a request is lost on its way. The method is in capitals; the address may lack its query. */
export type Cut = (request: { method: string; url: string }) => boolean;

const cuts = new Set<Cut>([hasNoConnection]);

/** A request that the rule picks is never sent, and fails as without a connection. Gives the function that ends it. */
export const cutRequests = (rule: Cut) => {
  cuts.add(rule);
  return () => void cuts.delete(rule);
};

const isCut = (url: string, method = 'GET') => [...cuts].some((cut) => cut({ method: method.toUpperCase(), url }));

/** In place of `axios.create`. */
export const createHttp = (defaults?: CreateAxiosDefaults) => {
  const http = axios.create(defaults);
  http.interceptors.request.use((config) => {
    const { baseURL = '', url = '', method } = config;
    if (isCut(baseURL + url, method)) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    return config;
  });
  return http;
};

/** In place of `fetch`. */
export const httpFetch = (url: string, options?: RequestInit): Promise<Response> =>
  isCut(url, options?.method) ? Promise.reject(new TypeError('Network request failed')) : fetch(url, options);
