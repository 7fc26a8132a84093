import axios, { type AxiosRequestConfig } from 'axios';
import { storeOf } from '../store/testing';
import { ComponentInfoReduxModule, ConfigReduxModule, FeatureGateReduxModule } from './module';

/** For tests: the real reducers and effects of the configuration, and what was announced. */
export const startStore = () => {
  const { store, seen } = storeOf(ConfigReduxModule, FeatureGateReduxModule, ComponentInfoReduxModule);
  const payloadsOf = (type: string) => seen.filter((action) => action.type === type).map(({ payload }) => payload);
  return { store, payloadsOf };
};

/** For tests: what the network answers. */
export const answerWith = (answer: (config: AxiosRequestConfig) => Promise<unknown> | unknown) => {
  const adapter = jest.fn(async (config) => {
    const data = await answer(config);
    return { data, status: 200, statusText: '', headers: {}, config };
  });
  axios.defaults.adapter = adapter;
  return adapter;
};
