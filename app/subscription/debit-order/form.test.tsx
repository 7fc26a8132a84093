/*
 * Drives the debit order screen against a local shop and canned network answers, and checks what
 * is shown and what is sent. openForm prepares the answers and renders, fillIn and choose play the
 * reader, and agree presses the button and returns the captured bodies. The cases cover the
 * billing day, broken or late bank information, a missing plan or price, and a change of reader.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { catalogue } from '../../../services/local/billing/catalogue';
import { bankInformation } from '../../../services/local/billing/tables';
import { network, wait } from '../../../start/testing';
import { signOut } from '../../auth';
import { PickerActions } from '../../ui/picker';
import { Pickers } from '../components/dropdownItems';
import { debitOrderSelected, updateSubscription } from '../flow/actions';
import { bodiesSent } from '../my-subscription/testing';
import { BankInformationActions } from '../products/bankInformation';
import { type Shop, startShop } from '../testing';
import { DebitOrderScreen } from './DebitOrderScreen';

afterEach(() => jest.restoreAllMocks());

const SORRY = "We're sorry, but something went wrong.";
/**
 * Has no companyName, which the gateway epic accepts.
 */
const debitPaymentGateWayMap = { abbrName: 'ZENTORA', doPaymentGateway: 'Partner' };

/**
 * The overrides in `plan` go onto every rate plan of the catalogue, so they hold whichever one is
 * chosen. Both answers are registered before the dispatches and the render that lead to the
 * requests.
 */
const openForm = async (banking: object = {}, plan: object = {}, ratePlanId = 'plan-monthly') => {
  const { ratePlans, ...rest } = catalogue();
  const shop = await startShop(undefined, {
    data: { ...rest, ratePlans: ratePlans.map((each) => ({ ...each, ...plan })) },
  });
  network.answer('GET /v1/bankinformation', { data: { ...bankInformation, ...banking } });
  network.answer(/getdebitpaymentgatewaymaps/, { data: { success: true, debitPaymentGateWayMap } });
  shop.dispatch(updateSubscription({ ratePlanId, paymentMethod: 'DebitOrder', accountNumber: 'A1' }));
  shop.dispatch(debitOrderSelected());
  shop.renderScreen(DebitOrderScreen);
  await wait();
  return shop;
};

/**
 * Dispatches the index directly instead of pressing an item, so a test can also pick one that lies
 * beyond the list.
 */
const choose = (shop: Shop, pickerName: Pickers, index: number) =>
  act(() => void shop.dispatch(PickerActions.selectIndexFromPicker({ index, pickerName })));
/**
 * Leaves the branch code, account type and billing day alone, so what is sent for these comes from
 * the chosen bank and the defaults unless a test sets them.
 */
const fillIn = (shop: Shop) => {
  choose(shop, Pickers.Bank, 0);
  const typed = { Initials: 'A', 'First name': 'Anna', Surname: 'Smit', 'Account Number': '62001234567' };
  for (const [field, text] of Object.entries(typed)) fireEvent.changeText(screen.getByPlaceholderText(field), text);
};
/**
 * Gives an empty list when the press led to no capture request.
 */
const agree = async () => {
  fireEvent.press(screen.getByText('Agree and pay'));
  await wait();
  return bodiesSent(/capturedebitorderdetails/);
};

test.each([
  ['4th', undefined, 4],
  ['16th', 1, 16],
  // Chosen from a longer list.
  ['4th', 4, 4],
])('the day that shows, the %s, is agreed to and sent', async (shown, chosen, billingCycleDay) => {
  // The slice leaves three days, at indexes 0 to 2. No choice gives the first, the 4th; index 1
  // gives the 16th; index 4 is past the end and falls back to the first.
  const shop = await openForm({ billingCycleDays: bankInformation.billingCycleDays.slice(1, 4) });
  if (chosen !== undefined) choose(shop, Pickers.BillingDate, chosen);
  fillIn(shop);
  expect(screen.getByLabelText(`Billing Day: ${shown}`)).toBeTruthy();
  // In the box and in the mandate.
  expect(screen.getAllByText(shown)).toHaveLength(2);
  // Matching against a list of one also proves that a single request went out.
  expect(await agree()).toMatchObject([{ billingCycleDay, paymentFrequency: 'month', productCharge: 99 }]);
});

// Of the banks only the second can be used, and its numeric code is sent as text. The day whose
// key is the string "1" is passed over, so the 16th becomes the first on offer.
test('bank information that is partly broken offers what can be read', async () => {
  const banks = [null, { key: 'Baobab Bank', value: 900101 }, { value: '900202' }];
  const days = [{ key: '1', value: '1st' }, null, { key: 16, value: '16th' }];
  const shop = await openForm({ banks, accountTypes: ['Savings', null, {}], billingCycleDays: days });
  fillIn(shop);
  expect(await agree()).toMatchObject([{ branchCode: '900101', accountType: 'savings', billingCycleDay: 16 }]);

  // Here the lists themselves have the wrong shape: an object, a string and null. The form must
  // still render.
  screen.unmount();
  network.answer('GET /v1/bankinformation', { data: { banks: {}, accountTypes: 'Savings', billingCycleDays: null } });
  shop.renderScreen(DebitOrderScreen);
  await wait();
  expect(screen.getByPlaceholderText('Initials')).toBeTruthy();
});

test("late bank information leaves the reader's bank and branch code", async () => {
  const shop = await openForm();
  fireEvent.press(screen.getByLabelText('Bank Name'));
  fillIn(shop);
  fireEvent.changeText(screen.getByPlaceholderText('Branch Code'), '123456');
  const arrives = (fresh: object) => {
    // The clone has equal contents but new identities, as a fresh answer would, so keeping the
    // choice can't depend on comparing objects.
    const information = structuredClone({ ...bankInformation, ...fresh });
    act(() => void shop.dispatch(BankInformationActions.loadBankingInformationComplete(information)));
  };
  arrives({});
  expect(screen.getByPlaceholderText('Branch Code')).toHaveDisplayValue('123456');
  // A bank put in front moves the chosen one from index 0 to 1. The choice has to follow the bank,
  // and the typed code must outlast the move.
  arrives({ banks: [{ key: 'Acacia Bank', value: '900001' }, ...bankInformation.banks] });
  expect(screen.getByPlaceholderText('Branch Code')).toHaveDisplayValue('123456');
  expect(screen.getByLabelText('Bank Name Baobab Bank')).toBeTruthy();
  arrives({ billingCycleDays: [] });
  expect(screen.getByLabelText('Billing Day: 1st')).toBeTruthy();
});

test("a price that can't be read shows the error view", async () => {
  await openForm({}, { displayPriceText: 'R99,00' });
  expect(screen.getByText(SORRY)).toBeTruthy();
});

// The empty rate plan id leaves the screen without a plan, so the form with its button isn't
// rendered. The apology is looked for after a further wait.
test('nothing is sent while no mandate shows', async () => {
  await openForm({}, {}, '');
  expect(screen.queryByText('Agree and pay')).toBeNull();
  await wait(5000);
  expect(screen.getByText(SORRY)).toBeTruthy();
});

test("the next reader finds nothing of the last one's bank", async () => {
  const shop = await openForm();
  fillIn(shop);
  // Neither choice is a default, so anything left over would show up against the "Savings" and
  // "1st" expected below.
  choose(shop, Pickers.AccountType, 1);
  choose(shop, Pickers.BillingDate, 2);
  shop.dispatch(signOut());
  await wait(2000);
  await shop.signIn('registered', 'ben@readers.test');
  for (const field of ['Initials', 'Surname', 'Branch Code', 'Account Number'])
    expect(screen.getByPlaceholderText(field)).toHaveDisplayValue('');
  // What is sent without a choice shows, too.
  for (const label of ['Bank Name', 'Account Type Savings', 'Billing Day: 1st'])
    expect(screen.getByLabelText(label)).toBeTruthy();
  fillIn(shop);
  // Nor their account with us. The payment screen, to which the sign-in leads back, fetches Ben's own.
  expect(await agree()).toEqual([]);
  // With a reference in place the same filled form goes through, and the one body sent carries the
  // new reader's account and the default choices.
  act(() => void shop.dispatch(updateSubscription({ accountNumber: 'B1' })));
  expect(await agree()).toMatchObject([{ reference: 'B1', accountType: 'savings', billingCycleDay: 1 }]);
});
