import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { deployment } from '../../../deployments';
import { links } from '../../../platform/links';
import { ANNA, network, wait } from '../../../start/testing';
import { signOut } from '../../auth';
import { MyZentoraSubscriptionScreen } from './MyZentoraSubscriptionScreen';
import { bodiesSent, paidBy, SUMMARY, startAccount, summary } from './testing';

afterEach(() => jest.restoreAllMocks());

const SORRY = 'An error has occurred, please try again later';
const CANCEL = 'Cancel my subscription';
const BOTH = ['Edit', CANCEL];

const show = async (data: object, googlePlayServices = false) => {
  const shop = await startAccount(data);
  jest.replaceProperty(globalThis, '__APP__', { ...__APP__, googlePlayServices });
  shop.renderScreen(MyZentoraSubscriptionScreen);
  await wait();
  return shop;
};
const buttons = () => BOTH.filter((label) => screen.queryByText(label));
const discount = (discountEndDate: string) => ({ discountEndDate, discountedPrice: 49, originalPrice: 109 });

test.each<[string, object, (string | RegExp)[], string[]]>([
  ['a card', {}, ['Amount: R99/Month', 'Billing date: 26th', 'ACTIVE', 'Card number: ************4242'], BOTH],
  ['a card whose number is no text', paidBy(4, { cardNumber: {} }), ['Card number:'], BOTH],
  ['a debit order', paidBy(5, { branchCode: '900101' }), ['Debit Order', 'Branch code: 900101'], BOTH],
  ['a discount', discount('2099-03-07T12:00:00'), ['Amount: R49/Month until 07/03/2099'], BOTH],
  ['a discount that is over', discount('2020-03-07'), ['Amount: R109/Month'], BOTH],
  ['a discount whose end is no date', discount('soon'), ['Amount:'], BOTH],
  ['a gift', { ...paidBy(0), subscriptionEndDate: '2099-03-07' }, ['Expires: 7 March 2099', /^Complim/], [CANCEL]],
  ['no type', paidBy(), ['Complimentary Subscription'], []],
  ['SAP', paidBy(1, { transactionId: '555' }), ['Subscriber Number: 555', /^Please contact us on \S*\d/], []],
  ['Vodacom', paidBy(2), ['Vodacom', 'Amount: R99/Month'], []],
  ['an unknown type', paidBy(9), ['ACTIVE'], []],
  ['a pause', { status: 'Suspended' }, ['PAUSED', /has been paused/], BOTH],
  ['a cancellation', { status: 'Cancelled' }, ['CANCELLED'], []],
  ['an unknown status', { status: 'Pending' }, ['Credit Card'], []],
])('the billing of %s', async (_, subscription, words, offered) => {
  await show(summary(subscription));
  for (const each of words) expect(screen.getByText(each)).toBeTruthy();
  expect(buttons()).toEqual(offered);
});

test('with Play services a card can be cancelled but not changed', async () => {
  await show(summary(), true);
  expect(buttons()).toEqual([CANCEL]);
});

test.each([
  [3, deployment.storeSubscriptions.apple],
  [6, deployment.storeSubscriptions.google],
])('both buttons of type %i open the page of its store', async (type, address) => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const opened = jest.spyOn(links, 'openOutside').mockResolvedValue(undefined);
  await show(summary(paidBy(type)), true);
  for (const label of BOTH) fireEvent.press(screen.getByText(label));
  await wait();
  expect(opened.mock.calls).toEqual([[address], [address]]);
});

test.each([
  ['fails', { status: 500 }],
  ['lacks the subscription', { data: { basicInfo: {} } }],
  ['lacks the account', { data: { subscription: {} } }],
])('a summary that %s is told, and the next opening asks again', async (_, answer) => {
  const shop = await startAccount();
  network.answer(SUMMARY, answer);
  shop.renderScreen(MyZentoraSubscriptionScreen);
  await wait();
  expect(screen.getByText(SORRY)).toBeTruthy();
  screen.unmount();
  network.answer(SUMMARY, { data: summary() });
  shop.renderScreen(MyZentoraSubscriptionScreen);
  await wait();
  expect(screen.getByText('ACTIVE')).toBeTruthy();
});

test.each(['ben@readers.test', ANNA])('signing in over a former reader’s page, %s sees their own', async (next) => {
  const shop = await show(summary());
  shop.dispatch(signOut());
  await wait(1000);
  expect(screen.queryByText('ACTIVE')).toBeNull();
  network.answer(SUMMARY, { data: summary({ price: 49 }) });
  await shop.signIn('subscriber', next);
  expect(screen.getByText('Amount: R49/Month')).toBeTruthy();
});

test('the ticked invoices are mailed, and what cannot be read of one is left out', async () => {
  const invoice = { invoiceDate: '2026-03-02', dueDate: '2026-03-09', amount: '99.5' };
  await show(
    summary({}, [
      { ...invoice, id: 1, invoiceNumber: 'A', paid: false },
      { ...invoice, id: 2, invoiceNumber: 'B', paid: true, amount: '120' },
      { id: 3, invoiceNumber: 'C', paid: false, invoiceDate: 'soon', amount: 'much' },
      { id: 4, invoiceNumber: 'D', paid: true, invoiceDate: null, amount: '' },
      null,
    ]),
  );
  const press = (...labels: string[]) => {
    for (const label of labels) fireEvent.press(screen.getByText(label));
  };
  press('INVOICES', 'Email invoices');
  const shown = screen.getAllByText(/DATE|^R\S+$|\d{4}|Invalid/i).map(({ children }) => children.join(''));
  expect(shown).toEqual([
    ...['MARCH 2026', 'DUE DATE: 09 MARCH 2026', 'R99.50'],
    ...['MARCH 2026', 'BILLING DATE: 02 MARCH 2026', 'R120.00'],
  ]);

  press('ID: #A', 'ID: #B', 'ID: #C', 'ID: #B', 'Email invoices');
  await wait();
  expect(bodiesSent(/emailinvoices/)).toEqual([{ invoiceIds: ['1', '3'], paywallId: 2 }]);
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(2);
  press('BILLING', 'INVOICES');
  expect(screen.queryByRole('checkbox', { checked: true })).toBeNull();
});
