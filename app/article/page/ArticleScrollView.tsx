/*
 * Scrolls an article's content and puts the recommendations below it. When a scroll comes to rest,
 * the position goes to the caller and the measurements go to `Outbrain`.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { useScrollEnd } from '../../../platform/scrollEnd';
import { ZQUtils } from '../../core';
import { Outbrain, type ScrollEnd } from '../recommendations/Outbrain';

export interface ArticleScrollHandle {
  scroll: (y: number) => void;
}

interface ArticleScrollViewProps {
  /** These two name the article to the recommendations that stand below it. */
  siteId?: number;
  /**
   * Also the key of `Outbrain`: a new address mounts it afresh.
   */
  articleURL: string;
  style?: StyleProp<ViewStyle>;
  /** Told where the reader is, each time a scroll has come to rest. */
  setScrollPosition?: (y: number) => void;
  children?: ReactNode;
  ref?: Ref<ArticleScrollHandle>;
}

export const ArticleScrollView = (props: ArticleScrollViewProps) => {
  const { siteId, articleURL, style, setScrollPosition, children, ref } = props;
  // Kept with the address it was measured under. After a rest on article A and a change to B, the
  // addresses differ, so `Outbrain` gets undefined until B has come to rest itself.
  const [rested, setRested] = useState<ScrollEnd & { articleURL: string }>();
  const list = useRef<ScrollView>(null);
  // Callers get `scroll` and not the scroll view itself. Before the view is mounted, a call does
  // nothing.
  useImperativeHandle(ref, () => ({ scroll: (y) => list.current?.scrollTo({ x: 0, y, animated: true }) }));
  const endListeners = useScrollEnd(({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
    setScrollPosition?.(contentOffset.y);
    setRested({ articleURL, contentOffset, contentSize, layoutMeasurement });
  });
  return (
    <ScrollView
      {...endListeners}
      overScrollMode={ZQUtils.disableOverScrollForAndroid()}
      ref={list}
      scrollIndicatorInsets={{ right: 1 }}
      style={style}
    >
      {children}
      <Outbrain
        articleURL={articleURL}
        key={articleURL}
        scrollEndEvent={rested?.articleURL === articleURL ? rested : undefined}
        siteId={siteId}
      />
    </ScrollView>
  );
};
