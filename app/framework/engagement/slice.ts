/*
 * Keeps the reader's id and the content cards for the engagement feature. Several actions change
 * nothing here and exist so that effects can answer them; the results return through `setUserId`
 * and `getCachedContentCardsSuccess`. Cards pass the placement specification before they are
 * stored.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ContentCard } from '../../../platform/engagement';
import { READER_CHANGED } from '../../auth/reader';
import type { MadeBy, RootState } from '../../core';
import { present, StringSpecifications } from '../base/specifications';
import type { CustomEvent } from './service';

export const EngagementTypes = { STATE_KEY: 'engagement' } as const;

export const EngagementServiceTypes = {
  ContentCards: {
    Placement: { HomeBanner: 'HomeBanner' },
    TemplateName: { ImageText: 'ImageText' },
    Size: { Small: 'Small', Medium: 'Medium', Large: 'Large' },
    Theme: { Primary: 'Primary', Secondary: 'Secondary', Dark: 'Dark', Light: 'Light' },
  },
} as const;

export const EngagementDefinitions = { Event: { REGISTER_COMPLETE: 'register_complete' }, Parameter: {} } as const;

const placements: unknown[] = Object.values(EngagementServiceTypes.ContentCards.Placement);
const placement = () => present<ContentCard>((card) => Boolean(card.placement));
const recognizedPlacement = () => present<ContentCard>((card) => placements.includes(card.placement));

export const EngagemenSpecifications = {
  placement,
  recognizedPlacement,
  // A card needs a placement, and it must be one of those listed above, which today is
  // `HomeBanner` alone.
  validPlacement: () => placement().and(recognizedPlacement()),
  validUserId: StringSpecifications.notEmpty,
};

interface Slice {
  /** The reader's uid, until `getUserId` puts the SDK's device id in its place. */
  userId: string | null;
  /** By placement. */
  contentCards: Record<string, ContentCard>;
}

const engagementInitialState: Slice = { userId: null, contentCards: {} };

const setUserId = (state: Slice, { payload }: PayloadAction<{ userId: string }>) => {
  state.userId = payload.userId;
};
/**
 * It takes no action argument, so the creators made from it take no payload.
 */
const unchanged = () => {};

export const { actions: EngagementActions, reducer: EngagementReducer } = createSlice({
  name: EngagementTypes.STATE_KEY,
  initialState: engagementInitialState,
  reducers: {
    changeUser: setUserId,
    // The cards stay; only a change of reader clears them as well.
    signOut: (state: Slice) => {
      state.userId = null;
    },
    launchContentCards: unchanged,
    getCachedContentCards: unchanged,
    getCachedContentCardsSuccess: (state: Slice, { payload }: PayloadAction<{ contentCards?: ContentCard[] }>) => {
      const cards = (payload.contentCards ?? []).filter(EngagemenSpecifications.validPlacement().isSatisfiedBy);
      // The new cards replace the old ones as a whole, and the last card of a placement wins:
      // cards A and B, both for `HomeBanner`, leave `{ HomeBanner: B }`. A missing list leaves
      // `{}`.
      state.contentCards = Object.fromEntries(cards.map((card) => [card.placement, card]));
    },
    getUserId: unchanged,
    setUserId,
    // Does nothing, like `unchanged`, but its typed action gives the creator its payload.
    logCustomEvent: (_state: Slice, _action: PayloadAction<{ event: CustomEvent }>) => {},
    completeRegistrationFlow: unchanged,
  },
  // Another reader must not see the id or the cards of the one before.
  extraReducers: (builder) => builder.addCase(READER_CHANGED, () => engagementInitialState),
});

export const EngagementSelectors = {
  userId: (state: RootState) => state.engagement?.userId,
  contentCards: (state: RootState) => state.engagement?.contentCards,
};

declare module '../../core/types' {
  interface RootState {
    engagement: Slice;
  }
  interface Actions {
    engagement: MadeBy<typeof EngagementActions>;
  }
}
