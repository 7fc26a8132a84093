/*
 * Turns the keyword in the route into a stream descriptor and hands that to the shared list, or
 * draws an empty page when the route carries none.
 */
import { useMemo } from 'react';
import { AnalyticsScreens } from '../../analytics';
import type { RouteActions, ScreenProps } from '../../navigation';
import { ThemedSafeAreaView } from '../../ui/ui';
import { ArticleStream } from '../list/ArticleStream';
import { keywordStream } from './keyword';

type KeywordListProps = ScreenProps<typeof RouteActions.Keyword>;

/** The articles that carry one keyword. */
export const KeywordListScreen = ({ route }: KeywordListProps) => {
  const keyword = route.params?.stream;
  // The hooks behind the list depend on the descriptor's identity, so a new object on every render
  // would run their effects again.
  const stream = useMemo(() => keyword && keywordStream(keyword), [keyword]);
  return <ThemedSafeAreaView>{stream ? <ArticleStream stream={stream} /> : null}</ThemedSafeAreaView>;
};

KeywordListScreen.navigationOptions = ({ route }: KeywordListProps) => ({
  title: route.params?.name ?? '',
  analyticsName: AnalyticsScreens.TAG,
});
