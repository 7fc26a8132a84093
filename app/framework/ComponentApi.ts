/*
 * Fetches components and items by id, each through checkedBody, with a client built for each call
 * from the shared config unless create is given another.
 */
import { ComponentsApi } from '../../services/configuration';
import { checkedBody } from './checkedBody';
import { ApiConfigMap, type ClientConfig } from './clientConfigs';

export const Config = ApiConfigMap.component;

export function create(config: ClientConfig = Config) {
  const components = () => new ComponentsApi(config);
  return {
    getComponent: (id: string) => checkedBody(components().v2ComponentsComponentIdGet(id)),
    getItem: (id: string) => checkedBody(components().v2ComponentsItemComponentIdGet(id)),
  };
}

export default create();
