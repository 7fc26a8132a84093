/*
 * Holds the action types, payload shapes and creators through which analytics records, the loaded
 * configuration and snackbars are announced. The analytics and snackbar creators take a payload,
 * and the configuration one is made without a payload type. The module declaration at the end adds
 * the resulting actions to the core's `Actions` interface.
 */
import { carrying, type MadeBy, plain } from '../../core';

export const AnalyticsActionTypes = {
  ReduxType: { EVENT: 'analytics/EVENT', SCREENVIEW: 'analytics/SCREENVIEW' },
} as const;

export type EventParameters = Record<string, string | number>;
export interface EventRecord {
  eventName: string;
  parameters: EventParameters;
}
export interface ScreenviewRecord {
  screenName: string;
  parameters: EventParameters;
}

/**
 * The type argument after each call fixes the payload type without calling the creator.
 */
export const AnalyticsActions = {
  logEvent: carrying(AnalyticsActionTypes.ReduxType.EVENT)<EventRecord>,
  logScreenview: carrying(AnalyticsActionTypes.ReduxType.SCREENVIEW)<ScreenviewRecord>,
};

export const OrvoConfigReduxTypes = { ReduxType: { ORVO_CONFIG_LOAD_COMPLETE: 'orvoConfig/LOAD_COMPLETE' } } as const;

export const OrvoConfigActions = { loadComplete: plain(OrvoConfigReduxTypes.ReduxType.ORVO_CONFIG_LOAD_COMPLETE) };

export const SnackbarActionTypes = {
  ReduxType: {
    ShowSnackbar: 'snackbar/showSnackbar',
    ShowDelayedSnackbar: 'snackbar/showDelayedSnackbar',
    ShowSnackbarWithDismiss: 'snackbar/showSnackbarWithDismiss',
  },
} as const;

/**
 * `Short` is 0, so a truthiness test can't tell it from a missing duration; compare with `===`.
 */
export const SnackbarPayloadTypes = { SnackbarDuration: { Short: 0, Long: 1, Indefinite: 2 } } as const;

export interface SnackbarPayload {
  /** Translated already. */
  text: string;
  /** A `SnackbarDuration`; short without one. */
  duration?: number;
}

export const SnackbarActions = {
  showSnackbar: carrying(SnackbarActionTypes.ReduxType.ShowSnackbar)<SnackbarPayload>,
  showDelayedSnackbar: carrying(SnackbarActionTypes.ReduxType.ShowDelayedSnackbar)<SnackbarPayload>,
  showSnackbarWithDismiss: carrying(SnackbarActionTypes.ReduxType.ShowSnackbarWithDismiss)<SnackbarPayload>,
};

declare module '../../core/types' {
  interface Actions {
    frameworkAdapters: MadeBy<typeof AnalyticsActions & typeof OrvoConfigActions & typeof SnackbarActions>;
  }
}
