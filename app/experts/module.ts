/*
 * Bundles the experts' epics, reducer and persistence rule into one module for the store. State
 * read back from storage goes through `restored`, which lays `atRest` over the stored values and
 * then rebuilds the records with the readers from `records`. The order of those spreads matters,
 * since the later entries replace the earlier ones.
 */
import { asText, isRecord, type ReduxModule } from '../core';
import { createStream } from '../streams';
import { ExpertEpics } from './epics/experts';
import { QuestionListEpics } from './epics/questionLists';
import { SearchEpics } from './epics/search';
import { toCategories, toExperts, toQuestion, toQuestions } from './records';
import { atRest, expertsReducer } from './reducer';
import { type ExpertQuestionList, type ExpertsState, ExpertsTypes } from './types';

const { STATE_KEY } = ExpertsTypes;

/**
 * Keeps the keys and reads each value anew into a fresh object, so the stored map isn't changed.
 */
const eachOf = <Entry>(map: Record<string, Entry>, read: (entry: Entry) => Entry) =>
  Object.fromEntries(Object.entries(map).map(([permatitle, entry]) => [permatitle, read(entry)]));

/**
 * A list with no `questions` stays without the key, while an empty array is truthy and stays an
 * empty list. That keeps "nothing held yet" apart from "held, but empty".
 */
const toList = ({ questions, categoryPath, hasFetchedAll }: ExpertQuestionList) => ({
  ...(questions && { questions: toQuestions(questions) }),
  ...(categoryPath !== undefined && { categoryPath: asText(categoryPath) }),
  hasFetchedAll: Boolean(hasFetchedAll),
});

/** Requests don't outlive the process. Older versions stored the service's records as they came. */
const restored = (stored: ExpertsState): ExpertsState => ({
  ...stored,
  ...atRest,
  experts: toExperts(stored.experts),
  expertGroups: toExperts(stored.expertGroups),
  searchTerm: stored.searchTerm || '',
  // A first page that hadn't come when the app ended counts as failed. Further pages are asked for by the list itself.
  searchHasFailed: stored.pageNumber === 1 && (stored.searchIsLoading || stored.searchHasFailed),
  searchResults: toQuestions(stored.searchResults),
  searchStream: createStream(stored.searchStream.query ?? ''),
  expertQuestionsByPermatitle: eachOf(stored.expertQuestionsByPermatitle, toList),
  recentQAByPermatitle: eachOf(stored.recentQAByPermatitle, toList),
  categoriesByPermatitle: eachOf(stored.categoriesByPermatitle, toCategories),
  selectedCategory: isRecord(stored.selectedCategory) ? (toCategories([stored.selectedCategory])[0] ?? null) : null,
  questionsByPermatitle: eachOf(stored.questionsByPermatitle, toQuestion),
});

/**
 * The three groups share one namespace: an epic with the same name in a later group would replace
 * the earlier one.
 */
const ExpertsEpics = { ...ExpertEpics, ...SearchEpics, ...QuestionListEpics };

export const ExpertsReduxModule: ReduxModule = {
  epics: ExpertsEpics,
  reducers: { [STATE_KEY]: expertsReducer },
  persistedStateKeys: [STATE_KEY],
  persistRules: { [STATE_KEY]: { check: restored } },
  // The module has nothing to set up when it is attached.
  attach: () => {},
};
