/*
 * Works out which configured notices are unseen, what must be fetched before their rules can be
 * tested, and which notice is the first to fit. The configuration and the stored list are checked
 * for odd entries, not taken at their word. Nothing is changed here: a notice becomes seen when
 * the reducer handles its selection.
 */
import { getUser } from '../../auth/reader';
import { ConfigSelectors, type InfoModalRecord } from '../../core/config';
import type { Action, RootState } from '../../core/types';
import { type RulesActions, STATE_KEY } from './actions';
import { infoModalRules } from './rules';

/**
 * Entries may be null, and an empty id is refused like a missing one.
 */
const hasId = (modal: InfoModalRecord) => typeof modal?.modalId === 'string' && modal.modalId !== '';

/**
 * Without a reader, the rules that need one drop out, and their requests with them.
 */
const applicableRules = (state: RootState) => infoModalRules.filter((rule) => !rule.authRequired || getUser(state));

/**
 * Keeps the first action of each type, in order: types A, B, A become A, B.
 */
const oneOfEachType = (actions: Action[]) =>
  actions.filter((action, index) => actions.findIndex(({ type }) => type === action.type) === index);

/**
 * An empty list passes, since there is no id to miss. Anything but an array fails with a warning,
 * as does one unknown id among known ones.
 */
const allActiveRulesExistInDefinedRules = (ruleIds: unknown, { modalId }: InfoModalRecord): ruleIds is string[] => {
  const allExist = Array.isArray(ruleIds) && ruleIds.every((id) => infoModalRules.some((rule) => rule.id === id));
  if (!allExist) console.warn(`unexpected rule 'mismatchedId' for info modal ${modalId}`);
  return allExist;
};

const selectCurrentInfoModal = (state: RootState) => state[STATE_KEY].currentInfoModal;

/** A notice without an id could never count as seen, so it is left out. */
const selectUnseenModals = (state: RootState) => {
  const configured = ConfigSelectors.selectInfoModals(state);
  const seen = new Set(state[STATE_KEY].seenInfoModals.map((modal) => modal?.modalId));
  return Array.isArray(configured) ? configured.filter((modal) => hasId(modal) && !seen.has(modal.modalId)) : [];
};

/**
 * Gathers the actions of the applicable rules whether or not an unseen notice names them. So a
 * signed-in reader's details are requested even for a notice without rules.
 */
const selectActiveRulesUniqueActions = (state: RootState): RulesActions => {
  const actions = applicableRules(state).flatMap((rule) => rule.actions ?? []);
  return {
    fetchingStart: oneOfEachType(actions.map(({ fetchingStart }) => fetchingStart)),
    fetchingComplete: oneOfEachType(actions.map(({ fetchingComplete }) => fetchingComplete)),
  };
};

/** A notice with a rule that this release doesn't know may be meant for few: it is skipped, and stays unseen. */
const selectModalWithSatisfiedRules = (state: RootState) =>
  selectUnseenModals(state).find((modal) => {
    // A notice without `activeRules` gets an empty list and so fits as soon as its turn comes.
    const named = modal.activeRules ?? [];
    return (
      allActiveRulesExistInDefinedRules(named, modal) &&
      applicableRules(state).every((rule) => !named.includes(rule.id) || rule.isSatisfied(state))
    );
  });

export const InfoModalSelectors = {
  selectCurrentInfoModal,
  selectUnseenModals,
  selectActiveRulesUniqueActions,
  selectModalWithSatisfiedRules,
};
