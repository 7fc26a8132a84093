// The question-and-answer section of the content service.
import { apiClass } from './client';
import { get, post } from './operation';

/**
 * An expert carries two keys. The requests below look experts and their questions up by
 * `permatitle`; `expertId` goes out only in a `QuestionBody`, next to the permatitle.
 */
export interface Expert {
  expertId: string;
  permatitle: string;
  displayname: string;
  expertise: string;
  thumbnailUrl: string;
  /** HTML */
  fullBio: string;
  /** The group that the expert heads. */
  expertGroup?: string;
  expertStats: { questionsViewTotal: number };
  active: boolean;
}

/**
 * Each question brings its expert's picture and expertise along, so a list can show them without
 * fetching an `Expert`; `expertPermatitle` leads to the full record.
 */
export interface ExpertQuestion {
  questionId: string;
  questionPermatitle: string;
  expertPermatitle: string;
  title: string;
  /** HTML, as is the answer. */
  question: string;
  questionTextShort: string;
  answered: boolean;
  /**
   * Required even while `answered` is false, so test that flag and not whether this field is
   * there.
   */
  answer: string;
  expertThumbnailUrl: string;
  expertExpertise: string;
}

export interface QuestionCategory {
  id: string;
  name: string;
  path: string;
  count: number;
  /**
   * Required at every level: a category with nothing below it has an empty list, which is where a
   * recursive walk ends.
   */
  children: QuestionCategory[];
}

export interface QuestionSearchPage {
  results: ExpertQuestion[];
  /**
   * Only the searches report this. The lists in `QuestionApi` are bare arrays that don't say
   * whether another page follows.
   */
  canLoadMore: boolean;
}

export interface QuestionBody {
  title: string;
  question: string;
  expertId: string;
  expertPermatitle: string;
  postedByEmail?: string;
}

export const ExpertApi = apiClass({
  v1ExpertSiteSiteNameGet: get('/v1/expert/site/{siteName}').gives<Expert[]>(),
  v1ExpertPermatitlePermatitleGet: get('/v1/expert/permatitle/{permatitle}').gives<Expert>(),
});

export const QuestionApi = apiClass({
  v1QuestionRecentAskedExpertPermatitlePermatitleGet: get(
    '/v1/question/recentasked/expertpermatitle/{permatitle}',
  ).gives<ExpertQuestion[]>(),
  v1QuestionExpertPermatitlePermatitleGet: get(
    '/v1/question/expertpermatitle/{permatitle}?{pageSize:number}&{pageNumber:number}',
  ).gives<ExpertQuestion[]>(),
  // The category may be the empty text, so it stands in the query.
  v1QuestionCategoryPermatitleCategoryGet: get(
    '/v1/question/category/{permatitle}/questions?{category}&{pageSize:number}&{pageNumber:number}',
  ).gives<ExpertQuestion[]>(),
  v1QuestionCategoryPermatitleGet: get('/v1/question/category/{permatitle}').gives<QuestionCategory[]>(),
  v1QuestionPermatitlePermatitleGet: get('/v1/question/permatitle/{permatitle}').gives<ExpertQuestion>(),
  v1QuestionSubmitPost: post('/v1/question/submit').takes<QuestionBody>().gives<{ success: boolean }>(),
});

/**
 * `services/content.ts` exports a `SearchApi` too, so a module that needs both must rename one on
 * import.
 */
export const SearchApi = apiClass({
  v1SearchSearchTermGet: get(
    '/v1/search/{searchTerm}?{pageNumber:number?}&{pageSize:number?}',
  ).gives<QuestionSearchPage>(),
  v1SearchDomainDomainNameSearchTermGet: get(
    '/v1/search/domain/{domainName}/{searchTerm}?{pageNumber:number?}&{pageSize:number?}',
  ).gives<QuestionSearchPage>(),
});
