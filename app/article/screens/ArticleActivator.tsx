import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback } from 'react';
import { useDispatch } from '../../core';
import type { ArticleSummary } from '../../framework';
import { ErrorBoundary } from '../../ui/ui';
import { activateArticle } from '../activeArticle/slice';

interface ArticleActivatorProps {
  active: boolean;
  articleSummary: ArticleSummary;
  renderError: () => ReactNode;
  children: ReactNode;
}

/** Tells when its page is the one that is read, and keeps the page's failures from the others. */
export const ArticleActivator = ({ active, articleSummary, renderError, children }: ArticleActivatorProps) => {
  const dispatch = useDispatch();
  useFocusEffect(
    useCallback(() => {
      dispatch(activateArticle(articleSummary, active));
    }, [active, articleSummary, dispatch]),
  );
  return <ErrorBoundary renderError={renderError}>{children}</ErrorBoundary>;
};
