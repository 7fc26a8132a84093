/*
 * Holds the articles, the marks of those being loaded and the failures in three maps by id, with
 * the live article beside them. A load moves an id into `loading`, and its end moves it on to
 * `article` or `error`. Live actions fall through to `liveReducer`, which splits them between the
 * article and its further pages. An action that changes nothing gives back the same object, so
 * that readers comparing by identity see no change. The selectors at the end read this state out
 * of the root state.
 */
import type { KnownAction, RootState } from '../../core/types';
import type { ArticleModel, LiveArticleModel, PostModel } from '../../framework';
import { ArticlesTypes, type LoadFailure } from './actions';

interface LiveArticleState {
  /** The id of the article in `article`. While another article is on its way, it is still the former one's. */
  id: string;
  article: LiveArticleModel;
  /**
   * Concerns the first answer only: the polls that follow don't set it again.
   */
  loading: boolean;
  error: boolean;
  /** The latest further page; the view joins the pages. After a failure both `loading` and `error` are true. */
  moreLiveArticleItems: {
    /**
     * While the next page is on its way this is still the former one, though `articleId` and
     * `pageNumber` already name the new request.
     */
    items: PostModel[];
    error: boolean;
    loading: boolean;
    /** What was last asked for. */
    articleId?: string;
    pageNumber?: number;
  };
}

/**
 * The type promises a value for every string, but an id without an entry gives `undefined`. `byId`
 * puts that into its return type.
 */
type ById<Value> = Record<string, Value>;

/**
 * An id stands in at most one of `article`, `loading` and `error`. The reducers keep this by
 * taking it out of the other maps whenever they add it to one.
 */
export interface ArticlesState {
  article: ById<ArticleModel>;
  /**
   * A load that ends has its key removed, so there is no `false` to be found here.
   */
  loading: ById<true>;
  /**
   * The id is left out because it is the key.
   */
  error: ById<Omit<LoadFailure, 'articleId'>>;
  articleSiteName?: string;
  liveArticle: LiveArticleState;
}

/**
 * Merges into the shared interface, which gives `slice` the type of `articles`. The reducer has to
 * be mounted under that name.
 */
declare module '../../core/types' {
  interface RootState {
    articles: ArticlesState;
  }
}

/** Where an article or a failure without an id is kept. */
export const UNKNOWN = 'unknown';

const noLiveArticle: LiveArticleState = {
  id: '',
  article: {},
  loading: false,
  error: false,
  moreLiveArticleItems: { items: [], error: false, loading: false },
};
/**
 * The start state and the state after each clearing are this same object. Reducers copy and never
 * write to it, since a write would change what later clearings return.
 */
const empty: ArticlesState = { article: {}, loading: {}, error: {}, liveArticle: noLiveArticle };

/**
 * Removes the key instead of setting it to `undefined`: `{ a: 1, b: 2 }` without "a" is `{ b: 2
 * }`. The result is a new object even if the id wasn't there.
 */
const without = <Value>(map: ById<Value>, id: string): ById<Value> => {
  const { [id]: _, ...rest } = map;
  return rest;
};

/**
 * Taking the old article out lets a failure of the reload be recorded, as
 * `loadArticleFailedReducer` notes none for an article that is present. A repeat while the id is
 * loading changes nothing.
 */
const loadArticleReducer = (state: ArticlesState, { articleId }: { articleId: string }): ArticlesState =>
  state.loading[articleId]
    ? state
    : {
        ...state,
        article: without(state.article, articleId),
        error: without(state.error, articleId),
        loading: { ...state.loading, [articleId]: true },
      };

const loadArticleCompleteReducer = (state: ArticlesState, { article }: { article: ArticleModel }): ArticlesState => {
  // `||` sends an empty id to `UNKNOWN` as well as a missing one. Articles without an id overwrite
  // one another there.
  const id = article.id || UNKNOWN;
  return {
    ...state,
    loading: without(state.loading, id),
    error: without(state.error, id),
    article: { ...state.article, [id]: article },
  };
};

/**
 * An article can be present here when a pushed one fails: that path dispatches no `LOAD_ARTICLE`,
 * so the stored text was never taken out.
 */
const loadArticleFailedReducer = (state: ArticlesState, { articleId, message, error }: LoadFailure): ArticlesState => {
  const id = articleId || UNKNOWN;
  const loading = without(state.loading, id);
  // A story that is there stays. Only one that was asked for because it is missing has failed.
  return state.article[id]
    ? { ...state, loading }
    : { ...state, loading, error: { ...state.error, [id]: { message, error } } };
};

const handleLoadLiveArticleReducer = (state: LiveArticleState, { type, payload }: KnownAction): LiveArticleState => {
  switch (type) {
    case ArticlesTypes.LOAD_LIVE_ARTICLE:
      return { ...state, loading: true };
    case ArticlesTypes.LOAD_LIVE_ARTICLE_COMPLETE:
      return { ...state, id: payload.articleId, article: payload.article, loading: false };
    case ArticlesTypes.LOAD_LIVE_ARTICLE_FAILED:
      return { ...state, error: true };
    default:
      return state;
  }
};

type MoreItems = LiveArticleState['moreLiveArticleItems'];

const handleLoadMoreLiveArticleItemsReducer = (state: MoreItems, { type, payload }: KnownAction): MoreItems => {
  switch (type) {
    case ArticlesTypes.LOAD_MORE_LIVE_ARTICLE_ITEMS:
      return { ...state, articleId: payload.articleId, pageNumber: payload.pageNumber, loading: true, error: false };
    case ArticlesTypes.LOAD_MORE_LIVE_ARTICLE_ITEMS_COMPLETE:
      // An answer without items gives an empty list, so `items` is always an array.
      return { ...state, items: payload.items?.items ?? [], loading: false };
    case ArticlesTypes.LOAD_MORE_LIVE_ARTICLE_ITEMS_FAILED:
      return { ...state, error: true };
    default:
      return state;
  }
};

/**
 * Another live article doesn't reset the further page. Its `articleId` tells whose page it is.
 */
const liveReducer = (state: LiveArticleState, action: KnownAction): LiveArticleState => {
  const next = handleLoadLiveArticleReducer(state, action);
  const moreLiveArticleItems = handleLoadMoreLiveArticleItemsReducer(next.moreLiveArticleItems, action);
  return moreLiveArticleItems === next.moreLiveArticleItems ? next : { ...next, moreLiveArticleItems };
};

export const articlesReducer = (state = empty, action: KnownAction): ArticlesState => {
  switch (action.type) {
    case ArticlesTypes.LOAD_ARTICLE:
      return loadArticleReducer(state, action.payload);
    case ArticlesTypes.LOAD_ARTICLE_COMPLETE:
      return loadArticleCompleteReducer(state, action.payload);
    case ArticlesTypes.LOAD_ARTICLE_FAILED:
      return loadArticleFailedReducer(state, action.payload);
    case ArticlesTypes.CLEAR_ARTICLES:
      // The site name and the live article go too, not just the maps.
      return empty;
    case ArticlesTypes.SET_ARTICLE_SITE_NAME:
      return { ...state, articleSiteName: action.payload.siteName };
    default: {
      const liveArticle = liveReducer(state.liveArticle, action);
      return liveArticle === state.liveArticle ? state : { ...state, liveArticle };
    }
  }
};

const slice = ({ articles }: RootState): ArticlesState => articles;
/**
 * A missing id gives `undefined` without a lookup, so callers may pass an id they don't have yet.
 */
const byId =
  <Value>(pick: (state: ArticlesState) => ById<Value>) =>
  (id: string | null | undefined, state: RootState): Value | undefined =>
    id ? pick(slice(state))[id] : undefined;

export const ArticlesSelectors = {
  article: byId(({ article }) => article),
  loading: byId(({ loading }) => loading),
  error: byId(({ error }) => error),
  getLiveArticleId: (state: RootState) => slice(state).liveArticle.id,
  getLiveArticle: (state: RootState) => slice(state).liveArticle.article,
  getMoreLiveArticleItems: (state: RootState) => slice(state).liveArticle.moreLiveArticleItems,
  getArticleSiteName: (state: RootState) => slice(state).articleSiteName,
};
