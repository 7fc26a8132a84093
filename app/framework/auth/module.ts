import { storeModule } from '../base/storeModule';
import { AuthEpics } from './epics';
import { AuthReducer } from './slice';
import type { AuthState } from './types';

export const AuthReduxModule = storeModule({
  epics: AuthEpics,
  reducers: { authentication: AuthReducer },
  persistedStateKeys: ['authentication'],
  persistRules: {
    authentication: {
      leaveOut: ['user.token', 'confirmResetPasswordEmailInfo.oobCode', 'confirmResetPasswordOTPInfo.customToken'],
      check: (restored: AuthState): AuthState =>
        restored.user?.email && Array.isArray(restored.user.claims) ? restored : { ...restored, user: null },
    },
  },
});
