import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { ArticlesSelectors, getActiveArticle } from '../../article';
import { LegacyAuthSelectors, shareSubscriberArticle } from '../../auth';
import { type RootState, useDispatch, useSelector } from '../../core';
import { createArticleId, isMetaArticle } from '../../framework';
import { ShareSubscriberArticleForm } from './ShareSubscriberArticleForm';

/** True for one draw whenever this flag rises, also when it has fallen again before anything could be drawn. */
const useHasRisen = (flag: (state: RootState) => boolean) => {
  const store = useStore<RootState>();
  const [hasRisen, setHasRisen] = useState(false);
  useEffect(() => store.subscribe(() => flag(store.getState()) && setHasRisen(true)), [store, flag]);
  useEffect(() => {
    if (hasRisen) setHasRisen(false);
  }, [hasRisen]);
  return hasRisen;
};

/** The article that is being read. A card that points at another article shows that one. */
const getReadArticle = (state: RootState) => {
  const article = getActiveArticle(state);
  if (!article || !isMetaArticle(article)) return article;
  return ArticlesSelectors.article(createArticleId(article), state) ?? article;
};

/** Gives the article that is being read to somebody, by mail. */
export const ShareSubscriberArticleContainer = () => {
  const dispatch = useDispatch();
  return (
    <ShareSubscriberArticleForm
      article={useSelector(getReadArticle)}
      hasFailed={useHasRisen(LegacyAuthSelectors.hasFailedSharing)}
      hasSucceeded={useHasRisen(LegacyAuthSelectors.hasSucceededSharing)}
      numberOfShares={useSelector(LegacyAuthSelectors.numberOfShares) ?? Number.NaN}
      send={(toEmailAddress, permatitle, site, analyticsData) =>
        dispatch(shareSubscriberArticle({ analyticsData, shareData: { permatitle, site, toEmailAddress } }))
      }
    />
  );
};
