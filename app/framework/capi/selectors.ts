import type { RootState } from '../../core';
import { OrvoLogger } from '../logger';
import { CapiState } from './slice';
import type { CapiSettings, Domain } from './types';

const logger = OrvoLogger.get('capi.selectors');
const { initialState } = CapiState;
const NO_HEADERS: Record<string, string> = {};

const fallBack = <Value>(lacking: string, initial: Value) => {
  logger.error(`${lacking}; falling back to initial state`);
  return initial;
};

const sliceFallback = () =>
  fallBack('State slice fallback invoked. There is no capi entry in global state', initialState);

const stateSlice = (state: RootState) => state.capi ?? sliceFallback();

const activeDomains = (state: RootState) =>
  stateSlice(state).activeCapiDomains ??
  fallBack(
    'Active domains fallback invoked. There are no active domains in capi state',
    initialState.activeCapiDomains,
  );

const activeEnvironments = (state: RootState) =>
  stateSlice(state).activeCapiEnvironments ??
  fallBack(
    'Active environments fallback invoked. There are no active environments in capi state',
    initialState.activeCapiEnvironments,
  );

const activeDomain = (domain: Domain, state: RootState) =>
  activeDomains(state)[domain] ??
  fallBack(`Active domain fallback invoked. There is no entry for ${domain}`, initialState.activeCapiDomains[domain]);

const activeEnvironment = (domain: Domain, state: RootState) =>
  activeEnvironments(state)[domain] ??
  fallBack(
    `Active environment fallback invoked. There is no entry for ${domain}`,
    initialState.activeCapiEnvironments[domain],
  );

const headers = (state: RootState) => stateSlice(state).headers ?? NO_HEADERS;
const header = (name: string, state: RootState) => headers(state)[name];

export const CapiSelectors = {
  sliceFallback,
  stateSlice,
  activeDomains,
  activeEnvironments,
  activeDomain,
  activeDomain_: (domain: Domain) => (state: RootState) => activeDomain(domain, state),
  activeEnvironment,
  activeEnvironment_: (domain: Domain) => (state: RootState) => activeEnvironment(domain, state),
  headers,
  header,
  header_: (name: string) => (state: RootState) => header(name, state),
};

/** What a worker on this domain is built with. */
export const capiSettings = (domain: Domain, state: RootState): CapiSettings => ({
  basePath: activeDomain(domain, state),
  headers: headers(state),
});
