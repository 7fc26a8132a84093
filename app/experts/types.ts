import type { ExpertQuestion, QuestionBody, QuestionCategory, Expert as ServedExpert } from '../framework';
import type { StreamDescriptor } from '../streams';

export type { QuestionCategory };
/** A text that the service left out is the empty one. */
export type Expert = ServedExpert;
export type ExpertQuestionRecord = ExpertQuestion;
export type QuestionSubmission = QuestionBody;

export interface ExpertSearchResults {
  results?: ExpertQuestionRecord[];
  canLoadMore?: boolean;
}

export interface ExpertQuestionList {
  questions?: ExpertQuestionRecord[];
  /** The path of the category that they were asked for, which may be empty. Without one they are from all. */
  categoryPath?: string;
  hasFetchedAll: boolean;
}

export interface ExpertsState {
  site?: string;
  isLoading: boolean;
  experts: Expert[];
  /** The experts who head a group. A failed load leaves them. */
  expertGroups: Expert[];

  searchTerm: string;
  searchIsLoading: boolean;
  /** The page asked for last did not come. */
  searchHasFailed: boolean;
  searchResults: ExpertQuestionRecord[];
  canLoadMoreSearchResults: boolean;
  /** The page of results to ask for next. */
  pageNumber: number;
  /** The key of the chosen search tab. */
  searchBarName: string;
  searchStream: StreamDescriptor;

  loadingQuestions: boolean;
  /** One list for each expert, filtered or not. Under another filter it stays until the new one has come. */
  expertQuestionsByPermatitle: Record<string, ExpertQuestionList>;
  /** The experts whose first page is on its way. */
  firstPageAwaitedList: string[];
  /** The experts whose latest first page did not come. */
  firstPageFailedList: string[];
  recentQAByPermatitle: Record<string, ExpertQuestionList>;
  categoriesByPermatitle: Record<string, QuestionCategory[]>;
  /** One for all experts. */
  selectedCategory: QuestionCategory | null;

  questionsByPermatitle: Record<string, ExpertQuestionRecord>;
  questionsByPermatitleFailedList: string[];
  submitQuestionForm: { loading: boolean };
}

export const ExpertsTypes = {
  STATE_KEY: 'experts',
  STREAM_NAME: 'search',
  ARTICLES_NAME: 'articles',
  EXPERT_QUESTION_PAGE_COUNT: 10,
} as const;

declare module '../core/types' {
  interface RootState {
    experts: ExpertsState;
  }
}
