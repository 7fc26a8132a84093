import type { ClientConfig as ServiceConfig } from '../../services/client';
import { type Api, Apis, EnvMap } from './environments';

/** What the next call of one service's client uses. The client and `ApiManager` share the record. */
export interface ClientConfig extends ServiceConfig {
  isJsonMime: (mime: string) => boolean;
  headers: Record<string, string>;
}

const isJsonMime = (mime: string) => /^application\/([\w.-]+\+)?json\s*(;|$)/i.test(mime);

const startConfig = (api: Api): ClientConfig => ({ isJsonMime, basePath: EnvMap[api].live ?? '', headers: {} });

export const ApiConfigMap = Object.fromEntries(Apis.map((api) => [api, startConfig(api)])) as Record<Api, ClientConfig>;
