/*
 * Checks that ApiManager changes the configuration shared by all clients, and that unknown names
 * change nothing. The tests work on the same module-level maps, so base paths set in one are still
 * there in the next.
 */
import { ApiManager } from './ApiManager';
import { ApiConfigMap } from './clientConfigs';
import { Api, Apis, EnvMap } from './environments';

const headers = () => Apis.map((api) => ApiConfigMap[api].headers);

// On this machine every environment has an address of its own; without the local services they are one.
beforeAll(() => {
  // The live address is rewritten too, and environments handled after it build on the new value.
  // The prefix still keeps each one distinct, which getApiEnv needs because it takes the first
  // equal address.
  for (const api of Apis) {
    for (const env of Object.keys(EnvMap[api]) as 'live'[]) EnvMap[api][env] = `https://${env}.${EnvMap[api].live}`;
  }
});

it('writes a header into every client, and takes it away with null alone', () => {
  ApiManager.setToken('token');
  expect(headers()).toEqual(Apis.map(() => ({ qduat: 'token' })));
  ApiManager.setToken('');
  // An empty user agent is ignored, so only the token's header is expected.
  ApiManager.setUserAgent('');
  expect(headers()).toEqual(Apis.map(() => ({ qduat: '' })));
  ApiManager.setToken(null);
  expect(headers()).toEqual(Apis.map(() => ({})));
});

it('moves clients between environments, one by one or all at once', () => {
  ApiManager.setEnv('qa');
  ApiManager.setApiEnv(Api.Profile, 'dev2');
  expect(Apis.map((api) => ApiManager.getApiEnv(api))).toEqual(Apis.map((api) => (api === 'profile' ? 'dev2' : 'qa')));
  ApiConfigMap.weather.basePath = 'https://elsewhere';
  expect(ApiManager.getApiEnv(Api.Weather)).toBeUndefined();
});

// Plain objects inherit "constructor", so this case needs a lookup that accepts own keys alone.
it.each([
  ['a service that nobody knows', 'constructor', 'live'],
  ['an environment that the service lacks', 'weather', 'dev2'],
])('leaves everything as it is for %s, with a warning', (_, api, env) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const before = Apis.map((each) => ApiConfigMap[each].basePath);
  ApiManager.setApiEnv(api as Api, env as 'live');
  expect(Apis.map((each) => ApiConfigMap[each].basePath)).toEqual(before);
  expect(warn).toHaveBeenCalledWith(expect.stringContaining(`api:${api} env:${env} EnvMap:articles,`));
});
