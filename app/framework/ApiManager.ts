import { ApiConfigMap, type ClientConfig } from './clientConfigs';
import { Api, Apis, type Env, EnvMap } from './environments';

const known = (record: object) => Object.keys(record).join(',');
const has = (api: string) => Object.hasOwn(EnvMap, api) && Object.hasOwn(ApiConfigMap, api);

function setHeader(name: string, value: string | null) {
  for (const config of Object.values(ApiConfigMap)) {
    config.headers ??= {};
    if (value === null) delete config.headers[name];
    else config.headers[name] = value;
  }
}

function setApiEnv(api: Api, env: Env) {
  const address = has(api) ? EnvMap[api][env] : undefined;
  if (address) ApiConfigMap[api].basePath = address;
  else console.warn(`api:${api} env:${env} EnvMap:${known(EnvMap)} ApiConfigMap:${known(ApiConfigMap)}`);
}

/** These ask who the reader is. What the others give is for everybody. */
const aboutReader = [Api.Articles, Api.Profile, Api.Subscription];

/** Headers and environments of every backend client. A change holds from the next call on. */
export const ApiManager = {
  setHeader,
  setApiEnv,
  /** The reader's identity token. Null takes the header away; the empty text is sent as it is. */
  setToken: (token: string | null) => setHeader('qduat', token),
  /** Calls about the reader wait as this says (`ClientConfig`). */
  holdCalls(hold: ClientConfig['hold']) {
    for (const api of aboutReader) ApiConfigMap[api].hold = hold;
  },
  setUserAgent(userAgent: string) {
    if (userAgent) setHeader('User-Agent', userAgent);
  },
  setEnv(env: Env) {
    for (const api of Apis) setApiEnv(api, env);
  },
  getApiEnv(api: Api): Env | undefined {
    if (has(api)) {
      const { basePath } = ApiConfigMap[api];
      return (Object.keys(EnvMap[api]) as Env[]).find((env) => EnvMap[api][env] === basePath);
    }
    console.warn(`failed to get api env:${api} EnvMap:${known(EnvMap)} ApiConfigMap:${known(ApiConfigMap)}`);
    return undefined;
  },
};
