import { DialogStates, getUser, PostAuthTarget, showAuth } from '../../auth';
import { useDispatch, useSelector } from '../../core';
import type { ArticleSummary } from '../../framework';
import { toggleBookmark } from './actions';
import { isArticleBookmarked } from './selectors';

/** What a bookmark button shows and does. Somebody who isn't signed in is asked to register. */
export const useBookmark = (article: ArticleSummary) => {
  const dispatch = useDispatch();
  const isSignedIn = useSelector((state) => Boolean(getUser(state)));
  const isBookmarked = useSelector((state) => isArticleBookmarked(state, String(article.id)));
  const toggle = () => {
    dispatch(
      isSignedIn
        ? toggleBookmark(article, !isBookmarked)
        : showAuth({ mode: DialogStates.SignUpGeneral, target: PostAuthTarget.BOOKMARKS }),
    );
  };
  return { isBookmarked, toggle };
};
