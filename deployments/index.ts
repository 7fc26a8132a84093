import { localAddresses, localDeployment } from './local';
import type { Addresses } from './types';

/** The browser's page and a phone's bundle are told the ports that the local services got. */
const told: Partial<Addresses> = globalThis.deployment?.addresses ?? {};

// A live deployment is a second file with a `Deployment`, exported here in place of the local one.
export const deployment = localDeployment({
  ...localAddresses,
  ...told,
  services: { ...localAddresses.services, ...told.services },
});

export type * from './types';
