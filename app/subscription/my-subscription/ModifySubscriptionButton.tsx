import { deployment } from '../../../deployments';
import { DialogStates, showAuth } from '../../auth';
import { dispatch, openLink, useSelector } from '../../core';
import { EnvironmentSpecifications, SubscriptionStatus } from '../../framework';
import { ProfileSelectors } from '../../profile';
import { billingTestIds, createIdFromPrefix } from '../../ui';
import { Button, type ButtonProps } from '../../ui/ui';
import { editCreditCard } from '../credit-card/actions';
import { editDebitOrder } from '../debit-order/actions';
import { PaymentMethodTypeId } from '../flow/types';

/** What a button does, by who bills the subscription. */
type Methods = Partial<Record<number, () => void>>;

/** Of the store that bills, on whichever phone. */
const storePages: Methods = {
  [PaymentMethodTypeId.APPLE]: () => openLink(deployment.storeSubscriptions.apple),
  [PaymentMethodTypeId.GOOGLE]: () => openLink(deployment.storeSubscriptions.google),
};

const askWhy = () => dispatch(showAuth({ mode: DialogStates.CancelSubscription }));

export const cancelMethods: Methods = {
  ...storePages,
  [PaymentMethodTypeId.CREDITCARD]: askWhy,
  [PaymentMethodTypeId.DEBITORDER]: askWhy,
  [PaymentMethodTypeId.UNDETERMINED]: askWhy,
};

/** The two big stores allow none of our payment forms. */
export const editMethods = (): Methods => ({
  ...storePages,
  ...(EnvironmentSpecifications.isHuawei() && {
    [PaymentMethodTypeId.CREDITCARD]: () => dispatch(editCreditCard()),
    [PaymentMethodTypeId.DEBITORDER]: () => dispatch(editDebitOrder()),
  }),
});

/** There only for a subscription that runs or is paused, and that `methods` knows a way for. */
export const ModifySubscriptionButton = ({ methods, ...rest }: ButtonProps & { methods: Methods }) => {
  const status = useSelector(ProfileSelectors.getSubscriptionStatus);
  const onPress = methods[useSelector(ProfileSelectors.getPaymentMethodTypeId) ?? -1];
  const isOpen = status === SubscriptionStatus.Active || status === SubscriptionStatus.Suspended;
  if (!isOpen || !onPress) return null;
  return <Button {...rest} onPress={onPress} testID={createIdFromPrefix(billingTestIds.BILLING_CANCEL_BUTTON)} />;
};
