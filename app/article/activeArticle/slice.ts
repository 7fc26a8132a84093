import type { KnownAction, MadeBy, RootState } from '../../core/types';
import type { ArticleModel, ArticleSummary } from '../../framework';

export const STATE_KEY = 'article-action';

export const ArticleActionTypes = {
  ACTIVATE_ARTICLE: 'article-action/ACTIVATE_ARTICLE',
  ARTICLE_ACTIVATED: 'article-action/ARTICLE_ACTIVATED',
  SHARE_ARTICLE: 'article-action/SHARE_ARTICLE',
  ARTICLE_SHARED: 'article-action/ARTICLE_SHARED',
  ARTICLE_LINK_VISIBLE: 'article-action/ARTICLE_LINK_VISIBLE',
} as const;

export type AnyArticle = ArticleModel | ArticleSummary;

export interface VisibleLink {
  article: AnyArticle;
  url: string;
  /** Its place among the body's links, from 1. */
  position: number;
  total: number;
  date: Date;
}

export interface ArticleActionState {
  activeArticle?: ArticleModel;
  articleActionbar: { canShare: boolean; canBookmark: boolean };
}

declare module '../../core/types' {
  interface RootState {
    'article-action': ArticleActionState;
  }
  interface Actions {
    activeArticle: MadeBy<typeof ArticleActionCreators>;
  }
}

/** The reader looks at this article now; with `active` false, no longer. */
export const activateArticle = (article: AnyArticle, active: boolean) => ({
  type: ArticleActionTypes.ACTIVATE_ARTICLE,
  payload: { article, active },
});
export const articleActivated = (article: AnyArticle, active: boolean) => ({
  type: ArticleActionTypes.ARTICLE_ACTIVATED,
  payload: { article, active },
});
export const shareArticle = (payload: AnyArticle) => ({ type: ArticleActionTypes.SHARE_ARTICLE, payload });
export const articleShared = () => ({ type: ArticleActionTypes.ARTICLE_SHARED });
export const articleLinkVisible = (payload: { links: VisibleLink[] }) => ({
  type: ArticleActionTypes.ARTICLE_LINK_VISIBLE,
  payload,
});

export const ArticleActionCreators = {
  activateArticle,
  articleActivated,
  shareArticle,
  articleShared,
  articleLinkVisible,
};

const initial: ArticleActionState = { articleActionbar: { canShare: true, canBookmark: true } };

export const activateArticleReducer = (state = initial, { type, payload }: KnownAction): ArticleActionState => {
  if (type !== ArticleActionTypes.ACTIVATE_ARTICLE) return state;
  const { article, active } = payload;
  if (active) return { ...state, activeArticle: { ...article } };
  // A page may report late that it was left. The article that has been opened since stays the active one.
  const isAnother = state.activeArticle && state.activeArticle.id !== article.id;
  return isAnother ? state : { ...state, activeArticle: undefined };
};

const slice = (state: RootState) => state[STATE_KEY];

/** The article that the reader looks at. */
export const getActiveArticle = (state: RootState) => slice(state).activeArticle;
/** Which buttons the cards and the header of an article have. */
export const getArticleActions = (state: RootState) => slice(state).articleActionbar;
export const getCommentStatus = (state: RootState) => getActiveArticle(state)?.commentStatus ?? '';

export const ArticleActionSelectors = { getActiveArticle, getArticleActions, getCommentStatus };
