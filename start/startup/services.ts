import { configTestOverrides } from '../../app/core/config';
import { Api, ApiManager, Apis, Env } from '../../app/framework';

/** Points every backend client at the environment of this kind of build. */
export const pointServices = () => {
  ApiManager.setEnv(configTestOverrides().apiEnv);
  ApiManager.setHeader('Cache-Control', 'no-cache');
  if (__APP__.env !== 'beta' || __TEST__) return;
  for (const service of Apis) if (service !== Api.Articles) ApiManager.setApiEnv(service, Env.QA);
};
