import type { FastifyInstance } from 'fastify';
import type { Addresses, Endpoint } from '../../deployments/types';
import type { SceneName } from './scenes';

/** A service's stand-in on this machine. Add one: a file of its own and a line in twins.ts. */
export interface Twin {
  /** What faults and the record of requests call it. */
  name: string;
  /**
   * Its places in `Addresses`; each gets a port of its own, all answered by the same routes. A path may follow:
   * 'comments/graphql'. For a service with environments: environmentsOf('weather').
   */
  at: string[];
  routes?(app: FastifyInstance, world: World): void | Promise<void>;
  /** Further routes of the control address. */
  control?(app: FastifyInstance, world: World): void;
  /** Its sections of the control page: `[join(__dirname, 'push.section.js')]`. docs/services.md tells how to write one. */
  sections?: string[];
  /** What a sandboxed frame, whose origin is null, may do here. Any web page can make one, so: nothing, as a rule. */
  sandboxedFrames?: 'read' | 'read and write';
}

/** What the twins share. */
export interface World {
  scene: SceneName;
  /** Complete once everything listens: read it when a request comes, not before. */
  addresses: Addresses;
  /** Those of all twins, for the control page. */
  sections: string[];
  /** Data that begins anew with each reset: `const readers = world.seeded(seedReaders)`, then `readers()`. */
  seeded<Data>(make: (scene: SceneName) => Data): () => Data;
  /** For what can't be made at once, such as accounts in another program. A reset waits for it. */
  onReset(action: (scene: SceneName) => Promise<void>): void;
}

export const environmentsOf = (endpoint: Endpoint) =>
  ['live', 'staging', 'qa', 'dev', ...(endpoint === 'profile' ? ['dev2'] : [])].map(
    (environment) => `services.${endpoint}.${environment}`,
  );

/** Which environment of a service listens at this port, if it has any. */
export const environmentAt = ({ services, comments, commentsStaging }: Addresses, port?: number) =>
  [...Object.values(services), { live: comments, staging: commentsStaging }]
    .flatMap((environments) => Object.entries(environments))
    .find(([, address]) => address.match(/:(\d+)(\/|$)/)?.[1] === String(port))?.[0];

/** Writes "services.weather.live" or "comments/graphql" into the record. */
export function setAddress(addresses: Addresses, place: string, origin: string) {
  const [names = '', ...path] = place.split('/');
  const keys = names.split('.');
  const last = keys.pop() ?? '';
  let record = addresses as unknown as Record<string, unknown>;
  for (const key of keys) {
    record[key] ??= {};
    record = record[key] as Record<string, unknown>;
  }
  record[last] = [origin, ...path].join('/');
}
