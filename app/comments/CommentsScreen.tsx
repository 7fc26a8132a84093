import { useEffect, useMemo, useRef, useState } from 'react';
import { KeyboardAvoidingView, type ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { device } from '../../platform/device';
import { useUserId } from '../auth';
import { useDispatch, useSelector } from '../core';
import type { ScreenProps } from '../navigation';
import { Themed, ThemeManager, useKeyboardHeight, useStyle } from '../ui';
import { scrollToComment, showCommentForm } from './actions';
import { CommentList } from './CommentList';
import { CommentsClosed } from './CommentsClosed';
import { CommentForm, type Draft } from './form/CommentForm';
import { getComments, getScrollToComment, getShowingCommentForm, getStoryInfo } from './selectors';
import { useListProps } from './useListProps';

/** By then the new comment has its height. */
const BEFORE_SCROLL = 400;
const LONGEST_TRANSITION = 800;

const STYLE = ThemeManager.defineComponent('commentAll', {
  container: { flex: 1, backgroundColor: Themed.Colors.backgroundDefault },
  closed: { margin: 8 },
  underForm: { backgroundColor: Themed.Colors.backgroundLight },
});

const CommentsAll = ({ hasSettled }: { hasSettled: boolean }) => {
  const styles = useStyle(STYLE);
  const dispatch = useDispatch();
  const listProps = useListProps();
  const comments = useSelector(getComments);
  const { id, isClosed } = useSelector(getStoryInfo);
  const isShowingForm = useSelector(getShowingCommentForm);
  const wantsScroll = useSelector(getScrollToComment);
  const reader = useUserId();
  const keyboardHeight = useKeyboardHeight();
  const { bottom } = useSafeAreaInsets();
  const container = useRef<View>(null);
  const list = useRef<ScrollView>(null);
  const [position, setPosition] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it outlives a reload of the story, but none of these.
  const draft = useMemo((): Draft => ({ text: '' }), [id, reader, isShowingForm]);

  useEffect(() => void dispatch(showCommentForm()), [dispatch]);

  useEffect(() => {
    if (!wantsScroll) return;
    const timer = setTimeout(() => {
      list.current?.scrollToEnd({ animated: true });
      dispatch(scrollToComment(false));
    }, BEFORE_SCROLL);
    return () => clearTimeout(timer);
  }, [wantsScroll, dispatch]);

  const measure = () => {
    if (position <= 0) container.current?.measureInWindow((_, y) => setPosition(y));
  };

  const isIos = device.os === 'ios';
  const hasForm = isShowingForm && !isClosed && position > 0;
  return (
    <View onLayout={measure} ref={container} style={styles.container} testID="commentsScreen">
      <CommentList {...listProps} comments={comments} ref={list} showReplies />
      {isShowingForm && isClosed ? <CommentsClosed style={styles.closed} /> : null}
      {hasForm ? (
        <KeyboardAvoidingView behavior={isIos ? 'position' : undefined} keyboardVerticalOffset={isIos ? position : 0}>
          <CommentForm
            analyticsParams={listProps.analyticsParams}
            draft={draft}
            key={`${id} ${reader}`}
            mayFocus={hasSettled}
          />
        </KeyboardAvoidingView>
      ) : null}
      {/* Android's window doesn't shrink for the keyboard. */}
      <View style={[hasForm && styles.underForm, { height: bottom + (isIos ? 0 : keyboardHeight) }]} />
    </View>
  );
};

export const CommentsScreen = ({ navigation }: ScreenProps) => {
  const [hasSettled, setHasSettled] = useState(false);
  useEffect(() => {
    const settle = () => setHasSettled(true);
    // A page that comes without motion tells of no transition.
    const timer = setTimeout(settle, LONGEST_TRANSITION);
    const stopListening = navigation.addListener('transitionEnd', settle);
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [navigation]);
  return <CommentsAll hasSettled={hasSettled} />;
};
