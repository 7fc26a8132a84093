import { localAddresses, localDeployment } from './local';
import type { Addresses } from './types';

/** The page of the browser build knows the ports that the local services got. */
const fromPage: Partial<Addresses> = globalThis.deployment?.addresses ?? {};

// A live deployment is a second file with a `Deployment`, exported here in place of the local one.
export const deployment = localDeployment({
  ...localAddresses,
  ...fromPage,
  services: { ...localAddresses.services, ...fromPage.services },
});

export type * from './types';
