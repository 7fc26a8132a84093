import { defer, map } from 'rxjs';
import { ProfileApi } from '../../framework';
import { requestProfileDataSuccess } from '../actions';

/** When the service fails it still answers 200, without a profile. */
export const loadProfile = () =>
  defer(() => ProfileApi.getProfile()).pipe(
    map(({ data }) => {
      if (!data?.profile) throw new Error('The profile service answered without a profile');
      return requestProfileDataSuccess(data);
    }),
  );
