/*
 * Decides for the requests of an expert's questions whether to ask at all, which page comes next,
 * and which action a failure turns into.
 */
import { of } from 'rxjs';
import { isNotFound, type RootState } from '../core';
import { ExpertsActions, type OfExpert } from './actions';
import { selectHasFetchedAllExpertQuestionsByPermatitle } from './selectors';
import { type ExpertQuestionRecord, ExpertsTypes } from './types';

export const ExpertsHelpers = {
  ifNotFetchedAllQuestions: ([{ payload }, state]: [{ payload: OfExpert }, RootState]) =>
    !selectHasFetchedAllExpertQuestionsByPermatitle(state, payload.permatitle),

  // Pages count from 1, and a partly filled page counts as a whole one. If a page held 10, then 20
  // or 13 held questions would both give page 3, and null or an empty list gives page 1.
  getRequestExpertQuestionsByPermatitlePageNumber: (held: ExpertQuestionRecord[] | null) =>
    Math.ceil((held?.length ?? 0) / ExpertsTypes.EXPERT_QUESTION_PAGE_COUNT) + 1,

  /** A short or an empty page doesn't end the list. Only a page that doesn't exist does. */
  handleExpertQuestionsPagingError: (permatitle: string) => (error: unknown) =>
    of(
      isNotFound(error)
        ? ExpertsActions.expertQuestionsPagingEnd(permatitle)
        : ExpertsActions.requestExpertQuestionsByPermatitleFailed(),
    ),
};
