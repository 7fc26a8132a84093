import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MadeBy } from '../../core';
import { type ConfigDocument, zentoraOrvoConfigDefaults } from '../../core/config';
import { type CapiSlice, CapiTypes, type Domain, type Environment } from './types';

const { Domains, Environments, HeaderKeys } = CapiTypes;

const pairs = <Value>(valueFor: (domain: Domain) => Value) =>
  Object.values(Domains).map((domain): [Domain, Value] => [domain, valueFor(domain)]);
const byDomain = <Value>(valueFor: (domain: Domain) => Value) =>
  Object.fromEntries(pairs(valueFor)) as Record<Domain, Value>;

/** The environment of each domain, by the kind of build. */
export const CapiDefaults = {
  production: pairs<Environment>(() => Environments.PROD),
  development: pairs<Environment>(() => Environments.DEV),
  beta: pairs<Environment>((domain) => (domain === Domains.CMS ? Environments.PROD : Environments.DEV)),
};

const initialState: CapiSlice = {
  headers: { [HeaderKeys.USER_TOKEN]: '', [HeaderKeys.USER_AGENT]: '', [HeaderKeys.CACHE_CONTROL]: 'no-cache' },
  activeCapiDomains: byDomain((domain) => zentoraOrvoConfigDefaults.capiDomains[domain].prod),
  activeCapiEnvironments: byDomain(() => Environments.PROD),
};

export const CapiState = { initialState };

interface Configured {
  capiOrvoConfig?: ConfigDocument['capiDomains'];
}
interface EnvironmentChange extends Configured {
  activeEnvironments?: [Domain, Environment][];
}

const CapiReducers = {
  initialiseDomains: (_state: CapiSlice, _action: PayloadAction<Configured>) => {},
  /** A domain without an address for its environment gets the built-in one, which is production's. */
  changeEnvironments: (state: CapiSlice, { payload }: PayloadAction<EnvironmentChange | undefined>) => {
    for (const [domain, environment] of payload?.activeEnvironments ?? []) {
      const address = payload?.capiOrvoConfig?.[domain]?.[environment];
      state.activeCapiEnvironments[domain] = environment;
      state.activeCapiDomains[domain] =
        address && typeof address === 'string' ? address : initialState.activeCapiDomains[domain];
    }
  },
  changeHeaders: (state: CapiSlice, { payload }: PayloadAction<[name: string, value: string][] | undefined>) => {
    for (const [name, value] of payload ?? []) state.headers[name] = value;
  },
};

export const { actions: CapiActions, reducer: CapiReducer } = createSlice({
  name: CapiTypes.STATE_KEY,
  initialState,
  reducers: CapiReducers,
});

declare module '../../core/types' {
  interface Actions {
    capi: MadeBy<typeof CapiActions>;
  }
}
