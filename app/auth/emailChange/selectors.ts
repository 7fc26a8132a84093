/*
 * Reads the `user` state field by field and derives nothing, so a result keeps its identity until
 * the reducer replaces that field.
 */
import type { RootState } from '../../core/types';

export const getUpdateRequestStatus = (state: RootState) => state.user.updateRequestStatus;
export const getUpdateRequestErrorMessage = (state: RootState) => state.user.updateRequestErrorMessage;
export const getIsVerifyRequestLoading = (state: RootState) => state.user.isVerifyRequestLoading;
export const getVerifyRequestErrorMessage = (state: RootState) => state.user.verifyRequestErrorMessage;
export const getNewEmailAddressFromActionCode = (state: RootState) => state.user.newEmailAddressFromActionCode;
/**
 * After a completed change the object is still there, without an `email`. Test the `email`, not
 * the object.
 */
export const selectCurrentUpdateEmailRequestDetails = (state: RootState) => state.user.currentUpdateEmailRequestDetails;
export const selectEmailActionDetails = (state: RootState) => state.user.emailActionDetails;
