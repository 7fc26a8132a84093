/*
 * Builds the actions of the experts' section, each with its type and, where it has one, its
 * payload. Creators written as functions gather separate arguments into a payload; those made with
 * a helper either take the payload as it is or have none. Most requests have one action for the
 * answer and one for the failure, and the declaration at the end makes the types of all of them
 * known to the core.
 */
import { carrying, type MadeBy, plain } from '../core';
import * as Types from './actionTypes';
import type { Expert, ExpertQuestionRecord, ExpertSearchResults, QuestionCategory, QuestionSubmission } from './types';

/**
 * The base of the payloads that concern one expert. Several answers repeat it beside their data,
 * so a handler can tell whose data it is without looking back at the request.
 */
export type OfExpert = { permatitle: string };
export type InCategory = OfExpert & { category: QuestionCategory };
type Page = OfExpert & { questions: ExpertQuestionRecord[] };

export const ExpertsActions = {
  loadExperts: (site: string) => ({ type: Types.LOAD_EXPERTS, payload: { site } }),
  // The site travels with the answer, and with the failure below, so a late result can still be
  // filed under the site that it was asked for.
  loadExpertsSuccess: (site: string, experts: Expert[]) => ({
    type: Types.LOAD_EXPERTS_SUCCESS,
    payload: { site, experts },
  }),
  loadExpertsFailed: (site: string, error: unknown) => ({ type: Types.LOAD_EXPERTS_FAILED, payload: { site, error } }),
  setSite: (site: string) => ({ type: Types.SET_SITE, payload: { site } }),

  setSearchTerm: (site: string, searchTerm: string, breadCrumb: string) => ({
    type: Types.SET_SEARCH_TERM,
    payload: { searchTerm, breadCrumb, site },
  }),
  receiveSearchResults: (searchResults: ExpertSearchResults) => ({
    type: Types.RECEIVE_SEARCH_RESULTS,
    payload: { searchResults },
  }),
  searchExpertsFailed: plain(Types.SEARCH_EXPERTS_FAILED),
  requestNextPage: plain(Types.REQUEST_NEXT_PAGE),
  // Carries the term alone, without the site and the breadcrumb that come with a new search.
  fetchMoreSearches: (searchTerm: string) => ({ type: Types.FETCH_MORE_SEARCHES, payload: { searchTerm } }),
  // The payload is the same as for the first results. Only the type tells a handler that this is a
  // further page.
  receiveLoadMore: (searchResults: ExpertSearchResults) => ({
    type: Types.RECEIVE_LOAD_MORE,
    payload: { searchResults },
  }),
  setSearchBarName: (name: string) => ({ type: Types.SET_SEARCH_BAR_NAME, payload: { name } }),

  requestExpertQuestionsByPermatitle: carrying(Types.REQUEST_EXPERT_QUESTIONS_BY_PERMATITLE)<OfExpert>,
  requestExpertQuestionsByPermatitlePaging: carrying(Types.REQUEST_EXPERT_QUESTIONS_BY_PERMATITLE_PAGING)<OfExpert>,
  requestExpertQuestionsByCategory: carrying(Types.REQUEST_EXPERT_QUESTIONS_BY_CATEGORY)<InCategory>,
  requestExpertQuestionsByCategoryPermatitlePaging: carrying(
    Types.REQUEST_EXPERT_QUESTIONS_BY_CATEGORY_PERMATITLE_PAGING,
  )<InCategory>,
  receiveExpertQuestions: carrying(Types.RECEIVE_EXPERT_QUESTIONS)<Page & { categoryPath?: string }>,
  receiveExpertQuestionsPaging: carrying(Types.RECEIVE_EXPERT_QUESTIONS_PAGING)<Page>,
  expertQuestionsPagingEnd: carrying(Types.EXPERT_QUESTIONS_PAGING_END)<string>,
  requestExpertQuestionsByPermatitleFailed: plain(Types.REQUEST_EXPERT_QUESTIONS_BY_PERMATITLE_FAILED),
  firstPageFailed: carrying(Types.FIRST_PAGE_FAILED)<OfExpert>,

  requestQuestionCategories: carrying(Types.REQUEST_QUESTION_CATEGORIES)<OfExpert>,
  receiveExpertCategories: carrying(Types.RECEIVE_EXPERT_CATEGORIES)<OfExpert & { categories: QuestionCategory[] }>,
  requestExpertCategoriesByPermatitleFailed: plain(Types.REQUEST_EXPERT_QUESTIONS_BY_CATEGORIES_PERMATITLE_FAILED),
  setSelectedCategory: carrying(Types.SET_SELECTED_CATEGORY)<{ selectedCategory: QuestionCategory | null }>,

  // The permatitle given here comes back with both the answer and the failure, which lets either
  // be matched to its request.
  fetchQuestionWithPermatitle: (permatitle: string) => ({
    type: Types.FETCH_QUESTION_WITH_PERMATITLE,
    payload: { permatitle },
  }),
  receiveExpertQuestion: (question: ExpertQuestionRecord, permatitle: string) => ({
    type: Types.RECEIVE_EXPERT_QUESTION,
    payload: { question, permatitle },
  }),
  receiveExpertQuestionFailed: (permatitle: string) => ({
    type: Types.RECEIVE_EXPERT_QUESTION_FAILED,
    payload: { permatitle },
  }),

  submitExpertQuestion: carrying(Types.SUBMIT_EXPERT_QUESTION)<QuestionSubmission>,
  submitExpertQuestionSuccess: carrying(Types.SUBMIT_EXPERT_QUESTION_SUCCESS)<QuestionSubmission>,
  // Keeps the submission beside the error, so what was typed is still at hand after a failure. The
  // error is the first argument here, but the second in loadExpertsFailed.
  submitExpertQuestionFailed: (error: unknown, submission: QuestionSubmission) => ({
    type: Types.SUBMIT_EXPERT_QUESTION_FAILED,
    payload: { error, submission },
  }),

  requestRecentQuestionsByPermatitle: carrying(Types.REQUEST_EXPERT_RECENT_QUESTION_BY_PERMATITLE)<OfExpert>,
  receiveRecentQuestionsByPermatitle: carrying(Types.RECEIVE_EXPERT_RECENT_QUESTION_BY_PERMATITLE)<{
    /**
     * The payload names no expert beside the list, although the request does; the records have an
     * expertPermatitle of their own.
     */
    recentQuestions: ExpertQuestionRecord[];
  }>,
  recentQuestionsByPermatitleFailed: plain(Types.EXPERT_RECENT_QUESTION_BY_PERMATITLE_FAILED),
};

declare module '../core/types' {
  interface Actions {
    /**
     * Derived from the creators above, so a changed payload there changes the type for whoever
     * uses the core's actions.
     */
    experts: MadeBy<typeof ExpertsActions>;
  }
}
