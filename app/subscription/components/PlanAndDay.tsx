import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { AppFeatures } from '../../core/config';
import type { RatePlan } from '../products/types';
import { CurrentSignInProviderView } from './CurrentSignInProviderView';
import { PaymentInformation } from './fields';
import { SelectedProductCard } from './SelectedProductCard';
import { type PaymentType, SwitchPaymentMethod } from './SwitchPaymentMethod';
import { useFlowStyle } from './style';

interface PlanAndDayProps extends ComponentProps<typeof PaymentInformation> {
  plan?: RatePlan;
  /** The form's own kind, when a subscriber changes how they pay. They keep their day, whatever the flow does meanwhile. */
  editing?: PaymentType;
}

/** The head of both payment forms: who pays, for which plan, and on which day. */
export const PlanAndDay = ({ plan, editing, ...day }: PlanAndDayProps) => (
  <View style={useFlowStyle().chosen}>
    <CurrentSignInProviderView />
    <SelectedProductCard plan={plan} />
    {editing && AppFeatures.ENABLE_SWITCH_PAYMENT ? <SwitchPaymentMethod defaultSelection={editing} /> : null}
    {!editing && plan?.displayBillingDate ? <PaymentInformation {...day} /> : null}
  </View>
);
