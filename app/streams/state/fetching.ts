import { ArticleApi, type ArticleSummary } from '../../framework';
import { type StreamDescriptor, StreamType } from '../types';
import { uniqueArticles } from './slice';

type Fetch = (stream: StreamDescriptor) => Promise<ArticleSummary[] | undefined>;

const SEARCH_PAGE_SIZE = 50;

/** How the articles of each kind of stream are asked for. */
export const APIMethodMap: Record<StreamType, Fetch> = {
  [StreamType.CATEGORY]: ({ name, page = 1 }) => ArticleApi.articlesByCategory(name, page),
  [StreamType.SEARCH]: ({ query = '', page = 1 }) => ArticleApi.search(query, page, SEARCH_PAGE_SIZE),
  [StreamType.KEYWORD]: ({ group = '', keyword = '', page = 1 }) =>
    ArticleApi.articlesByKeyword(group, keyword, page, SEARCH_PAGE_SIZE),
  [StreamType.NONE]: async () => [],
};

/** One page of a stream. An answer without items is an empty page. */
export const getArticles = async (stream: StreamDescriptor): Promise<readonly ArticleSummary[]> =>
  uniqueArticles(await APIMethodMap[stream.type]?.(stream));
