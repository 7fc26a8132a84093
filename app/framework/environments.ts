/*
 * Lists the environments and backend services and maps each service to its addresses, read from
 * the deployment. A caller picks a row by service and then an address by environment.
 */
import { deployment } from '../../deployments';
import type { Endpoint } from '../../deployments/types';

export const Env = { Live: 'live', Dev: 'dev', Staging: 'staging', QA: 'qa', Dev2: 'dev2' } as const;
/**
 * The type shares its constant's name, so one import serves for both `Env.Live` and the union of
 * its values.
 */
export type Env = (typeof Env)[keyof typeof Env];

export const Api = {
  Articles: 'articles',
  Profile: 'profile',
  Weather: 'weather',
  Traffic: 'traffic',
  Sport: 'sport',
  Markets: 'markets',
  Subscription: 'subscription',
  SubscriptionV2: 'subscriptionV2',
  Component: 'component',
  FormulaOne: 'formulaOne',
  Experts: 'experts',
  SpecialProjects: 'specialProjects',
} as const;
export type Api = (typeof Api)[keyof typeof Api];
export const Apis: Api[] = Object.values(Api);

/** The backend's query languages. */
export const ZqLanguage = { Eng: 'Eng', Afr: 'Afr' } as const;
export type ZqLanguage = (typeof ZqLanguage)[keyof typeof ZqLanguage];

/**
 * Partial, because a service need not have an address in every environment; whoever reads a row
 * must expect undefined.
 */
type Row = Partial<Record<Env, string>>;

function rowOf(endpoint: Endpoint): Row {
  const { live, staging, qa, dev } = deployment.addresses.services[endpoint];
  // `dev2` is left out on purpose of the common row: only `profile` adds it in the map below.
  return { live, staging, qa, dev };
}

/** Where each service is reached, by environment. Several services share an endpoint. */
export const EnvMap: Record<Api, Row> = {
  articles: rowOf('content'),
  experts: rowOf('content'),
  profile: { ...rowOf('profile'), dev2: deployment.addresses.services.profile.dev2 },
  subscription: rowOf('profile'),
  subscriptionV2: rowOf('subscriptions'),
  weather: rowOf('weather'),
  traffic: rowOf('traffic'),
  sport: rowOf('sport'),
  formulaOne: rowOf('sport'),
  markets: rowOf('markets'),
  component: rowOf('configuration'),
  specialProjects: rowOf('specialProjects'),
};
