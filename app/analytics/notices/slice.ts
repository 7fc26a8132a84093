/*
 * Keeps the notice on show and those already chosen. A single action changes both, so the current
 * notice is also the last entry of the seen list.
 */
import type { InfoModalRecord } from '../../core/config';
import type { KnownAction } from '../../core/types';
import { InfoModalTypes } from './actions';

export interface InfoModalState {
  currentInfoModal: Partial<InfoModalRecord>;
  /** A notice counts as seen from the moment it is chosen. */
  seenInfoModals: InfoModalRecord[];
}

declare module '../../core/types' {
  interface RootState {
    infoModal: InfoModalState;
  }
}

const initialState: InfoModalState = { currentInfoModal: {}, seenInfoModals: [] };

/**
 * Builds a new array instead of pushing, so the earlier state stays intact. Duplicates aren't
 * checked for here, as the selector offers unseen notices only.
 */
const setCurrentInfoModalAction = (state: InfoModalState, modal: InfoModalRecord): InfoModalState => ({
  currentInfoModal: modal,
  seenInfoModals: [...state.seenInfoModals, modal],
});

export const infoModalReducer = (state = initialState, action: KnownAction): InfoModalState =>
  action.type === InfoModalTypes.SELECT_INFO_MODAL_SUCCESS ? setCurrentInfoModalAction(state, action.payload) : state;
