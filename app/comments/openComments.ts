import { getActiveArticle } from '../article';
import type { RootState } from '../core/types';
import { RouteActions } from '../navigation';

/** The way to all comments of the article that is being read. */
export const openComments = (state: RootState) => RouteActions.Comments(undefined, getActiveArticle(state)?.id);
