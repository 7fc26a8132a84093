/*
 * Gathers the calls for experts, their questions and the search into one object, and passes each
 * answer through checkedBody. The clients are bound to the config given to create; the default
 * export uses the one that ApiManager changes.
 */
import { ExpertApi, QuestionApi, type QuestionBody, SearchApi } from '../../services/experts';
import { checkedBody } from './checkedBody';
import { ApiConfigMap, type ClientConfig } from './clientConfigs';

export const Config = ApiConfigMap.experts;

/** The form stays locked, for every expert, until a question's sending has ended. */
const LONGEST_SENDING = 30_000;

export function create(config: ClientConfig = Config) {
  // A function, as are the two below, so a client is made for each call and none is kept.
  const experts = () => new ExpertApi(config);
  const questions = () => new QuestionApi(config);
  const search = () => new SearchApi(config);
  return {
    getExpertsBySiteName: (siteName: string) => checkedBody(experts().v1ExpertSiteSiteNameGet(siteName)),
    getExpertByPermatitle: (permatitle: string) => checkedBody(experts().v1ExpertPermatitlePermatitleGet(permatitle)),
    getRecentAskedByExpertPermatitle: (permatitle: string) =>
      checkedBody(questions().v1QuestionRecentAskedExpertPermatitlePermatitleGet(permatitle)),
    // The page size comes before the page number here, while the searches below take them the
    // other way round. Both are numbers, so the compiler won't notice a swap.
    getQuestionsByExpertPermatitle: (permatitle: string, pageSize: number, pageNumber: number) =>
      checkedBody(questions().v1QuestionExpertPermatitlePermatitleGet(permatitle, pageSize, pageNumber)),
    /** A category may be the empty text: then all of the expert's questions come. */
    getQuestionsByCategory: (permatitle: string, category: string, pageSize: number, pageNumber: number) =>
      checkedBody(questions().v1QuestionCategoryPermatitleCategoryGet(permatitle, category, pageSize, pageNumber)),
    getCategoryByPermatitle: (permatitle: string) =>
      checkedBody(questions().v1QuestionCategoryPermatitleGet(permatitle)),
    getQuestionByPermatitle: (permatitle: string) =>
      checkedBody(questions().v1QuestionPermatitlePermatitleGet(permatitle)),
    // The one call that passes a time limit of its own, 30 seconds; the others leave it to the
    // client.
    postQuestion: (question: QuestionBody) =>
      checkedBody(questions().v1QuestionSubmitPost(question, { timeout: LONGEST_SENDING })),
    // Paging may be left out, and undefined is then handed to the client as it is.
    search: (searchTerm: string, pageNumber?: number, pageSize?: number) =>
      checkedBody(search().v1SearchSearchTermGet(searchTerm, pageNumber, pageSize)),
    // The site comes first, before the term, and both are texts, so their order needs care.
    searchByDomain: (siteName: string, searchTerm: string, pageNumber?: number, pageSize?: number) =>
      checkedBody(search().v1SearchDomainDomainNameSearchTermGet(siteName, searchTerm, pageNumber, pageSize)),
  };
}

export default create();
