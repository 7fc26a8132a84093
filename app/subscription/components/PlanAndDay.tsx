import type { ComponentProps } from 'react';
import { View } from 'react-native';
import type { RatePlan } from '../products/types';
import { CurrentSignInProviderView } from './CurrentSignInProviderView';
import { PaymentInformation } from './fields';
import { SelectedProductCard } from './SelectedProductCard';
import { useFlowStyle } from './style';

/** The head of both payment forms: who pays, for which plan, and on which day. */
export const PlanAndDay = ({ plan, ...day }: ComponentProps<typeof PaymentInformation> & { plan?: RatePlan }) => (
  <View style={useFlowStyle().chosen}>
    <CurrentSignInProviderView />
    <SelectedProductCard plan={plan} />
    {plan?.displayBillingDate ? <PaymentInformation {...day} /> : null}
  </View>
);
