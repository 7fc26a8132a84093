import { ComponentsApi } from '../configuration';
import { answer, found } from './answer';
import { components } from './components';
import { environmentsOf, type Twin } from './twin';

const component = (id: string) => found(components[id], `The component ${id}`)();

export const configuration: Twin = {
  name: 'configuration',
  at: environmentsOf('configuration'),
  routes(app) {
    answer(app, ComponentsApi, {
      v2ComponentsComponentIdGet: component,
      v2ComponentsItemComponentIdGet: component,
    });
  },
};
