import { shared } from './shared';

export interface Gift {
  /** The article by its name in addresses. */
  permatitle: string;
  expiresAt: number;
}

/** Articles that subscribers gave away, by the last part of the gift's address. Two are there from the start. */
export const giftsOf = shared(
  () =>
    new Map<string, Gift>([
      ['gift-valid', { permatitle: 'formulaone-kyalami-bid-r640-million', expiresAt: Number.POSITIVE_INFINITY }],
      ['gift-lapsed', { permatitle: 'formulaone-kyalami-bid-r640-million', expiresAt: 0 }],
    ]),
);
