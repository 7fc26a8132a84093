/*
 * Answers actions about experts and single questions with service calls, and turns each outcome
 * into a success or failure action. A request's errors are caught inside its own inner stream, so
 * one failure doesn't end the listening for later actions. How requests overlap differs: loads of
 * experts and of a question replace the one before, recent questions run side by side, and a
 * submission blocks the next.
 */
import { catchError, delay, exhaustMap, from, map, mergeMap, of, switchMap, takeUntil, tap } from 'rxjs';
import { READER_CHANGED } from '../../auth/reader';
import { type Effect, ofType, redactError, showShortSnackbar, unhandledError } from '../../core';
import { ExpertsApi } from '../../framework';
import { translate } from '../../i18n';
import { closerOf, RouteNames } from '../../navigation';
import { ExpertsActions } from '../actions';
import * as Types from '../actionTypes';
import { toExperts, toQuestion, toQuestions } from '../records';

/** From the closing of the form to the confirmation. */
const CONFIRM_AFTER = 2000;

/**
 * A newer load, say after a change of site, drops the answer still awaited for the old one. Both
 * outcomes carry the site they belong to.
 */
const loadExpertsEpic: Effect = (actions) =>
  actions.pipe(
    ofType(Types.LOAD_EXPERTS),
    switchMap(({ payload: { site } }) =>
      from(ExpertsApi.getExpertsBySiteName(site)).pipe(
        map((experts) => ExpertsActions.loadExpertsSuccess(site, toExperts(experts))),
        catchError((error) => of(ExpertsActions.loadExpertsFailed(site, redactError(error)))),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * Several experts can be asked for at the same time, so requests are merged; switching would lose
 * all but the last.
 */
const fetchRecentQuestionsByPermatitle: Effect = (actions) =>
  actions.pipe(
    ofType(Types.REQUEST_EXPERT_RECENT_QUESTION_BY_PERMATITLE),
    mergeMap(({ payload: { permatitle } }) =>
      from(ExpertsApi.getRecentAskedByExpertPermatitle(permatitle)).pipe(
        map((recent) => ExpertsActions.receiveRecentQuestionsByPermatitle({ recentQuestions: toQuestions(recent) })),
        catchError(() => of(ExpertsActions.recentQuestionsByPermatitleFailed())),
      ),
    ),
    catchError(unhandledError),
  );

/**
 * The service is asked in lower case, but both outcomes carry the permatitle as it was dispatched,
 * so they can be matched to the request that caused them.
 */
const FetchQuestionWithPermatitle: Effect = (actions) =>
  actions.pipe(
    ofType(Types.FETCH_QUESTION_WITH_PERMATITLE),
    switchMap(({ payload: { permatitle } }) =>
      from(ExpertsApi.getQuestionByPermatitle(permatitle.toLowerCase())).pipe(
        map((question) => ExpertsActions.receiveExpertQuestion(toQuestion(question), permatitle)),
        catchError(() => of(ExpertsActions.receiveExpertQuestionFailed(permatitle))),
      ),
    ),
    catchError(unhandledError),
  );

/** A second press comes before the form is disabled, and sends nothing. */
const postExpertQuestion: Effect = (actions) =>
  actions.pipe(
    ofType(Types.SUBMIT_EXPERT_QUESTION),
    exhaustMap(({ payload: submission }) => {
      // Called only once the post resolves: a rejected post skips it and goes on to `catchError`.
      const closeForm = closerOf(RouteNames.ExpertsAskQuestionModal);
      // `delay` holds back values but not errors, so a failure is reported at once and a success
      // after 2000 ms. The submission counts as running for that time too, so `exhaustMap` still
      // ignores presses. A change of reader ends the stream before either message or action.
      return from(ExpertsApi.postQuestion(submission).then(closeForm)).pipe(
        delay(CONFIRM_AFTER),
        tap(() => showShortSnackbar(translate('experts~You have successfully submitted your question.'))),
        map(() => ExpertsActions.submitExpertQuestionSuccess(submission)),
        catchError((error) => {
          showShortSnackbar(translate('experts~Oops, something went wrong. Please try again.'));
          return of(ExpertsActions.submitExpertQuestionFailed(redactError(error), submission));
        }),
        takeUntil(actions.pipe(ofType(READER_CHANGED))),
      );
    }),
    catchError(unhandledError),
  );

export const ExpertEpics = {
  loadExpertsEpic,
  fetchRecentQuestionsByPermatitle,
  FetchQuestionWithPermatitle,
  postExpertQuestion,
};
