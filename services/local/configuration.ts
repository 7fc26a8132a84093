/*
 * Answers both component routes with one lookup by id, in a table built afresh for each request.
 */
import { localDeployment } from '../../deployments/local';
import { ComponentsApi } from '../configuration';
import { answer, found } from './answer';
import { componentsFor } from './components';
import { environmentsOf, type Twin } from './twin';

export const configuration: Twin = {
  name: 'configuration',
  at: environmentsOf('configuration'),
  routes(app, world) {
    const component = (id: string) => {
      // The Map holds own entries alone, so an id such as "constructor" gives undefined instead of
      // something inherited.
      const known = new Map(Object.entries(componentsFor(localDeployment(world.addresses))));
      return found(known.get(id), `The component ${id}`);
    };
    answer(app, ComponentsApi, {
      v2ComponentsComponentIdGet: component,
      v2ComponentsItemComponentIdGet: component,
    });
  },
};
