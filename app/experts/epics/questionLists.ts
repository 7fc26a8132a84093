/*
 * Loads an expert's questions page by page, with or without a category, along with the tree of
 * categories. Two factories build the four question epics: `firstPage` starts a list and
 * `nextPage` extends the one held in the state. Both stop waiting when the same expert's list
 * restarts, so pages of an old filter don't get into the new list.
 */
import { catchError, filter, from, map, mergeMap, type Observable, of, switchMap, takeUntil } from 'rxjs';
import { type Action, type Effect, isNotFound, ofType, unhandledError } from '../../core';
import { ExpertsApi } from '../../framework';
import { ExpertsActions, type InCategory, type OfExpert } from '../actions';
import * as Types from '../actionTypes';
import { ExpertsHelpers } from '../paging';
import { toCategories, toQuestions } from '../records';
import { getExpertQuestionsWithPermatitle } from '../selectors';
import { ExpertsTypes } from '../types';

const { EXPERT_QUESTION_PAGE_COUNT: PAGE_SIZE } = ExpertsTypes;

/**
 * Either of these begins a list, so `restarts` listens for both, whichever of the two started the
 * running request.
 */
const FIRST_PAGES = [Types.REQUEST_EXPERT_QUESTIONS_BY_PERMATITLE, Types.REQUEST_EXPERT_QUESTIONS_BY_CATEGORY] as const;

/**
 * The presence of `category` picks the call, and a category without a path is asked for with an
 * empty one. Pages count from 1.
 */
const fetchPage = (request: OfExpert | InCategory, page: number) =>
  from(
    'category' in request
      ? ExpertsApi.getQuestionsByCategory(request.permatitle, request.category.path ?? '', PAGE_SIZE, page)
      : ExpertsApi.getQuestionsByExpertPermatitle(request.permatitle, PAGE_SIZE, page),
  ).pipe(map(toQuestions));

/** The expert's list begins anew: whatever was asked for before belongs to the old one. */
const restarts = (actions: Observable<Action>, permatitle: string) =>
  actions.pipe(
    ofType(...FIRST_PAGES, Types.RECEIVE_EXPERT_QUESTIONS),
    filter(({ payload }) => payload.permatitle === permatitle),
  );

/**
 * `failure` is the caller's own action for errors. It is followed by `firstPageFailed`, which
 * names the expert whose list is concerned.
 */
const firstPage =
  (trigger: (typeof FIRST_PAGES)[number], failure: () => Action): Effect =>
  (actions) =>
    actions.pipe(
      ofType(trigger),
      // Side by side: where one expert's page lies on another's, a new filter fills both lists.
      mergeMap(({ payload }) => {
        const { permatitle } = payload;
        // Stored with the list to tell which filter it answers: undefined means unfiltered, which
        // differs from a category that has no path.
        const categoryPath = 'category' in payload ? (payload.category.path ?? '') : undefined;
        const received = (questions: ReturnType<typeof toQuestions>) =>
          ExpertsActions.receiveExpertQuestions({ questions, permatitle, categoryPath });
        // A category without questions may be answered with not found, which counts as an empty
        // list. For the unfiltered list the same answer is a failure.
        return fetchPage(payload, 1).pipe(
          map(received),
          catchError((error) =>
            'category' in payload && isNotFound(error)
              ? of(received([]))
              : of(failure(), ExpertsActions.firstPageFailed({ permatitle })),
          ),
          takeUntil(restarts(actions, permatitle)),
        );
      }),
      catchError(unhandledError),
    );

type NextPageType =
  | typeof Types.REQUEST_EXPERT_QUESTIONS_BY_PERMATITLE_PAGING
  | typeof Types.REQUEST_EXPERT_QUESTIONS_BY_CATEGORY_PERMATITLE_PAGING;

/**
 * The filter stops requests once all questions are held. `switchMap` lets a newer request of the
 * same type replace the one still running, whichever expert it was for.
 */
const nextPage =
  (trigger: NextPageType): Effect =>
  (actions, state) =>
    actions.pipe(
      ofType(trigger),
      filter((action) => ExpertsHelpers.ifNotFetchedAllQuestions([action, state.value])),
      switchMap(({ payload }) => {
        const { permatitle } = payload;
        // Read when the request starts, since the page number comes from what is held: the tests
        // expect page 2 after ten questions and page 3 after thirteen. A failed page adds nothing,
        // so the same number is asked for again.
        const held = getExpertQuestionsWithPermatitle(state.value, permatitle);
        return fetchPage(payload, ExpertsHelpers.getRequestExpertQuestionsByPermatitlePageNumber(held)).pipe(
          map((questions) => ExpertsActions.receiveExpertQuestionsPaging({ questions, permatitle })),
          catchError(ExpertsHelpers.handleExpertQuestionsPagingError(permatitle)),
          takeUntil(restarts(actions, permatitle)),
        );
      }),
      catchError(unhandledError),
    );

const RequestExpertQuestionsByPermatitle = firstPage(
  Types.REQUEST_EXPERT_QUESTIONS_BY_PERMATITLE,
  ExpertsActions.requestExpertQuestionsByPermatitleFailed,
);
const RequestExpertQuestionsByCategory = firstPage(
  Types.REQUEST_EXPERT_QUESTIONS_BY_CATEGORY,
  ExpertsActions.requestExpertCategoriesByPermatitleFailed,
);
const RequestExpertQuestionsByPermatitlePaging = nextPage(Types.REQUEST_EXPERT_QUESTIONS_BY_PERMATITLE_PAGING);
const RequestExpertQuestionsByCategoryPermatitlePaging = nextPage(
  Types.REQUEST_EXPERT_QUESTIONS_BY_CATEGORY_PERMATITLE_PAGING,
);

/**
 * Only the tree asked for last is awaited; a request for another expert drops the earlier one.
 */
const RequestQuestionCategories: Effect = (actions) =>
  actions.pipe(
    ofType(Types.REQUEST_QUESTION_CATEGORIES),
    switchMap(({ payload: { permatitle } }) =>
      from(ExpertsApi.getCategoryByPermatitle(permatitle)).pipe(
        map((tree) => ExpertsActions.receiveExpertCategories({ categories: toCategories(tree), permatitle })),
        catchError(() => of(ExpertsActions.requestExpertCategoriesByPermatitleFailed())),
      ),
    ),
    catchError(unhandledError),
  );

export const QuestionListEpics = {
  RequestExpertQuestionsByPermatitle,
  RequestExpertQuestionsByCategory,
  RequestExpertQuestionsByPermatitlePaging,
  RequestExpertQuestionsByCategoryPermatitlePaging,
  RequestQuestionCategories,
};
