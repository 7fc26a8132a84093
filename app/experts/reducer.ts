/*
 * Turns the current experts state and one action into the next state. Request actions mark
 * something as under way, and a later success or failure action clears that mark. Questions,
 * recent answers and categories sit in maps keyed by permatitle, with lists beside them for what
 * is awaited or has failed. What did not change keeps its identity, because screens decide by it
 * whether to draw or ask again.
 */
import isEqual from 'fast-deep-equal';
import { READER_CHANGED } from '../auth/reader';
import type { KnownAction } from '../core';
import { createStream } from '../streams';
import * as Types from './actionTypes';
import type { ExpertQuestionList, ExpertQuestionRecord, ExpertSearchResults, ExpertsState } from './types';

/** Nothing is under way, as after every start. */
export const atRest = {
  isLoading: false,
  searchIsLoading: false,
  loadingQuestions: false,
  firstPageAwaitedList: [],
  firstPageFailedList: [],
  submitQuestionForm: { loading: false },
} satisfies Partial<ExpertsState>;

/**
 * There is no `site` here, so the first load matches no held site and starts from an empty list.
 */
const initialState: ExpertsState = {
  ...atRest,
  experts: [],
  expertGroups: [],
  searchTerm: '',
  searchHasFailed: false,
  searchResults: [],
  canLoadMoreSearchResults: true,
  pageNumber: 1,
  searchBarName: '',
  searchStream: createStream(''),
  expertQuestionsByPermatitle: {},
  recentQAByPermatitle: {},
  categoriesByPermatitle: {},
  selectedCategory: null,
  questionsByPermatitle: {},
  questionsByPermatitleFailedList: [],
};

/** Permatitles come from outside: "constructor" must find nothing. */
export const entryOf = <Entry>(map: Record<string, Entry>, permatitle: string) =>
  Object.hasOwn(map, permatitle) ? map[permatitle] : undefined;

/**
 * Hands back the same array when there is nothing to remove, and otherwise drops every copy of the
 * permatitle, so a doubled entry goes at once.
 */
const without = (list: string[], permatitle: string) =>
  list.includes(permatitle) ? list.filter((each) => each !== permatitle) : list;

/** Opening an expert loads everything again, and most of it comes back the same: those cards and rows aren't drawn anew. */
const reusing = <Entry>(held: Entry[] | undefined, fresh: Entry[]) =>
  fresh.map((entry, index) => (isEqual(entry, held?.[index]) ? (held?.[index] as Entry) : entry));

/**
 * `pageNumber` is 1 once a term is set and goes up with each page received: 2 after the first, 3
 * after the second. A page without `results` adds no rows, and one without `canLoadMore` counts as
 * the last.
 */
const withResults = (state: ExpertsState, held: ExpertQuestionRecord[], page: ExpertSearchResults): ExpertsState => ({
  ...state,
  searchIsLoading: false,
  searchHasFailed: false,
  searchResults: [...held, ...(page.results ?? [])],
  pageNumber: state.pageNumber + 1,
  canLoadMoreSearchResults: page.canLoadMore ?? false,
});

/**
 * Replaces the expert's whole entry. A caller that wants to keep `categoryPath` or the held
 * questions has to spread the old entry into `list`.
 */
const withList = (state: ExpertsState, permatitle: string, list: ExpertQuestionList): ExpertsState => ({
  ...state,
  loadingQuestions: false,
  expertQuestionsByPermatitle: { ...state.expertQuestionsByPermatitle, [permatitle]: list },
});

export const expertsReducer = (state = initialState, { type, payload }: KnownAction): ExpertsState => {
  switch (type) {
    case Types.LOAD_EXPERTS: {
      // A site's experts stay when loading them again fails. They never stand in for another site's.
      const isSameSite = payload.site.toLowerCase() === state.site?.toLowerCase();
      return { ...state, isLoading: true, site: payload.site, experts: isSameSite ? state.experts : [] };
    }
    case Types.LOAD_EXPERTS_SUCCESS: {
      // Entries are compared by position. If [ann, ben] is held and [ben] comes back, ben is
      // compared with ann and counts as new.
      const experts = reusing(state.experts, payload.experts);
      return { ...state, isLoading: false, experts, expertGroups: experts.filter(({ expertGroup }) => expertGroup) };
    }
    case Types.LOAD_EXPERTS_FAILED:
      return { ...state, isLoading: false };
    case Types.SET_SITE:
      return { ...state, site: payload.site };

    case Types.SET_SEARCH_TERM:
      // The results and the stream of the former term stay until an answer comes. Only the page
      // count starts over.
      return { ...state, searchTerm: payload.searchTerm, searchIsLoading: true, searchHasFailed: false, pageNumber: 1 };
    case Types.RECEIVE_SEARCH_RESULTS:
      // A new descriptor for the same term too: that is what makes the articles' list ask again.
      return { ...withResults(state, [], payload.searchResults), searchStream: createStream(state.searchTerm) };
    case Types.FETCH_MORE_SEARCHES:
      return { ...state, searchIsLoading: true };
    case Types.RECEIVE_LOAD_MORE:
      return withResults(state, state.searchResults, payload.searchResults);
    // The results and `pageNumber` stay. A number still at 1 tells that the first page is missing,
    // a higher one that a later page is.
    case Types.SEARCH_EXPERTS_FAILED:
      return { ...state, searchIsLoading: false, searchHasFailed: true };
    case Types.SET_SEARCH_BAR_NAME:
      return { ...state, searchBarName: payload.name };

    case Types.REQUEST_EXPERT_QUESTIONS_BY_PERMATITLE:
    case Types.REQUEST_EXPERT_QUESTIONS_BY_CATEGORY:
      // Removing before appending keeps the permatitle in the awaited list just once, however
      // often it is requested. A request by category doesn't turn `loadingQuestions` on, but
      // leaves it on if it was.
      return {
        ...state,
        loadingQuestions: state.loadingQuestions || type === Types.REQUEST_EXPERT_QUESTIONS_BY_PERMATITLE,
        firstPageAwaitedList: [...without(state.firstPageAwaitedList, payload.permatitle), payload.permatitle],
        firstPageFailedList: without(state.firstPageFailedList, payload.permatitle),
      };
    case Types.REQUEST_EXPERT_QUESTIONS_BY_PERMATITLE_PAGING:
      return { ...state, loadingQuestions: true };
    case Types.RECEIVE_EXPERT_QUESTIONS: {
      const { permatitle, categoryPath } = payload;
      // Held rows are reused even if they were found under another category, since equality alone
      // decides. `categoryPath` is stored with them and tells which filter they answer.
      const questions = reusing(entryOf(state.expertQuestionsByPermatitle, permatitle)?.questions, payload.questions);
      const firstPageAwaitedList = without(state.firstPageAwaitedList, permatitle);
      return withList({ ...state, firstPageAwaitedList }, permatitle, {
        questions,
        categoryPath,
        hasFetchedAll: false,
      });
    }
    case Types.RECEIVE_EXPERT_QUESTIONS_PAGING: {
      const held = entryOf(state.expertQuestionsByPermatitle, payload.permatitle);
      // Further pages are appended, so 10 held and 3 new give 13. Spreading `held` keeps the
      // category path, and spreading undefined adds nothing.
      const questions = [...(held?.questions ?? []), ...payload.questions];
      return withList(state, payload.permatitle, { ...held, questions, hasFetchedAll: false });
    }
    case Types.EXPERT_QUESTIONS_PAGING_END:
      // The payload is the permatitle itself here. With nothing held, the entry gets no
      // `questions`, so readers must allow for that.
      return withList(state, payload, { ...entryOf(state.expertQuestionsByPermatitle, payload), hasFetchedAll: true });
    case Types.REQUEST_EXPERT_QUESTIONS_BY_PERMATITLE_FAILED:
    case Types.REQUEST_EXPERT_QUESTIONS_BY_CATEGORIES_PERMATITLE_FAILED:
      return { ...state, loadingQuestions: false };
    // Moves the permatitle from awaited to failed. Questions already held stay in the map and can
    // still be shown.
    case Types.FIRST_PAGE_FAILED:
      return {
        ...state,
        firstPageAwaitedList: without(state.firstPageAwaitedList, payload.permatitle),
        firstPageFailedList: [...state.firstPageFailedList, payload.permatitle],
      };

    case Types.RECEIVE_EXPERT_CATEGORIES: {
      const categoriesByPermatitle = { ...state.categoriesByPermatitle, [payload.permatitle]: payload.categories };
      return { ...state, categoriesByPermatitle };
    }
    case Types.SET_SELECTED_CATEGORY:
      return { ...state, selectedCategory: payload.selectedCategory };

    case Types.FETCH_QUESTION_WITH_PERMATITLE:
      return {
        ...state,
        questionsByPermatitleFailedList: without(state.questionsByPermatitleFailedList, payload.permatitle),
      };
    case Types.RECEIVE_EXPERT_QUESTION:
      return {
        ...state,
        questionsByPermatitle: { ...state.questionsByPermatitle, [payload.permatitle]: payload.question },
        questionsByPermatitleFailedList: without(state.questionsByPermatitleFailedList, payload.permatitle),
      };
    case Types.RECEIVE_EXPERT_QUESTION_FAILED:
      return {
        ...state,
        questionsByPermatitleFailedList: [...state.questionsByPermatitleFailedList, payload.permatitle],
      };

    case Types.SUBMIT_EXPERT_QUESTION:
      return { ...state, submitQuestionForm: { loading: true } };
    case Types.SUBMIT_EXPERT_QUESTION_SUCCESS:
    case Types.SUBMIT_EXPERT_QUESTION_FAILED:
    // A change of reader ends the loading state too, so a submission of the former reader doesn't
    // keep the form busy for the next.
    case READER_CHANGED:
      return { ...state, submitQuestionForm: { loading: false } };

    case Types.RECEIVE_EXPERT_RECENT_QUESTION_BY_PERMATITLE: {
      const questions = payload.recentQuestions;
      const permatitle = questions[0]?.expertPermatitle;
      // An empty list names no expert, so nothing can be stored for it. An equal list returns the
      // same state, which spares subscribers a redraw.
      if (!permatitle || isEqual(questions, entryOf(state.recentQAByPermatitle, permatitle)?.questions)) return state;
      const recentQAByPermatitle = { ...state.recentQAByPermatitle, [permatitle]: { questions, hasFetchedAll: true } };
      return { ...state, recentQAByPermatitle };
    }
    default:
      return state;
  }
};
