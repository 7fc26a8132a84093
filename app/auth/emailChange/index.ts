import type { MadeBy, RootState } from '../../core/types';

export const COMPLETE_CURRENT_EMAIL_CHANGE_REQUEST = 'user/COMPLETE_CURRENT_EMAIL_CHANGE_REQUEST' as const;

interface UserState {
  /** The new address of a change that waits for the reader's sign-in with it. */
  currentUpdateEmailRequestDetails?: { email?: string };
}

declare module '../../core/types' {
  interface RootState {
    user?: UserState;
  }
  interface Actions {
    emailChange: MadeBy<typeof completeCurrentEmailChangeRequest>;
  }
}

export const completeCurrentEmailChangeRequest = (payload: { email: string }) => ({
  type: COMPLETE_CURRENT_EMAIL_CHANGE_REQUEST,
  payload,
});

export const selectCurrentUpdateEmailRequestDetails = (state: RootState) =>
  state.user?.currentUpdateEmailRequestDetails;
