import { useMemo } from 'react';
import { Dimensions } from 'react-native';
import { device } from '../../../platform/device';
import { AnalyticsScreens } from '../../analytics';
import type { ParamsOf, RouteActions } from '../../navigation';
import { ThemedSafeAreaView } from '../../ui/ui';
import { ArticleStream, type ArticleStreamProps } from '../list/ArticleStream';
import { type StreamDescriptor, StreamType } from '../types';

type Section = ParamsOf<typeof RouteActions.Category>;

interface ArticleListProps {
  route: {
    /** A section's path with a name to show, or a whole stream. Whatever else there is goes to the list. */
    params?: Partial<Omit<ArticleStreamProps, 'stream'>> & {
      stream?: Section['stream'] | StreamDescriptor;
      name?: Section['name'];
    };
  };
}

const LONGEST = 12;
const NARROW = 320;

/** Narrow Android phones have no room for more beside the back button. */
const fitted = (title: string) =>
  title.length > LONGEST && Dimensions.get('window').width <= NARROW && device.os === 'android'
    ? `${title.slice(0, LONGEST)}...`
    : title;

/** One stream of articles on a page of its own. */
export const ArticleListScreen = ({ route }: ArticleListProps) => {
  const { stream: wanted, name: _, ...listProps } = route.params ?? {};
  const stream = useMemo(
    () => (typeof wanted === 'string' ? { name: wanted, type: StreamType.CATEGORY } : wanted),
    [wanted],
  );
  return <ThemedSafeAreaView>{stream ? <ArticleStream {...listProps} stream={stream} /> : null}</ThemedSafeAreaView>;
};

ArticleListScreen.navigationOptions = ({ route }: ArticleListProps) => {
  const { stream, name } = route.params ?? {};
  const title = typeof stream === 'object' ? stream.name : (name ?? stream ?? '');
  return { title: fitted(title), analyticsName: AnalyticsScreens.CATEGORY };
};
