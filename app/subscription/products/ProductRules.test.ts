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
    { ...year, allowedPaymentMethods: ['DebitOrder'] },
    web,
    { ...monthly, allowedPaymentMethods: ['CreditCard'] },
  ];
  const shop = await startShop({}, { data: { features: [], ratePlans } });
  expect(getProducts(shop.getState()).ratePlans.map((plan) => [plan.id, plan.paymentMethods, plan.priceValue])).toEqual(
    [
      ['plan-monthly', ['CreditCard', 'DebitOrder'], 99],
      ['plan-yearly', ['DebitOrder'], 990],
      ['plan-monthly-web', ['CreditCard', 'DebitOrder'], 99],
    ],
  );
});

test.each<[unknown, string, number]>([
  ['R1 089', 'R1 089', 1089],
  ['R1\u00a0234\u00a0567.50', 'R1\u00a0234\u00a0567.50', 1234567.5],
  ['R1,200', 'R1,200', 1200],
  ['R99,00', 'R99,00', Number.NaN],
  [99, 'R99', 99],
  [null, '', Number.NaN],
])('a price of %j reads "%s" and charges %d', async (displayPriceText, price, priceValue) => {
  const [monthly] = catalogue().ratePlans;
  const ratePlans = [null, 'plan', { ...monthly, displayPriceText, allowedPaymentMethods: {} }];
  const shop = await startShop({}, { data: { features: [null, { name: 'Games' }], ratePlans } });
  expect(getProducts(shop.getState())).toMatchObject({
    features: [{ name: 'Games' }],
    ratePlans: [{ id: 'plan-monthly', price, priceValue }],
  });
});

test.each([
  ['no record', '<html>', true],
  ['a record of plans', { ratePlans: { monthly: {} } }, true],
  ['no plan among them', { ratePlans: [null, {}] }, true],
  ['no plans at all', { ratePlans: [] }, false],
])('a catalogue that has %s: failed or not', async (_, data, hasFailed) => {
  const shop = await startShop({}, { data });
  expect(shop.getState().products).toMatchObject({ hasFailed, initialized: !hasFailed });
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

test('a debit day without a name of its own is "the specified day" of the mandate', () => {
  expect(`the ${getBillCycleDay(12)} of each month`).toBe('the specified day of each month');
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
