import { useMemo } from 'react';
import { AnalyticsEvents, AnalyticsParams, AnalyticsScreens } from '../../analytics';
import { ThemedSafeAreaView } from '../../ui/ui';
import { ArticleStream } from '../list/ArticleStream';
import { type StreamDescriptor, StreamType } from '../types';

interface KeywordListProps {
  route: {
    params?: { name?: string; stream?: { id?: string; name: string; group: string; keyword: string } };
  };
}

type Keyword = NonNullable<NonNullable<KeywordListProps['route']['params']>['stream']>;

const streamOf = ({ id, name, group, keyword }: Keyword): StreamDescriptor => {
  const analyticsParams = { [AnalyticsParams.TAG]: keyword };
  return {
    name: id || name,
    type: StreamType.KEYWORD,
    keyword,
    group,
    pagingAnalyticsProps: { analyticsName: AnalyticsEvents.TAG_PAGE, analyticsParams },
    refreshAnalyticsProps: { analyticsName: AnalyticsEvents.TAG_REFRESH, analyticsParams },
  };
};

/** The articles that carry one keyword. */
export const KeywordListScreen = ({ route }: KeywordListProps) => {
  const keyword = route.params?.stream;
  const stream = useMemo(() => keyword && streamOf(keyword), [keyword]);
  return <ThemedSafeAreaView>{stream ? <ArticleStream stream={stream} /> : null}</ThemedSafeAreaView>;
};

KeywordListScreen.navigationOptions = ({ route }: KeywordListProps) => ({
  title: route.params?.name ?? '',
  analyticsName: AnalyticsScreens.TAG,
});
