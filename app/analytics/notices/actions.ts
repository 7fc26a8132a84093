/*
 * Names the messages that carry the start-up check for a notice from step to step, and builds
 * their creators. The check goes from CHECK_INFO_MODAL_DISPLAY through DISPLAY_INFO_MODAL_REQUIRED
 * and INFO_MODAL_RULES_ACTIONS to INFO_MODAL_RULES_ACTIONS_SUCCESS, and then to one of the two
 * SELECT types. The chosen notice travels in SELECT_INFO_MODAL_SUCCESS, from which the reducer
 * stores it and an epic opens its route.
 */
import { carrying, plain } from '../../core';
import type { InfoModalRecord } from '../../core/config';
import type { Action, MadeBy } from '../../core/types';

/**
 * Must equal the key that the slice declares in RootState, since the selectors read the state
 * through it.
 */
export const STATE_KEY = 'infoModal';

export const InfoModalTypes = {
  CHECK_INFO_MODAL_DISPLAY: 'infoModal/CHECK_INFO_MODAL_DISPLAY',
  DISPLAY_INFO_MODAL_REQUIRED: 'infoModal/DISPLAY_INFO_MODAL_REQUIRED',
  INFO_MODAL_RULES_ACTIONS: 'infoModal/INFO_MODAL_RULES_ACTIONS',
  INFO_MODAL_RULES_ACTIONS_SUCCESS: 'infoModal/INFO_MODAL_RULES_ACTIONS_SUCCESS',
  SELECT_INFO_MODAL_SUCCESS: 'infoModal/SELECT_INFO_MODAL_SUCCESS',
  SELECT_INFO_MODAL_FAILED: 'infoModal/SELECT_INFO_MODAL_FAILED',
} as const;

/** What to dispatch before the rules are tested, and the actions whose types say that the data has arrived. */
export interface RulesActions {
  fetchingStart: Action[];
  fetchingComplete: Action[];
}

export const InfoModalActions = {
  checkInfoModalDisplayAction: plain(InfoModalTypes.CHECK_INFO_MODAL_DISPLAY),
  displayInfoModalRequiredAction: plain(InfoModalTypes.DISPLAY_INFO_MODAL_REQUIRED),
  infoModalRulesActions: carrying(InfoModalTypes.INFO_MODAL_RULES_ACTIONS)<RulesActions>,
  infoModalRulesActionsSuccess: plain(InfoModalTypes.INFO_MODAL_RULES_ACTIONS_SUCCESS),
  selectInfoModalSuccessAction: carrying(InfoModalTypes.SELECT_INFO_MODAL_SUCCESS)<InfoModalRecord>,
  selectInfoModalFailedAction: plain(InfoModalTypes.SELECT_INFO_MODAL_FAILED),
};

declare module '../../core/types' {
  interface Actions {
    infoModal: MadeBy<typeof InfoModalActions>;
  }
}
