// An entry point with a door of its own: it needs the profile, which the door of `auth` may not load.
import { dispatch } from '../../core';
import { RouteActions } from '../../navigation';
import {
  updateCurrentVerificationNoticeAction,
  VerificationNoticeModalMode,
  VerificationNoticeType,
} from '../../profile';

/** Tells that a verification link can't be honoured. */
export const navToErrorModal = () => {
  dispatch(updateCurrentVerificationNoticeAction(VerificationNoticeType.Error));
  dispatch(RouteActions.VerificationNoticeModal(VerificationNoticeModalMode.Email, VerificationNoticeType.Error));
};
