import { useMemo } from 'react';
import { AnalyticsScreens } from '../../analytics';
import { ThemedSafeAreaView } from '../../ui/ui';
import { ArticleStream } from '../list/ArticleStream';
import { type Keyword, keywordStream } from './keyword';

interface KeywordListProps {
  route: {
    params?: { name?: string; stream?: Keyword };
  };
}

/** The articles that carry one keyword. */
export const KeywordListScreen = ({ route }: KeywordListProps) => {
  const keyword = route.params?.stream;
  const stream = useMemo(() => keyword && keywordStream(keyword), [keyword]);
  return <ThemedSafeAreaView>{stream ? <ArticleStream stream={stream} /> : null}</ThemedSafeAreaView>;
};

KeywordListScreen.navigationOptions = ({ route }: KeywordListProps) => ({
  title: route.params?.name ?? '',
  analyticsName: AnalyticsScreens.TAG,
});
