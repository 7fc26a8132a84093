// Nothing leads to the screens of this folder, and they send nothing: they log, and they close.
import { AuthActionStatus, type FlowRecord } from '../../auth';
import { event, view } from '../parts/reports';

const record: FlowRecord = { status: AuthActionStatus.Idle, errorMessage: '' };

/** For `useFlow`, in place of a flow of the slice. */
export const restingFlow = () => record;

/** A hook whose operation does nothing. */
export const unwired =
  <Given extends unknown[] = []>() =>
  () =>
  (..._given: Given) => {};

export const Analytics = {
  ScreenViews: {
    profileVerifyEmailView: view('PROFILE_VERIFY_EMAIL_VIEW'),
    profileVerifySuccessView: view('PROFILE_VERIFY_SUCCESS_VIEW'),
  },
  Events: {
    emailSubmit: event('EMAIL_SUBMIT'),
    profileVerifySuccessContinue: event('PROFILE_VERIFY_SUCCESS_CONTINUE'),
  },
};
