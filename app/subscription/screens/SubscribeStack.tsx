/*
 * Puts the screens of buying a subscription into one stack navigator with a common frame, header
 * and transition. Mounting the container announces the start of the flow to the bank information
 * state, and unmounting it announces the end. The screens are registered under route names, which
 * is how the rest of the app reaches them.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { type ComponentType, useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from '../../core';
import { PlatformConstants } from '../../core/config';
import { useTranslation } from '../../i18n';
import { RouteNames } from '../../navigation';
import { PageFrame, ScreenTransitions, withHeader } from '../../navigation/ui';
import { useTheme } from '../../ui';
import { CreditCardScreen } from '../credit-card/CreditCardScreen';
import { DebitOrderScreen } from '../debit-order/DebitOrderScreen';
import { BankInformationActions } from '../products/bankInformation';
import { PaymentScreen } from './PaymentScreen';
import { ProductScreen } from './ProductScreen';
import { SubscribeScreen } from './SubscribeScreen';

/**
 * Created once, outside the component: a navigator made during rendering would be a new type each
 * time, and its screens would lose their state.
 */
const SubscribeStack = createStackNavigator();

/** The dialog in which a subscription is bought. Its screens don't lead on by themselves: the flow's effects do. */
export const SubscribeStackContainer = () => {
  const { t } = useTranslation('pageTitles');
  const { top } = useSafeAreaInsets();
  const backgroundColor = useTheme().colors.productScreenBackground;
  const dispatch = useDispatch();
  // Start and end come in pairs, once for the whole stack and not for each screen. The void keeps
  // the cleanup from returning the result of dispatch.
  useEffect(() => {
    dispatch(BankInformationActions.onSubFlowStart());
    return () => void dispatch(BankInformationActions.onSubFlowEnd());
  }, [dispatch]);

  // The screen views are named by the routes' parameters.
  // biome-ignore lint/suspicious/noExplicitAny: each screen reads parameters of its own.
  const screen = (name: string, component: ComponentType<any>, title: string) => (
    <SubscribeStack.Screen component={component} name={name} options={withHeader(top, () => ({ title }))} />
  );
  const subscribeTo = `${t('Subscribe to')} ${PlatformConstants.instance.brandName}`;
  // The card style of these transitions is extended below, not replaced: the background comes last
  // in the list and wins over one set there.
  const transitions = ScreenTransitions.getCardStyleInterpolator();
  // The background is given to the container and to each card, so the same colour shows behind a
  // card as it moves. The product screen is declared first, which makes it the one that opens when
  // no other is asked for.
  return (
    <View style={{ flex: 1, backgroundColor }}>
      <SubscribeStack.Navigator
        screenLayout={PageFrame}
        screenListeners={ScreenTransitions.screenListeners}
        screenOptions={{ ...transitions, cardStyle: [transitions.cardStyle, { backgroundColor }] }}
      >
        {screen(RouteNames.SubscribeProductDialog, ProductScreen, subscribeTo)}
        {screen(RouteNames.SubscribeDialogStart, SubscribeScreen, subscribeTo)}
        {screen(RouteNames.SubscribePaymentDialog, PaymentScreen, t('Payment'))}
        {screen(RouteNames.SubscribeCreditCardDialog, CreditCardScreen, t('Credit / Debit Card'))}
        {screen(RouteNames.SubscribeDebitOrderDialog, DebitOrderScreen, t('Debit Order'))}
      </SubscribeStack.Navigator>
    </View>
  );
};
