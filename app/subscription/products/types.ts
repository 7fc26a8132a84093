import type { PaymentMethod, ProductCatalog } from '../../framework';

export const PRODUCTS_STATE_KEY = 'products';

export const TagType = { MONTHLY: 'monthly', SEMI_ANNUALLY: 'semi-annually', YEARLY: 'yearly' } as const;

export interface RatePlan {
  id: string;
  /** One of `TagType`. Null marks the web plan, on which a monthly plan paid by card or debit order is booked. */
  tag: string | null;
  billingPeriod: string;
  /** The reader chooses the day of the month. */
  displayBillingDate: boolean;
  description: string;
  /** "{0}" stands for the price: see `withPriceTexts`. */
  rawDescriptionText?: string;
  isFreePeriod: boolean;
  isFeatured: boolean;
  featuredText: string;
  paymentMethods: PaymentMethod[];
  /** As the reader sees it. */
  price: string;
  /** Not a number when the price can't be read. */
  priceValue: number;
  pricingText: string;
  isVisible: boolean;
}

export interface PaywallProduct {
  /** Of the monthly plan. */
  id?: string;
  features: ProductCatalog['features'];
  /** The featured ones first. */
  ratePlans: RatePlan[];
}

export interface ProductState {
  productsCatalog: Partial<ProductCatalog>;
  products: PaywallProduct[];
  /** The catalogue is there and the rules have run. */
  initialized: boolean;
  hasFailed: boolean;
}

declare module '../../core/types' {
  interface RootState {
    products: ProductState;
  }
}
