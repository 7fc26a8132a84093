import { apiClass } from './client';
import { get } from './operation';

/** One entry of a content-system component. What each text means depends on the component. */
export interface ComponentItem {
  name?: string;
  text?: string;
  description?: string;
  url?: string;
  cdnUrl?: string;
  property1?: string;
  property2?: string;
  extendedProperties?: Record<string, string>;
  items?: ComponentItem[];
}

export const ComponentsApi = apiClass({
  v2ComponentsComponentIdGet: get('/v2/components/{componentId}').gives<ComponentItem>(),
  v2ComponentsItemComponentIdGet: get('/v2/components/item/{componentId}').gives<ComponentItem>(),
});
