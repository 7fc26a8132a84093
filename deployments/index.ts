import { localAddresses, localDeployment } from './local';

// A live deployment is a second file of the type `Deployment`, exported here in place of the local one.
export const deployment = localDeployment(globalThis.deployment?.addresses ?? localAddresses);

export type { Addresses, Deployment, Endpoint, EndpointAddresses, PageSettings } from './types';
