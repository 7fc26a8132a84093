/*
 * Reads the experts slice of the root state, and for articles the stream beside it. No selector
 * here builds an array or object itself; they hand on what is held, or a flag derived from it.
 * Lookups by permatitle go through entryOf for records, and through a search of the list for
 * experts and for waiting or failed loads.
 */
import type { RootState } from '../core';
import { getStream } from '../streams';
import { entryOf } from './reducer';
import { ExpertsTypes, type QuestionCategory } from './types';

export const getExpertData = (state: RootState) => state.experts;
export const getSite = ({ experts }: RootState) => experts.site;
export const getExperts = ({ experts }: RootState) => experts.experts;
export const getExpertGroups = ({ experts }: RootState) => experts.expertGroups;
export const getIsLoadingExperts = ({ experts }: RootState) => experts.isLoading;
/**
 * The comparison is exact, case included. The first match wins, and without one the result is
 * undefined.
 */
export const getExpertWithPermatitle = (state: RootState, permatitle: string) =>
  getExperts(state).find((expert) => expert.permatitle === permatitle);
/**
 * Null for an empty list, whereas the lookup by permatitle gives undefined.
 */
export const getFirstExpert = (state: RootState) => getExperts(state)[0] ?? null;
/** The expert that a page is about: without a permatitle, the site's first. */
export const getExpertOfPage = (state: RootState, permatitle?: string) =>
  permatitle ? getExpertWithPermatitle(state, permatitle) : getFirstExpert(state);

export const getSearchTerm = ({ experts }: RootState) => experts.searchTerm;
export const getSearchIsLoading = ({ experts }: RootState) => experts.searchIsLoading;
export const getSearchHasFailed = ({ experts }: RootState) => experts.searchHasFailed;
/** The results that are held, if any, are those of an earlier term. */
export const isFirstPageMissing = ({ experts }: RootState) => experts.pageNumber === 1;
export const getSearchResults = ({ experts }: RootState) => experts.searchResults;
export const getCanLoadMoreSearchResults = ({ experts }: RootState) => experts.canLoadMoreSearchResults;
export const getPageNumber = ({ experts }: RootState) => experts.pageNumber;
export const getSearchBarName = ({ experts }: RootState) => experts.searchBarName;
/**
 * useNextPage has this object as the dependency of an effect, so its identity matters: another
 * object makes the effect run even if its contents are equal.
 */
export const getSearchStream = ({ experts }: RootState) => experts.searchStream;
/**
 * Articles come through a stream, so their progress isn't in searchIsLoading, which belongs to the
 * questions. One of the three flags is enough.
 */
export const getIsSearchingArticles = (state: RootState) => {
  const { loading, refreshing, requesting } = getStream(state, ExpertsTypes.STREAM_NAME);
  return loading || refreshing || requesting;
};

export const getIsLoadingQuestions = ({ experts }: RootState) => experts.loadingQuestions;
/**
 * Null when no list is held for the expert; an empty list is passed on as it is.
 */
export const getExpertQuestionsWithPermatitle = ({ experts }: RootState, permatitle: string) =>
  entryOf(experts.expertQuestionsByPermatitle, permatitle)?.questions ?? null;
/** Only if they were asked for under this filter, or under none. */
export const getQuestionsUnder = ({ experts }: RootState, permatitle: string, category: QuestionCategory | null) => {
  const list = entryOf(experts.expertQuestionsByPermatitle, permatitle);
  // Without a category the list must have no path; a category that lacks a path counts as the
  // empty one. A list held for "skin/acne" is given for that category, but null as the category
  // yields undefined. With no list at all the result is undefined too.
  return list?.categoryPath === (category ? (category.path ?? '') : undefined) ? list?.questions : undefined;
};
/**
 * Undefined, not false, while no list is held.
 */
export const selectHasFetchedAllExpertQuestionsByPermatitle = ({ experts }: RootState, permatitle: string) =>
  entryOf(experts.expertQuestionsByPermatitle, permatitle)?.hasFetchedAll;
/**
 * Kept as a list of names because several experts can be waiting at once.
 */
export const isFirstPageAwaited = ({ experts }: RootState, permatitle: string) =>
  experts.firstPageAwaitedList.includes(permatitle);
export const hasFirstPageFailed = ({ experts }: RootState, permatitle: string) =>
  experts.firstPageFailedList.includes(permatitle);
export const getExpertRecentQuestionsByPermatitle = ({ experts }: RootState, permatitle: string) =>
  entryOf(experts.recentQAByPermatitle, permatitle)?.questions;
/**
 * Null means that no categories are held yet, which differs from an empty list.
 */
export const getCategoriesByPermatitle = ({ experts }: RootState, permatitle: string) =>
  entryOf(experts.categoriesByPermatitle, permatitle) ?? null;
export const getSelectedCategory = ({ experts }: RootState) => experts.selectedCategory;

export const getSpecificQuestionByPermatitle = ({ experts }: RootState, permatitle: string) =>
  entryOf(experts.questionsByPermatitle, permatitle) ?? null;
/**
 * A null question alone can't tell a failed load from one that hasn't ended; this can.
 */
export const isQuestionByPermatitleFailed = ({ experts }: RootState, permatitle: string) =>
  experts.questionsByPermatitleFailedList.includes(permatitle);
export const selectIsSubmitExpertQuestionLoading = ({ experts }: RootState) => experts.submitQuestionForm.loading;
