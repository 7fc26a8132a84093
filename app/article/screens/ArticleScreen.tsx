import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { useDispatch, useSelector } from '../../core';
import type { RouteActions, ScreenOptions, ScreenProps } from '../../navigation';
import { ErrorBoundary } from '../../ui/ui';
import { activateArticle } from '../activeArticle/slice';
import { loadArticleComplete } from '../articles/actions';
import { ArticlesSelectors } from '../articles/slice';
import { ArticleViewSelector } from '../page/ArticleViewSelector';
import { ArticleHeader } from './ArticleHeader';

/** One article, opened by a link, a gift or a push message. */
export const ArticleScreen = ({ route }: ScreenProps<typeof RouteActions.Article>) => {
  const { articleSummary, isGiftedArticle } = route.params ?? {};
  const dispatch = useDispatch();
  const isStored = useSelector((state) => Boolean(ArticlesSelectors.article(articleSummary?.id, state)));

  // A sign-in clears all stored articles. A gifted one came with its link and can't be loaded again: it is stored anew.
  const isLostGift = Boolean(isGiftedArticle) && !isStored;
  // A layout effect: the article has to be stored before an effect of the view below asks for it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a gift that was cleared (`isLostGift`) has to be stored again.
  useLayoutEffect(() => {
    if (articleSummary?.body) dispatch(loadArticleComplete(articleSummary));
  }, [articleSummary, isLostGift, dispatch]);

  useFocusEffect(
    useCallback(() => {
      if (articleSummary) dispatch(activateArticle(articleSummary, true));
    }, [articleSummary, dispatch]),
  );

  return (
    <ErrorBoundary name="ArticleStream">
      <ArticleViewSelector active articleSummary={articleSummary} isGiftedArticle={isGiftedArticle} />
    </ErrorBoundary>
  );
};

ArticleScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  header: () => <ArticleHeader goBack={navigation.goBack} />,
});
