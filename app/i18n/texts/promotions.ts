/*
 * Afrikaans wording for promotion codes: entering one, the reasons for refusing it, and the price
 * offered.
 */
import type { Texts } from './types';

/**
 * The offer takes three values by name: interval is the number of months at priceWithCurrency, and
 * originalPriceWithCurrency is what applies after them. A name changed on one side only would
 * leave its value out.
 */
export default {
  Continue: 'Gaan voort',
  'Could not apply promo code': 'Kon nie promosiekode toepas nie',
  'Have a promo code?': "Het jy 'n promosiekode?",
  'Invalid or expired promo code.': 'Ongeldige of vervalde promosiekode.',
  'LIMITED TIME OFFER': 'BEPERKTE AANBOD',
  month: 'maand',
  'My promo code': 'My promosiekode',
  "Oops, you're not eligible for this promotion.": 'Oeps, jy kom nie in aanmerking vir hierdie promosie nie',
  'Pay {{priceWithCurrency}} for {{interval}} months, then {{originalPriceWithCurrency}} thereafter':
    'Betaal {{priceWithCurrency}} vir {{interval}} maande, daarna {{originalPriceWithCurrency}} thereafter',
  'Promo code': 'Promosiekode',
  'To redeem your offer, type in the promo code below': 'Tik dit asseblief hieronder in',
  'Was {{originalPriceWithCurrency}}, now': 'Was {{originalPriceWithCurrency}}, now',
} satisfies Texts;
