import { act, fireEvent, screen } from '@testing-library/react-native';
import { catalogue } from '../../../services/local/billing/catalogue';
import { network, wait } from '../../../start/testing';
import { AppFeatures } from '../../core/config';
import { navigateComplete, RouteActions } from '../../navigation';
import { PickerActions, type PickerName } from '../../ui/picker';
import { Pickers } from '../components/dropdownItems';
import { editCreditCardSuccess } from '../credit-card/actions';
import { editDebitOrder } from '../debit-order/actions';
import { EditDebitOrderScreen } from '../debit-order/EditDebitOrderScreen';
import { updateSubscription } from '../flow/actions';
import { CATALOGUE, type Shop, startShop } from '../testing';
import { MyZentoraSubscriptionScreen } from './MyZentoraSubscriptionScreen';
import { bodiesSent, SUMMARY, startAccount, summary } from './testing';

afterEach(() => jest.restoreAllMocks());

const UPDATE = 'POST /v1/subscription/account/updatepaymentinfo';
const CHANGED = 'Your payment method has successfully been updated.';
const NOT_CHANGED = 'There was an error updating your payment method.';
const card = editCreditCardSuccess({ billingCycleDay: 1, defaultPaymentMethodId: 'card-1', zuoraResponse: {} });

describe('a new card', () => {
  test.each([
    ['is taken', { success: true }, CHANGED, 'zq_subscribed'],
    ['is refused', { success: false }, NOT_CHANGED, 'zq_subscribed'],
    ['gets an empty answer', '', NOT_CHANGED, 'zq_subscribed'],
    ['is taken during a pause', { success: true }, CHANGED, 'zq_suspended'],
  ])('that %s leads back to fresh details', async (_, data, words, claim) => {
    const shop = await startAccount(summary(), { reader: { [claim]: 'true' } });
    network.answer(UPDATE, { data });
    shop.dispatch(card);
    await wait();
    expect(bodiesSent(/updatepaymentinfo/)).toEqual([
      {
        subscriptionNumber: 'A-S001',
        subscriptionStatus: 'Active',
        defaultPaymentMethod: { paywallId: 2, defaultPaymentMethodId: 'card-1' },
      },
    ]);
    expect(shop.told()).toEqual([words]);
    expect(shop.payloadsOf('navigation/NAVIGATE')).toMatchObject([
      { route: 'app/MyZentoraSubscription', options: { requiredClaims: [claim] } },
    ]);
    expect(network.calls(/getaccountsummary/)).toHaveLength(2);
  });

  test.each([[{ status: 500 }], ['no connection' as const]])('that meets %j gets a new form', async (answer) => {
    const shop = await startAccount();
    network.answer(UPDATE, answer);
    shop.dispatch(card);
    await wait();
    expect([shop.told(), shop.routes()]).toEqual([[NOT_CHANGED], []]);
    expect(network.calls(/getrsasignature/)).toHaveLength(1);
  });
});

describe('new bank details', () => {
  const choose = (shop: Shop, pickerName: PickerName, index: number) =>
    act(() => void shop.dispatch(PickerActions.selectIndexFromPicker({ index, pickerName })));

  const openForm = async (shop: Shop) => {
    const debitPaymentGateWayMap = { abbrName: 'ZENTORA', doPaymentGateway: 'Partner' };
    network.answer(/getdebitpaymentgatewaymaps/, { data: { success: true, debitPaymentGateWayMap } });
    shop.dispatch(editDebitOrder());
    shop.renderScreen(EditDebitOrderScreen);
    await wait();
    choose(shop, Pickers.Bank, 0);
    const typed = { Initials: 'R', 'First name': 'Riaan', Surname: 'Smit', 'Account Number': '77001199' };
    for (const [field, text] of Object.entries(typed)) fireEvent.changeText(screen.getByPlaceholderText(field), text);
  };
  const agree = async () => {
    fireEvent.press(screen.getByText('Agree and update'));
    await wait();
  };

  test.each([
    ['plan-monthly-web', 99],
    ['plan-founders', 75],
  ])('go with the day and the amount of %s, whatever was chosen before', async (productRatePlanId, productCharge) => {
    const shop = await startAccount(summary({ ratePlans: { productRatePlanId }, price: productCharge }));
    const terms = { billingCycleDay: 26, paymentFrequency: 'month', productCharge };
    shop.dispatch(updateSubscription({ ratePlanId: 'plan-yearly' }));
    choose(shop, Pickers.BillingDate, 2);
    await openForm(shop);
    expect(screen.queryByText(/R990|Billing Day/)).toBeNull();
    expect(screen.getByText(`R${productCharge} / month.`)).toBeTruthy();
    await agree();
    const holder = { initials: 'R', firstName: 'Riaan', lastName: 'Smit' };
    const account = { accountType: 'savings', accountNumber: '77001199', branchCode: '900101' };
    expect(bodiesSent(/updatepaymentinfo/)).toEqual([
      expect.objectContaining({
        debitOrderDetails: { paywallId: 2, reference: 'A001', ...holder, ...account, ...terms },
      }),
    ]);
  });

  test('can be sent again after a failure, which keeps the account number nowhere', async () => {
    const shop = await startAccount();
    await openForm(shop);
    const held = network.hold(UPDATE);
    await agree();
    await agree();
    expect(held).toHaveLength(1);
    await held[0]?.answer({ status: 500 });
    await wait();
    expect(shop.told()).toEqual([NOT_CHANGED]);
    const logged = [console.error, console.warn].map((log) => jest.mocked(log).mock.calls);
    expect(JSON.stringify([shop.getState(), logged, shop.payloadsOf('app/UNHANDLED_ERROR')])).not.toContain('77001199');
    await agree();
    expect(held).toHaveLength(2);
  });

  test('give way to a card once for each choice, where the switch is on', async () => {
    jest.replaceProperty(AppFeatures, 'ENABLE_SWITCH_PAYMENT', true);
    const shop = await startAccount();
    await openForm(shop);
    fireEvent.press(screen.getByLabelText('Payment Method'));
    const { pickerName = '' } = shop.payloadsOf('picker/SET_UP_PICKER')[0] ?? {};
    choose(shop, pickerName, 1);
    choose(shop, pickerName, 0);
    screen.unmount();
    await openForm(shop);
    expect(shop.routes().filter((route) => /Edit/.test(route))).toEqual([
      'app/EditDebitOrderDialog',
      'app/EditCreditCardDialog',
      'app/EditDebitOrderDialog',
    ]);
  });
});

test("My Subscription asks again for a catalogue that failed, and the flow learns the subscriber's plan", async () => {
  const shop = await startShop({ reader: 'subscriber' }, { status: 500 });
  network.answer(SUMMARY, { data: summary() });
  shop.renderScreen(MyZentoraSubscriptionScreen);
  await wait();
  expect(shop.flow().ratePlanId).toBe('');
  network.answer(CATALOGUE, { data: catalogue() });
  shop.dispatch(navigateComplete(RouteActions.MyZentoraSubscription()));
  await wait();
  expect(shop.flow()).toMatchObject({ productId: 'digital', ratePlanId: 'plan-monthly-web' });
});
