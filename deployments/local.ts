import type { Addresses, Deployment, Endpoint, EndpointAddresses } from './types';

const at = (port: number) => `http://127.0.0.1:${port}`;

/** The four environments of a service are one and the same on this machine. */
const everywhere = (port: number): EndpointAddresses => ({
  live: at(port),
  staging: at(port),
  qa: at(port),
  dev: at(port),
  dev2: at(port),
});

/** Where the local services listen unless the start script says otherwise. */
export const localAddresses: Addresses = {
  services: {
    content: everywhere(8111),
    profile: everywhere(8112),
    subscriptions: everywhere(8113),
    weather: everywhere(8114),
    traffic: everywhere(8115),
    sport: everywhere(8116),
    markets: everywhere(8117),
    configuration: everywhere(8118),
    specialProjects: everywhere(8119),
  } satisfies Record<Endpoint, EndpointAddresses>,
  site: at(8120),
  sisterSites: {},
  identity: at(8131),
  remoteConfig: `${at(8132)}/remote-config`,
  recorder: at(8133),
  comments: `${at(8134)}/graphql`,
  payments: at(8135),
  ads: at(8136),
};

/** Settings for the local services. Every value is made up; nothing here is a secret. */
export const localDeployment = (addresses: Addresses): Deployment => ({ addresses });
