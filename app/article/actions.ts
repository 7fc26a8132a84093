/*
 * Makes the share and article-loaded actions and reads which buttons an article shows. Its share
 * action has the same type string as the one in activeArticle/slice, so shareArticleEpic answers
 * both.
 */
import type { RootState } from '../core/types';
import type { ArticleSummary } from '../framework';

export const ArticleActionTypes = { SHARE_ARTICLE: 'article-action/SHARE_ARTICLE' } as const;

interface ActionBarSwitches {
  canShare: boolean;
  canBookmark: boolean;
}

export interface ArticleActionState {
  articleActionbar: ActionBarSwitches;
}

declare module '../core/types' {
  interface RootState {
    'article-action'?: ArticleActionState;
  }
}

/**
 * Used as long as the state has no article-action slice, so both switches are on by default.
 */
const bothOn: ActionBarSwitches = { canShare: true, canBookmark: true };

/** Which buttons the cards and the header of an article have. */
export const getArticleActions = (state: RootState) => state['article-action']?.articleActionbar ?? bothOn;

export const shareArticle = (payload: ArticleSummary) => ({ type: ArticleActionTypes.SHARE_ARTICLE, payload });

export const LOAD_ARTICLE_COMPLETE = 'article/LOAD_ARTICLE_COMPLETE';

/** Keeps an article that has arrived. */
export const loadArticleComplete = (article: ArticleSummary) => ({ type: LOAD_ARTICLE_COMPLETE, payload: { article } });
