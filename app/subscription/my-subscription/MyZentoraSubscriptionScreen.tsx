/*
 * Shows a signed-in reader their subscription in two tabs, billing and invoices. On opening it
 * requests the details, and the tabs read them from the store. Once the reader's plan is known, it
 * is also written into the subscription flow, so that the payment forms start from the right plan.
 */
import { type ReactNode, useEffect, useLayoutEffect, useMemo } from 'react';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens, FirebaseScreenNames } from '../../analytics';
import { ScreenView } from '../../analytics/ui';
import { useUserId } from '../../auth';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { ProfileActions, ProfileSelectors } from '../../profile';
import { Themed, ThemeManager, useStyle } from '../../ui';
import { TabView, ThemedSafeAreaView } from '../../ui/ui';
import { updateSubscription } from '../flow/actions';
import { BankInformationActions } from '../products/bankInformation';
import { Billing } from './Billing';
import { Invoices } from './Invoices';
import { selectOwnPlan } from './selectors';

const STYLE = ThemeManager.defineComponent('MyZentoraSubscriptionScreen', {
  tabBar: { backgroundColor: Themed.Colors.primaryLight },
  tab: { flex: 1, backgroundColor: Themed.Colors.backgroundDefault },
});

/**
 * The ScreenView sits beside the content within the tab's own view, so it mounts and unmounts with
 * that view and reports the tab's own names.
 */
const counted = (tab: string, screenName: string, view: ReactNode) => (
  <>
    <ScreenView
      analyticsName={AnalyticsScreens.MY_ZENTORA_SUBSCRIPTION}
      analyticsParams={{ [AnalyticsParams.TAB]: tab, [AnalyticsParams.SCREEN_NAME]: screenName }}
    />
    {view}
  </>
);

/** The flow learns the subscriber's plan, as soon as both the summary and the catalogue are there. */
const usePlanHandOver = () => {
  const dispatch = useDispatch();
  const plan = useSelector(selectOwnPlan);
  const productId = useSelector((state) => ProfileSelectors.getBilling(state).ratePlans?.productId);
  // Runs again whenever plan is another object, and its dispatch changes the store. So
  // selectOwnPlan has to return the same object while its input is unchanged, or each update would
  // set off the next.
  useEffect(() => {
    if (plan) dispatch(updateSubscription({ productId, ratePlanId: plan.id }));
  }, [dispatch, plan, productId]);
};

const MySubscription = () => {
  const { t } = useTranslation('billing');
  const styles = useStyle(STYLE);
  const dispatch = useDispatch();
  // Before the first paint, which would show the details of the last visit.
  useLayoutEffect(() => {
    // Once per mount. A change of reader mounts the component anew and so asks again.
    dispatch(ProfileActions.requestSubscriptionDetailsAction());
    dispatch(BankInformationActions.setIsEditingSubs(true));
  }, [dispatch]);
  usePlanHandOver();

  // Keeps the same elements between renders, so React can skip both tabs when only this component
  // redraws. They are rebuilt when the translation function changes.
  const tabs = useMemo(
    () => [
      {
        title: t('BILLING'),
        onPressAnalyticsName: AnalyticsEvents.BILLING_LINK,
        view: counted('billing', FirebaseScreenNames.SUBSCRIPTION_BILLING, <Billing />),
      },
      {
        title: t('INVOICES'),
        onPressAnalyticsName: AnalyticsEvents.INVOICES_LINK,
        view: counted('invoices', FirebaseScreenNames.SUBSCRIPTION_INVOICES, <Invoices />),
      },
    ],
    [t],
  );
  return (
    <ThemedSafeAreaView>
      <TabView tabBarStyle={styles.tabBar} tabContainerStyle={styles.tab} tabs={tabs} />
    </ThemedSafeAreaView>
  );
};

/** Whoever signs in while it is open gets their own. */
export const MyZentoraSubscriptionScreen = () => {
  // The key discards the whole subtree with the former reader, including the ticked invoices.
  // Without a reader nothing mounts, so no details are requested.
  const reader = useUserId();
  return reader ? <MySubscription key={reader} /> : null;
};
