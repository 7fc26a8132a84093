/*
 * Holds the plans and promotions on sale and shapes them into the answer that the app reads.
 * `plans` is the one source of prices: `catalogue` derives both the rate plans for display and the
 * product's charges from it, while purchase.ts checks orders against `findPlan` and `promotions`.
 * Promotions refer to a plan by its id and repeat its price of 99, so a change to the monthly plan
 * has to be carried over to them by hand.
 */
import type { CatalogueRatePlan, ProductCatalog, Promotion } from '../../subscription';

interface Plan {
  id: string;
  /**
   * Null keeps a plan from being featured, since `ratePlan` looks for the tag "monthly".
   */
  tag: string | null;
  /** Reads after a price: "R99 / Month". */
  term: string;
  period: 'Month' | 'Semi-Annual' | 'Year';
  months: number;
  price: number;
  /**
   * Completes the sentence "Billed at R549 every six months".
   */
  billed: string;
  /**
   * Compared with paying monthly, rounded down: six months cost 6 × 99 = 594, so 549 saves 7.6%,
   * and a year costs 1188, so 990 saves 16.7%.
   */
  saving: string;
}

export const PRODUCT_ID = 'product-zentora-digital';

export const plans: Plan[] = [
  {
    id: 'plan-monthly',
    tag: 'monthly',
    term: 'Month',
    period: 'Month',
    months: 1,
    price: 99,
    billed: 'every month',
    saving: '',
  },
  {
    id: 'plan-semi-annual',
    tag: 'semi-annually',
    term: '6 months',
    period: 'Semi-Annual',
    months: 6,
    price: 549,
    billed: 'every six months',
    saving: 'Save 7%',
  },
  {
    id: 'plan-yearly',
    tag: 'yearly',
    term: 'Year',
    period: 'Year',
    months: 12,
    price: 990,
    billed: 'once a year',
    saving: 'Save 16%',
  },
  // Subscribed in place of the monthly plan when it is paid by card or debit order.
  {
    id: 'plan-monthly-web',
    tag: null,
    term: 'Month',
    period: 'Month',
    months: 1,
    price: 99,
    billed: 'every month, by card or debit order',
    saving: 'As on the website',
  },
];

/**
 * Gives undefined for an unknown id, which callers use to test whether a plan exists.
 */
export const findPlan = (id: string) => plans.find((plan) => plan.id === id);

/**
 * The raw description keeps "{0}" where the price belongs, while the other one has it filled in.
 * The web plan shares the term "Month", so it displays a billing date too, but its null tag leaves
 * it unfeatured.
 */
const ratePlan = ({ id, tag, term, price, billed, saving }: Plan): CatalogueRatePlan => ({
  ratePlanId: id,
  tag,
  termText: term,
  descriptionText: `Billed at R${price} ${billed}`,
  rawDescriptionText: `Billed at {0} ${billed}`,
  displayPriceText: `R${price}`,
  pricingText: saving,
  featuredText: tag === 'monthly' ? 'Most popular' : '',
  isFeatured: tag === 'monthly',
  isFreePeriod: false,
  displayBillingDate: term === 'Month',
  allowedPaymentMethods: ['CreditCard', 'DebitOrder'],
});

const features = [
  'Every article, without limits',
  'Listen to articles read aloud',
  'Share five subscriber articles a month',
  'Magazines and newspapers as e-editions',
  'Join the conversation in the comments',
  'Crosswords, sudoku and the weekly quiz',
  'Newsletters for subscribers only',
];

/** Plans that can be paid in one of the given ways; all plans when none is given. */
export function catalogue(methods: string[] = [], ratePlanId?: string): ProductCatalog {
  // The id is compared before the mapping, which renames it to `ratePlanId`. One shared payment
  // method is enough for a plan to stay.
  const offered = plans
    .filter(({ id }) => !ratePlanId || id === ratePlanId)
    .map(ratePlan)
    .filter((plan) => !methods.length || plan.allowedPaymentMethods.some((method) => methods.includes(method)));
  // The filters narrow `ratePlans` alone. Asked for "plan-yearly", the answer has one rate plan,
  // but the product still lists the four plans with their charges.
  return {
    features: features.map((name) => ({ name })),
    ratePlans: offered,
    products: [
      {
        id: PRODUCT_ID,
        name: 'Zentora Digital',
        productRatePlans: plans.map(({ id, term, period, price }) => ({
          id,
          name: term,
          productRatePlanCharges: [{ model: 'FlatFee', billingPeriod: period, price }],
        })),
      },
    ],
  };
}

/** "welcome29" is for readers who never subscribed before. */
export const promotions: Promotion[] = [
  { promoCode: 'summer49', name: 'Three months for half the price', displayPrice: 49 },
  { promoCode: 'welcome29', name: 'A warm welcome', displayPrice: 29 },
].map(({ promoCode, name, displayPrice }) => ({
  id: `promotion-${promoCode}`,
  promoCode,
  name,
  ratePlanId: 'plan-monthly',
  discountType: 'FixedAmount',
  price: displayPrice,
  displayPrice,
  originalPrice: 99,
  originalDisplayPrice: 99,
  monthlyDuration: 3,
  redemptionsLimit: 10_000,
  startDate: '2020-01-01T00:00:00+02:00',
  endDate: '2099-12-31T23:59:59+02:00',
  isActive: true,
}));
