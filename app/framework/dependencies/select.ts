import { map, type OperatorFunction } from 'rxjs';
import type { RootState } from '../../core';
import { OrvoLogger } from '../logger';
import type { Creator, Creators, Dependencies } from './types';

/**
 * Makes the selectors of a domain. Each builds a new object with the creator that the container holds now; where that
 * gives none, it says what is `lacking` and builds with the production creator.
 */
export const selectorsOf = (domain: string) => {
  const logger = OrvoLogger.get(`${domain}.dependencies.selectors`);
  return <Kind extends keyof Dependencies, Name extends keyof Dependencies[Kind]>(
    kind: Kind,
    name: Name,
    production: Creator<Dependencies[Kind][Name]>,
    lacking: string,
  ): Creator<Dependencies[Kind][Name]> =>
    (state) => {
      const creators = state.dependencies?.[kind] as Partial<Creators<Kind>> | undefined;
      const built = creators?.[name]?.(state);
      if (built) return built;
      logger.error(`${lacking} in state; Falling back to production defaults`);
      return production(state);
    };
};

export type ServiceOperator<Service> = <Given>(states: {
  value: RootState;
}) => OperatorFunction<Given, { action: Given; service: Service; state: RootState }>;

/** Pairs each action with the latest state and with a service built from it. */
export const operatorOf =
  <Service>(select: Creator<Service>): ServiceOperator<Service> =>
  (states) =>
    map((action) => ({ action, service: select(states.value), state: states.value }));
