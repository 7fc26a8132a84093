import { catchError, filter, forkJoin, map, mergeMap, switchMap, take, takeUntil, timer } from 'rxjs';
import { whileSameReader, withAuthTokenRefresh } from '../../auth';
import { isForceUpdateRequired, ofType, READY_FOR_DISPLAY, unhandledError } from '../../core';
import type { Effect } from '../../core/types';
import { RouteActions, whenAllArrived } from '../../navigation';
import { InfoModalActions, InfoModalTypes } from './actions';
import { InfoModalSelectors } from './selectors';

const PATIENCE = 30_000;

// At each start: if there is an unseen notice, fetch what the rules need, choose the first that fits, and show it.

const showInfoModalEpic: Effect = (actions) =>
  actions.pipe(
    ofType(READY_FOR_DISPLAY),
    map(InfoModalActions.checkInfoModalDisplayAction),
    catchError(unhandledError),
  );

const checkInfoModalDisplayEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(InfoModalTypes.CHECK_INFO_MODAL_DISPLAY),
    filter(() => InfoModalSelectors.selectUnseenModals(state.value).length > 0),
    map(InfoModalActions.displayInfoModalRequiredAction),
    catchError(unhandledError),
  );

const activeRulesActionsEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(InfoModalTypes.DISPLAY_INFO_MODAL_REQUIRED),
    withAuthTokenRefresh(actions, state, true),
    map(() => InfoModalActions.infoModalRulesActions(InfoModalSelectors.selectActiveRulesUniqueActions(state.value))),
    catchError(unhandledError),
  );

const concatRulesActionsEpic: Effect = (actions) =>
  actions.pipe(
    ofType(InfoModalTypes.INFO_MODAL_RULES_ACTIONS),
    mergeMap(({ payload }) => payload.fetchingStart),
    catchError(unhandledError),
  );

/** For a reader who isn't signed in there is nothing to wait for. Then the check ends here, and no notice is shown. */
const dispatchInfoModalsRulesActionsEpic: Effect = (actions) =>
  actions.pipe(
    ofType(InfoModalTypes.INFO_MODAL_RULES_ACTIONS),
    switchMap(({ payload }) =>
      forkJoin(
        payload.fetchingComplete.map((awaited) =>
          actions.pipe(
            filter(({ type }) => type === awaited.type),
            take(1),
          ),
        ),
      ).pipe(takeUntil(timer(PATIENCE))),
    ),
    map(InfoModalActions.infoModalRulesActionsSuccess),
    catchError(unhandledError),
  );

/**
 * A notice counts as seen once it is chosen. So none is chosen while it couldn't be shown, or while the link or
 * notification that started the app has yet to open a page, which would close the notice.
 */
const selectInfoModalEpic: Effect = (actions, state) =>
  actions.pipe(
    ofType(InfoModalTypes.INFO_MODAL_RULES_ACTIONS_SUCCESS),
    switchMap(() => whenAllArrived.pipe(whileSameReader(state))),
    filter(() => !isForceUpdateRequired(state.value)),
    map(() => {
      const modal = InfoModalSelectors.selectModalWithSatisfiedRules(state.value);
      return modal
        ? InfoModalActions.selectInfoModalSuccessAction(modal)
        : InfoModalActions.selectInfoModalFailedAction();
    }),
    catchError(unhandledError),
  );

const displayInfoModalEpic: Effect = (actions) =>
  actions.pipe(
    ofType(InfoModalTypes.SELECT_INFO_MODAL_SUCCESS),
    map(RouteActions.InfoModal),
    catchError(unhandledError),
  );

export const InfoModalEpics = {
  checkInfoModalDisplayEpic,
  activeRulesActionsEpic,
  concatRulesActionsEpic,
  dispatchInfoModalsRulesActionsEpic,
  selectInfoModalEpic,
  displayInfoModalEpic,
};

export const ShowInfoModalEpics = { showInfoModalEpic };
