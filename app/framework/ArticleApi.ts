/*
 * Gives one object of calls for articles, streams, search, gifts and live posts. An answer first
 * passes fixInconsistentServerResponse, which throws if a header names an exception; articles and
 * cards from streams, searches and single requests then pass processArticle. Calls by id, address
 * or permatitle wait for the config's hold, if there is one, and then choose the full or the
 * redacted endpoint by the claims in the store.
 */
import type { HttpAnswer } from '../../services/client';
import {
  type ArticleModel,
  type ArticleSummary,
  ArticlesApi,
  LiveArticleApi,
  RedactedArticlesApi,
  SearchApi,
  type SearchRequest,
} from '../../services/content';
import { hasClaims } from '../auth/reader';
import { getState } from '../core';
import { fixInconsistentServerResponse } from './ApiError';
import { ApiConfigMap, type ClientConfig } from './clientConfigs';

export const Config = ApiConfigMap.articles;

type CallOptions = Parameters<InstanceType<typeof ArticlesApi>['v2ArticlesArticleIdGet']>[1];

/** One gap in a list, of pictures or ingredients say, would cost the reader the whole story. Changes the record itself. */
const closeGaps = (record: object) => {
  // Only null is dropped, so [a, null, b] becomes [a, b], while empty texts and zeros stay.
  // Object.entries took its copy beforehand, so assigning inside the loop doesn't disturb it.
  for (const [name, list] of Object.entries(record))
    if (Array.isArray(list)) Object.assign(record, { [name]: list.filter((entry) => entry !== null) });
};

/** The content system writes these keys in any case; the app reads them in lower case. Changes the article itself. */
function processArticle<Article extends ArticleModel | undefined>(article: Article): Article {
  if (article?.extendedProperties) {
    const entries = Object.entries(article.extendedProperties);
    // Keys that differ only in case fall together and the later one wins: { RaceId: '1', raceid:
    // '2' } leaves { raceid: '2' }.
    article.extendedProperties = Object.fromEntries(entries.map(([key, value]) => [key.toLowerCase(), value]));
  }
  // closeGaps goes one level deep, so the two nested records are named here. A missing article
  // gives undefined three times and passes through.
  for (const record of [article, article?.keywords, article?.recipe]) if (record) closeGaps(record);
  return article;
}

/**
 * "zentora/politics/" becomes "/zentora/politics". Only one trailing slash is dropped.
 */
const streamPath = (path: string) => (path.startsWith('/') ? path : `/${path}`).replace(/\/$/, '');

/**
 * A function, not a constant, because the claims can change between calls.
 */
const mayReadFull = () => hasClaims(getState(), ['zq_articles', 'zq_subscribed']);

export function create(config: ClientConfig = Config) {
  // Built for each call from a config that ApiManager may have changed in the meantime.
  const articles = () => new ArticlesApi(config);
  const redacted = () => new RedactedArticlesApi(config);

  // Adds the options that every search shares. Without items in the answer the result is
  // undefined, not an empty list.
  const post = async (asked: Omit<SearchRequest, 'options'>) => {
    const options = { includeMetaArticles: false, searchDomain: __APP__.name };
    const { data } = fixInconsistentServerResponse(await new SearchApi(config).v2SearchPost({ ...asked, options }));
    return data.items?.map(processArticle);
  };
  const one = async (call: Promise<HttpAnswer<ArticleModel | undefined>>) =>
    processArticle(fixInconsistentServerResponse(await call).data as ArticleModel);

  /** What a reader may read is known once their token is fresh. */
  const whenKnown = <Result>(ask: () => Promise<Result>) => config.hold?.()?.then(ask) ?? ask();

  // Named so that the calls which choose an endpoint can reach their redacted counterparts without
  // relying on "this".
  const api = {
    async articlesByCategory(path: string, pageNumber = 1, pageSize = 15): Promise<ArticleSummary[]> {
      const call = articles().v2ArticlesCategoryBreadcrumbGet(streamPath(path), undefined, pageNumber, pageSize);
      const { data } = fixInconsistentServerResponse(await call);
      // An object such as { items: [] } would otherwise fail at map with a message that doesn't
      // name the stream.
      if (!Array.isArray(data)) throw new Error(`The stream ${path} is no list`);
      return data.map(processArticle);
    },

    articlesByKeyword: (keywordGroup: string, keyword: string, pageNumber = 1, pageSize = 10) =>
      post({ pageSize, pageNumber, keywordGroup, keywords: [keyword] }),

    // Only the exact empty text is answered without a request; a blank is sent.
    search: async (searchTerm: string, pageNumber = 1, pageSize = 10) =>
      searchTerm === '' ? [] : post({ pageSize, pageNumber, searchTerm }),

    // The claims are read inside the callback, after the hold has ended. Read before it, they
    // could still be those of an old token and choose the wrong endpoint.
    getArticle: async (id: string) =>
      whenKnown(() => (mayReadFull() ? one(articles().v2ArticlesArticleIdGet(id)) : api.getRedactedArticle(id))),
    getRedactedArticle: (id: string) => one(redacted().v2RedactedArticlesArticleIdGet(id)),

    getArticleByUrl: async (url: string) =>
      whenKnown(() => (mayReadFull() ? one(articles().v2ArticlesUrlGet(url)) : api.getRedactedArticleByUrl(url))),
    getRedactedArticleByUrl: (url: string) => one(redacted().v2RedactedArticlesUrlGet(url)),

    /** Here the articles claim alone gives the full text. */
    getArticleByPermatitle: async (permatitle: string) =>
      whenKnown(() =>
        hasClaims(getState(), ['zq_articles'])
          ? one(articles().v2ArticlesPermatitleGet(permatitle))
          : api.getRedactedArticleByPermatitle(permatitle),
      ),
    getRedactedArticleByPermatitle: (permatitle: string) => one(redacted().v2RedactedArticlesPermatitleGet(permatitle)),

    /** Gives the whole answer: a gift that has run out holds no article, only its permatitle. */
    async getGiftedArticle(hash: string, paywallId: number) {
      const answer = fixInconsistentServerResponse(await articles().v2ArticlesGiftedarticleHashGet(hash, paywallId));
      // Works on the article in place, so the answer returned below already holds the tidied one.
      processArticle(answer.data.article);
      return answer;
    },

    async getLiveArticle(id: string, lastUpdated?: string, pageSize?: number, options?: CallOptions) {
      const call = new LiveArticleApi(config).v2LiveArticleArticleIdGet(id, lastUpdated, pageSize, options);
      return fixInconsistentServerResponse(await call).data;
    },
    async getMoreLiveItems(id: string, pageNumber?: number, pageSize?: number, options?: CallOptions) {
      const call = new LiveArticleApi(config).v2LiveArticleMoreArticleIdGet(id, pageNumber, pageSize, options);
      return fixInconsistentServerResponse(await call).data;
    },
    getRelatedArticlesById: async (id: string) =>
      fixInconsistentServerResponse(await articles().v2ArticlesRelatedArticleIdGet(id)).data,
  };
  return api;
}

/**
 * Uses the shared Config, so the headers and addresses that ApiManager sets reach this instance.
 */
export default create();
