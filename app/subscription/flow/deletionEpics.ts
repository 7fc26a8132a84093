// Before a profile is deleted, its running subscription is cancelled.
import { catchError, defer, mergeMap, of, switchMap, tap } from 'rxjs';
import { debugEvent } from '../../analytics';
import { getUser, isSubscribed, whileSameReader } from '../../auth';
import { ofType } from '../../core';
import type { Effect, RootState } from '../../core/types';
import { dismissModal, RouteActions, RouteNames } from '../../navigation';
import { ProfileActions, ProfileSelectors } from '../../profile';
import { cancelSubscriptionAndDeleteProfile } from './actions';
import { CANCEL_SUBSCRIPTION_AND_DELETE_PROFILE, START_DELETE_PROFILE_PROCESS } from './actionTypes';
import { cancel, onCancelled } from './runningSubscription';
import { PaymentMethodTypeId } from './types';

/**
 * The status is lower-cased before the compare, so "Cancelled" ends a subscription as well as
 * "cancelled". Without the subscriber claim there is nothing to cancel, whatever the profile says.
 */
const isRunning = (state: RootState) =>
  isSubscribed(getUser(state)) &&
  !['cancelled', ''].includes(ProfileSelectors.getSubscriptionStatus(state).toLowerCase());

/** Only the store can end such a subscription. */
const isBilledByStore = (state: RootState) => {
  // For these two types the epic below asks for no cancellation: its answer is null, and the
  // deletion fails.
  const type = ProfileSelectors.getPaymentMethodTypeId(state);
  return type === PaymentMethodTypeId.APPLE || type === PaymentMethodTypeId.GOOGLE;
};

/**
 * The cancelling action goes out ahead of the loader. Its epic therefore has to put off a failure:
 * one sent at once would come before the loader whose place the notice takes.
 */
const startDeleteProfileProcessEpic: Effect = (actions) =>
  actions.pipe(
    ofType(START_DELETE_PROFILE_PROCESS),
    tap(() => dismissModal(RouteNames.DeleteProfileConfirmationSurvey)),
    mergeMap(({ payload }) => [cancelSubscriptionAndDeleteProfile(payload), RouteActions.DeleteProfileLoaderModal()]),
  );

/** `deleteProfileFailed` puts the error notice in the loader's place. */
const cancelSubscriptionAndDeleteProfileEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(CANCEL_SUBSCRIPTION_AND_DELETE_PROFILE),
    debugEvent('CANCEL_SUBSCRIPTION_AND_DELETE'),
    switchMap(({ payload: reasons }) => {
      // With nothing to cancel, the profile is deleted at once. Otherwise only an answer with
      // success leads to the deletion; null, a refusal and a thrown error end in
      // `deleteProfileFailed`. A second request makes switchMap drop the first one's answer.
      if (!isRunning(state.value)) return of(ProfileActions.deleteProfile());
      // Even the refusal comes later, when the loader has opened.
      return defer(async () => (isBilledByStore(state.value) ? null : cancel(state.value, reasons))).pipe(
        whileSameReader(state),
        mergeMap((answer) =>
          answer?.success ? onCancelled(ProfileActions.deleteProfile()) : [ProfileActions.deleteProfileFailed()],
        ),
        catchError(() => of(ProfileActions.deleteProfileFailed())),
      );
    }),
  );

export const DeletionEpics = { startDeleteProfileProcessEpic, cancelSubscriptionAndDeleteProfileEpic };
