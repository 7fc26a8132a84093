import { defer, map, type Observable, startWith, withLatestFrom } from 'rxjs';
import { ofType } from '../../core';
import type { Action } from '../../core/types';
import { ProfileApi } from '../../framework';
import { requestProfileDataSuccess } from '../actions';
import { SAVE_USERNAME_SUCCESS } from '../actionTypes';

/** When the service fails it still answers 200, without a profile. A name that is saved meanwhile is the newer one. */
export const loadProfile = (actions: Observable<Action>) =>
  defer(() => ProfileApi.getProfile()).pipe(
    withLatestFrom(
      actions.pipe(
        ofType(SAVE_USERNAME_SUCCESS),
        map(({ payload }) => ({ username: payload })),
        startWith({}),
      ),
    ),
    map(([{ data }, saved]) => {
      if (!data?.profile) throw new Error('The profile service answered without a profile');
      return requestProfileDataSuccess({ ...data, profile: { ...data.profile, ...saved } });
    }),
  );
