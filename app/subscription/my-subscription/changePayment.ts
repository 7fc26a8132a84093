import { catchError, concat, defer, mergeMap, of, throwError } from 'rxjs';
import { getUser, isSuspended, refreshAuthToken, whileSameReader } from '../../auth';
import { showSnackbar } from '../../core';
import type { Action, Effect } from '../../core/types';
import { SubscriptionApi } from '../../framework';
import { translate } from '../../i18n';
import { RouteActions } from '../../navigation';
import { ProfileActions } from '../../profile';

type Change = Parameters<typeof SubscriptionApi.updatePaymentMethod>[0];

const tell = (isChanged: boolean) =>
  showSnackbar({
    text: isChanged
      ? translate('billing~Your payment method has successfully been updated.')
      : translate('billing~There was an error updating your payment method.'),
  });

/**
 * Sends a new card or new bank details. Any answer leads back to the subscription, as it is now. Without one the
 * form stays, `reopenForm` makes it usable again, and the error goes on to the effect's handler.
 */
export const changePaymentMethod = (change: Change, state: Parameters<Effect>[1], reopenForm: Action) =>
  defer(() => SubscriptionApi.updatePaymentMethod(change)).pipe(
    whileSameReader(state),
    mergeMap(({ data }): Action[] => {
      tell(data?.success === true);
      const back = isSuspended(getUser(state.value))
        ? RouteActions.MySuspendedZentoraSubscription()
        : RouteActions.MyZentoraSubscription();
      return [back, refreshAuthToken(), ProfileActions.requestSubscriptionDetailsAction()];
    }),
    catchError((error) => {
      tell(false);
      return concat(
        of(reopenForm),
        throwError(() => error),
      );
    }),
  );
