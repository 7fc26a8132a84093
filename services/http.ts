// The one place that all of the app's own requests pass. Outside SDKs, and their stand-ins in platform/, go their own way.
import axios, { AxiosError, type CreateAxiosDefaults } from 'axios';
import { hasNoConnection } from '../platform/connectivity/noConnection';

/** Says whether a request is lost on its way. The method is in capitals; the address may lack its query. */
export type Cut = (request: { method: string; url: string }) => boolean;

const cuts = new Set<Cut>();

/** A request that the rule picks is sent, and then fails as if the connection had dropped. Gives the rule's end. */
export const cutRequests = (rule: Cut) => {
  cuts.add(rule);
  return () => void cuts.delete(rule);
};

const isCut = (url: string, method = 'GET') => [...cuts].some((cut) => cut({ method: method.toUpperCase(), url }));

/** The service may or may not have heard the request: its caller never learns. */
const sendAndAbort = (send: (signal: AbortSignal) => Promise<unknown>, failure: Error) =>
  new Promise<never>((_, reject) => {
    const request = new AbortController();
    send(request.signal).catch(() => {});
    setTimeout(() => {
      request.abort();
      reject(failure);
    });
  });

/** In place of `axios.create`. */
export const createHttp = (defaults?: CreateAxiosDefaults) => {
  const http = axios.create(defaults);
  http.interceptors.request.use((config) => {
    const { baseURL = '', url = '', method, adapter } = config;
    const lost = () => new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    if (hasNoConnection()) throw lost();
    if (isCut(baseURL + url, method))
      config.adapter = (ready) => sendAndAbort((signal) => axios.getAdapter(adapter)({ ...ready, signal }), lost());
    return config;
  });
  return http;
};

/** In place of `fetch`. */
export const httpFetch = (url: string, options?: RequestInit): Promise<Response> => {
  const lost = () => new TypeError('Network request failed');
  if (hasNoConnection()) return Promise.reject(lost());
  if (isCut(url, options?.method)) return sendAndAbort((signal) => fetch(url, { ...options, signal }), lost());
  return fetch(url, options);
};
