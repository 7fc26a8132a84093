import { useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { generateArticleAnalyticsParams } from '../analytics';
import { getActiveArticle } from '../article';
import { useSelector } from '../core';

/** What the cards of a list tell about where they stand. */
export const useListProps = () => {
  const article = useSelector(getActiveArticle);
  const analyticsParams = useMemo(() => generateArticleAnalyticsParams(article), [article]);
  return { analyticsParams, routeName: useRoute().name };
};
