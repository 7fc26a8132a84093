import { catalogue } from '../../../services/local/billing/catalogue';
import { i18n } from '../../i18n';
import { getBillCycleDay, validators } from '../debit-order/validators';
import { startShop } from '../testing';
import { getBillingMapData } from './billing';
import { getProducts } from './selectors';

afterEach(() => jest.restoreAllMocks());

test('featured plans come first, the monthly one takes every way to pay, and one without any is dropped', async () => {
  const [monthly, halfYear, year, web] = catalogue().ratePlans;
  const ratePlans = [
    { ...halfYear, allowedPaymentMethods: [] },
    { ...year, allowedPaymentMethods: ['DebitOrder'], displayPriceText: 'R1,200' },
    web,
    { ...monthly, allowedPaymentMethods: ['CreditCard'] },
  ];
  const shop = await startShop({}, { data: { features: [], ratePlans } });
  expect(getProducts(shop.getState()).ratePlans.map((plan) => [plan.id, plan.paymentMethods, plan.priceValue])).toEqual(
    [
      ['plan-monthly', ['CreditCard', 'DebitOrder'], 99],
      ['plan-yearly', ['DebitOrder'], Number.NaN],
      ['plan-monthly-web', ['CreditCard', 'DebitOrder'], 99],
    ],
  );
});

test.each([
  ['period', 'Semi-Annually', 'Semi-Annually'],
  ['period', 'MONTH', 'Month'],
  ['dates', 'day-12', '12th'],
  ['dates', 'day-23', '23rd'],
  ['dates', 'day-32', ''],
  ['types', 'paymenttype-5', 'Debit Order'],
  ['status', 'Active', ''],
  ['status', 'constructor', ''],
] as const)('the label of %s %s is "%s"', (kind, value, label) => {
  expect(getBillingMapData(kind, value)).toBe(label);
});

test('labels follow the language', async () => {
  await i18n.changeLanguage('af');
  expect([getBillingMapData('status', 'suspended'), getBillCycleDay(29)]).toEqual(['ONDERBREEK', '31ste']);
  await i18n.changeLanguage('en');
});

test.each([
  ['validateInitials', ' AB ', 'AB', /^$/],
  ['validateInitials', 'ABCDEF', 'ABCDEF', /longer than 5/],
  ['validateSurname', '  ', '', /enter your surname/],
  ['validateBankAccountNumber', '1234 5678 9012', '123456789012', /^$/],
  ['validateBankAccountNumber', '12-34', '12-34', /only contain digits/],
  ['validateBankAccountNumber', '1'.repeat(19), '1'.repeat(19), /longer than 18/],
] as const)('%s of "%s"', (name, input, validatedValue, message) => {
  expect(validators[name](input)).toMatchObject({ validatedValue, message: expect.stringMatching(message) });
});
