/*
 * Holds the catalogue and the progress of the promo code checks for the subscription screens. An
 * action such as loadProducts starts a request, and the epics follow it with a success or failure
 * action that fills in the result. The success reducers leave errorMessage alone, so they count on
 * loadProducts and validatePromotion having cleared it beforehand.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MadeBy } from '../../core';
import type { Products } from './products';
import type { Promotion, PromotionCode, PromotionValidation } from './promotions';

export const SubscriptionTypes = { STATE_KEY: 'subscriptions' } as const;

/** The subscription screens keep a catalogue of their own. A message is null until there is a failure. */
interface Slice {
  orvoProducts: Products & { errorMessage: string | null };
  promotions: Partial<PromotionCode> & {
    errorMessage: string | null;
    isEligible: boolean;
    isValidated: boolean;
    validatedPromotion?: Promotion;
  };
}

const initialState: Slice = {
  orvoProducts: { products: [], features: [], errorMessage: null },
  promotions: { errorMessage: null, isEligible: false, isValidated: false },
};

export const SubscriptionState = { initialState };

type Failed = PayloadAction<{ errorMessage: string }>;

export const { actions: SubscriptionActions, reducer: SubscriptionReducer } = createSlice({
  name: SubscriptionTypes.STATE_KEY,
  initialState,
  reducers: {
    loadProducts: (state: Slice) => {
      // Immer copies on write, so later changes to this draft leave the shared initialState object
      // as it was.
      state.orvoProducts = initialState.orvoProducts;
    },
    // Works by setting properties on the nested draft. Assigning to the destructured name itself
    // would rebind a local variable and change no state.
    loadProductsSuccess: ({ orvoProducts }: Slice, { payload }: PayloadAction<Partial<Products>>) => {
      orvoProducts.products = payload.products ?? [];
      orvoProducts.features = payload.features ?? [];
    },
    // Drops the plans along with setting the message. A failure may come without a text, so
    // compare errorMessage with null and don't test it for truth.
    loadProductsFailure: (state: Slice, { payload }: Failed) => {
      state.orvoProducts = { ...initialState.orvoProducts, errorMessage: payload.errorMessage ?? '' };
    },

    // Starts over: earlier eligibility, promotion and message all go, and the code under check is
    // kept.
    validatePromotion: (state: Slice, { payload: { promoCode, paymentTypeId } }: PayloadAction<PromotionCode>) => {
      state.promotions = { ...initialState.promotions, promoCode, paymentTypeId };
    },
    // A code refused by the server lands here too, leaving isValidated false and errorMessage
    // null.
    validatePromotionSuccess: ({ promotions }: Slice, { payload }: PayloadAction<PromotionValidation>) => {
      promotions.isValidated = payload.success;
      promotions.validatedPromotion = payload.promotion;
    },
    validatePromotionFailure: ({ promotions }: Slice, { payload }: Failed) => {
      promotions.isValidated = false;
      promotions.errorMessage = payload.errorMessage;
    },

    // Changes no state. The action exists to start the epic, and the typed parameter gives its
    // creator a payload.
    validateUserPromotion: (_state: Slice, _action: PayloadAction<PromotionCode>) => {},
    // Replaces the promotion that validatePromotion found, with undefined if this answer has none,
    // and leaves isValidated as it was.
    validateUserPromotionSuccess: ({ promotions }: Slice, { payload }: PayloadAction<PromotionValidation>) => {
      promotions.isEligible = payload.success;
      promotions.validatedPromotion = payload.promotion;
    },
    validateUserPromotionFailure: ({ promotions }: Slice, { payload }: Failed) => {
      promotions.errorMessage = payload.errorMessage;
    },
  },
});

/**
 * The key below is written by hand and has to match SubscriptionTypes.STATE_KEY, under which the
 * module registers the reducer.
 */
declare module '../../core/types' {
  interface RootState {
    subscriptions: Slice;
  }
  interface Actions {
    frameworkSubscriptions: MadeBy<typeof SubscriptionActions>;
  }
}
