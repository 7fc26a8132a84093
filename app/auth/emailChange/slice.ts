/*
 * Keeps the state of verifying and changing an address. The request and the mailed link each have
 * a loading mark and an error text of their own, so one can fail without touching the other.
 * Beside them stand the address read from a code and two records that outlast a change of reader.
 * An unknown action returns the same object, so nothing that depends on it is stirred.
 */
import type { KnownAction } from '../../core/types';
import { READER_CHANGED } from '../reader';
import * as Types from './actionTypes';
import { type UserState, VERIFY_EMAIL_LOADING } from './types';

/**
 * The address from a code and the two lasting records are absent here, which means that there are
 * none.
 */
const initialState: UserState = {
  updateRequestStatus: null,
  updateRequestErrorMessage: '',
  isVerifyRequestLoading: false,
  verifyRequestErrorMessage: '',
};

/** A change ends with the next sign-in, and a mailed link may be opened when its reader is back. */
const forgetReader = ({ currentUpdateEmailRequestDetails, emailActionDetails }: UserState): UserState => ({
  ...initialState,
  currentUpdateEmailRequestDetails,
  emailActionDetails,
});

export const emailChangeReducer = (state = initialState, action: KnownAction): UserState => {
  switch (action.type) {
    case Types.REQUEST_UPDATE_EMAIL:
      return { ...state, updateRequestStatus: VERIFY_EMAIL_LOADING };
    case Types.REQUEST_UPDATE_EMAIL_SUCCESS:
      return { ...state, updateRequestStatus: null };
    case Types.REQUEST_UPDATE_EMAIL_FAILED:
      return { ...state, updateRequestStatus: null, updateRequestErrorMessage: action.payload.message };
    case Types.REQUEST_UPDATE_EMAIL_SET_ERROR_MESSAGE:
      return { ...state, updateRequestErrorMessage: action.payload.message };
    case Types.VERIFY_CHANGE_EMAIL_ACTION:
      return { ...state, isVerifyRequestLoading: true };
    case Types.VERIFY_REQUEST_FAILED:
      return { ...state, isVerifyRequestLoading: false, verifyRequestErrorMessage: action.payload.message };
    case Types.RESET_VERIFY_REQUEST:
      return { ...state, isVerifyRequestLoading: false, verifyRequestErrorMessage: '' };
    case READER_CHANGED:
      return forgetReader(state);
    case Types.SET_CURRENT_UPDATE_EMAIL_REQUEST_DETAILS:
      // Builds the object anew from the `email` alone: a payload of `{}` gives `{ email: undefined
      // }`, which counts as no pending change.
      return { ...state, currentUpdateEmailRequestDetails: { email: action.payload.email } };
    case Types.RECEIVE_ACTION_CODE_INFO: {
      // A recovery code looks backwards: its `email` is the old address, which it would restore.
      const { email, previousEmail } = action.payload.actionCodeInfo.data;
      // For a recovery code, `previousEmail` is the newer address, so it goes first. A code
      // without one falls back on `email`, and `null` or an empty text in both becomes
      // `undefined`.
      return { ...state, newEmailAddressFromActionCode: previousEmail || email || undefined };
    }
    case Types.SET_EMAIL_ACTION_DETAILS:
      // Without a payload this stores `undefined`, which is how the pending action is forgotten.
      return { ...state, emailActionDetails: action.payload };
    default:
      return state;
  }
};
