import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { ZQUtils } from '../../core';

export interface ArticleScrollHandle {
  scroll: (y: number) => void;
}

interface ArticleScrollViewProps {
  /** These two name the article to the recommendations that will stand below it. */
  siteId?: number;
  articleURL: string;
  style?: StyleProp<ViewStyle>;
  /** Told where the reader is, each time a scroll has come to rest. */
  setScrollPosition?: (y: number) => void;
  children?: ReactNode;
  ref?: Ref<ArticleScrollHandle>;
}

export const ArticleScrollView = ({ style, setScrollPosition, children, ref }: ArticleScrollViewProps) => {
  const list = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({ scroll: (y) => list.current?.scrollTo({ x: 0, y, animated: true }) }));
  const onScrollEnd = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setScrollPosition?.(nativeEvent.contentOffset.y);
  return (
    <ScrollView
      onMomentumScrollEnd={onScrollEnd}
      onScrollEndDrag={onScrollEnd}
      overScrollMode={ZQUtils.disableOverScrollForAndroid()}
      ref={list}
      scrollIndicatorInsets={{ right: 1 }}
      style={style}
    >
      {children}
    </ScrollView>
  );
};
