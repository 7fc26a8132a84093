import { createSelector } from '@reduxjs/toolkit';
import { ConfigSelectors } from '../../core/config';
import type { RootState } from '../../core/types';
import type { PushTopic } from '../pushSettings';
import { type PushPreferences, STATE_KEY } from './actions';

const isTopic = (entry: PushTopic) => entry?.type !== 'header' && typeof entry?.id === 'string' && entry.id !== '';

const getEntries = (state: RootState) => {
  const entries = ConfigSelectors.getPushConfig(state)?.subscriptions;
  return Array.isArray(entries) ? entries : undefined;
};

export const getPushPreferences = (state: RootState) => state[STATE_KEY].pushPreferences;

/** Of every configured topic, hidden ones too: the reader's choice, or else the configuration's. */
export const getUserPushSubscriptions = createSelector(
  [getEntries, getPushPreferences],
  (entries, choices): PushPreferences | undefined =>
    entries &&
    Object.fromEntries(
      entries
        .filter(isTopic)
        .map(({ id, autoOptIn }) => [id, (Object.hasOwn(choices, id) ? choices[id] : autoOptIn) === true]),
    ),
);

/** The topics and headings of My Alerts. */
export const getVisiblePushSubscriptions = createSelector([getEntries], (entries = []) =>
  entries.filter((entry) => (isTopic(entry) || entry?.type === 'header') && entry.hidden !== true),
);

export const PushSelectors = {
  /** The id under which the push service knows this device; empty until it has registered. */
  getPushwooshHWID: (state: RootState) => state[STATE_KEY]?.hwid ?? '',
  getPushwooshToken: (state: RootState) => state[STATE_KEY].pushToken,
  getPushPreferences,
  getUserPushSubscriptions,
  getVisiblePushSubscriptions,
};
