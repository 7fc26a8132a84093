import axios, { type AxiosRequestConfig } from 'axios';
import { EMPTY, mergeMap } from 'rxjs';
import { createStore } from '../store/createStore';
import { ModuleList } from '../store/moduleList';
import type { Action, Effect } from '../types';
import { ComponentInfoReduxModule, ConfigReduxModule, FeatureGateReduxModule } from './module';

/** For tests: the real reducers and effects of the configuration, and every action that went by. */
export const startStore = () => {
  const actions: Action[] = [];
  const watch: Effect = (action$) =>
    action$.pipe(
      mergeMap((action) => {
        actions.push(action);
        return EMPTY;
      }),
    );
  const modules = [ConfigReduxModule, FeatureGateReduxModule, ComponentInfoReduxModule];
  const { store } = createStore(new ModuleList(modules), [watch]);
  const payloadsOf = (type: string) => actions.filter((action) => action.type === type).map(({ payload }) => payload);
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
