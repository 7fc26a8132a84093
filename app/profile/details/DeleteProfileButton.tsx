/*
 * Starts a profile deletion from the profile page. The subscription state and the payment method
 * decide the profile type, which travels in the route and selects the body of the first dialog.
 * The same press also requests the reasons that the survey shows later.
 */
import { AnalyticsEvents } from '../../analytics';
import { useSubscribed } from '../../auth';
import { useDispatch, useSelector } from '../../core';
import { ComponentInfoActions } from '../../core/config';
import { useTranslation } from '../../i18n';
import { RouteActions } from '../../navigation';
import { PaymentMethodTypeId } from '../../subscription';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { Button } from '../../ui/ui';
import { getPaymentMethodTypeId } from '../selectors';

const { Colors } = Themed;

const STYLE = ThemeManager.defineComponent('DeleteProfileButton', {
  container: { width: 262, maxWidth: '100%' },
  button: {
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: Colors.textDark,
    backgroundColor: Colors.primaryLight,
  },
  text: { color: Colors.textDark },
});

/** A subscriber who pays in another way, or whose way isn't known yet, gets no dialog. */
const subscriberTypes: Record<number, string> = {
  [PaymentMethodTypeId.CREDITCARD]: 'subscribedCCDOC',
  [PaymentMethodTypeId.DEBITORDER]: 'subscribedCCDOC',
  [PaymentMethodTypeId.UNDETERMINED]: 'subscribedCCDOC',
  [PaymentMethodTypeId.SAP]: 'subscribedDCSSAP',
};

const useNavigateToProfileDeletion = () => {
  const dispatch = useDispatch();
  const paymentType = useSelector(getPaymentMethodTypeId);
  // A payment method that isn't known yet becomes -1, which has no entry, so the type is
  // undefined. Without a subscription the payment method is ignored.
  const profileType = useSubscribed() ? subscriberTypes[paymentType ?? -1] : 'registered';
  return () => {
    // Loading starts before the first dialog opens, so the reasons have a head start on the
    // survey. It runs even when no dialog follows.
    dispatch(ComponentInfoActions.LoadDeleteProfileReasonsComponent());
    if (profileType) dispatch(RouteActions.DeleteProfileConfirmation(profileType));
  };
};

/**
 * The hook is called while rendering, and the function it returns handles the press.
 */
export const DeleteProfileButton = () => {
  const styles = useStyle(STYLE);
  const { t } = useTranslation('profile');
  return (
    <Button
      analyticsName={AnalyticsEvents.PROFILE_DETAILS_DELETE_PROFILE}
      containerStyle={styles.container}
      onPress={useNavigateToProfileDeletion()}
      style={styles.button}
      textStyle={styles.text}
    >
      {t('Delete my profile')}
    </Button>
  );
};
