export const CapiTypes = {
  STATE_KEY: 'capi',
  Domains: {
    CMS: 'cms',
    CONFIG: 'config',
    MARKETS: 'markets',
    SPORT: 'sport',
    PROFILE: 'profile',
    SUBSCRIPTION: 'subscription',
    TRAFFIC: 'traffic',
    WEATHER: 'weather',
  },
  Environments: { PROD: 'prod', STAGING: 'staging', QA: 'qa', DEV: 'dev', DEV2: 'dev2' },
  HeaderKeys: { USER_TOKEN: 'qduat', USER_AGENT: 'User-Agent', CACHE_CONTROL: 'Cache-Control' },
} as const;

export type Domain = (typeof CapiTypes.Domains)[keyof typeof CapiTypes.Domains];
export type Environment = (typeof CapiTypes.Environments)[keyof typeof CapiTypes.Environments];

/** Where the framework's workers reach the content API, and what they send along. */
export interface CapiSlice {
  headers: Record<string, string>;
  activeCapiDomains: Record<Domain, string>;
  activeCapiEnvironments: Record<Domain, Environment>;
}

/** What a worker takes of it when it is built. */
export interface CapiSettings {
  basePath: string;
  headers: Record<string, string>;
}

declare module '../../core/types' {
  interface RootState {
    capi: CapiSlice;
  }
}
