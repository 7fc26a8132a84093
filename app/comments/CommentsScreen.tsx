/*
 * Shows the whole discussion of one article with the writing form beneath it. The screen remembers
 * its article, holds what the reader has typed, and waits for the page transition to settle; the
 * inner component draws the list, the form and the room for the keyboard. Until the store holds
 * the remembered article again, a spinner takes the inner component's place. The typed text lives
 * in the outer component, so it survives that swap.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { KeyboardAvoidingView, type ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { device } from '../../platform/device';
import { activateArticle, getActiveArticle } from '../article';
import { useUserId } from '../auth';
import { getState, useDispatch, useSelector } from '../core';
import type { ScreenProps } from '../navigation';
import { Themed, ThemeManager, useKeyboardHeight, useStyle, useTheme } from '../ui';
import { Spinner } from '../ui/ui';
import { scrollToComment, showCommentForm } from './actions';
import { CommentList } from './CommentList';
import { CommentsClosed } from './CommentsClosed';
import { CommentForm } from './form/CommentForm';
import { getComments, getScrollToComment, getShowingCommentForm, getStoryInfo } from './selectors';
import type { Draft } from './types';
import { useListProps } from './useListProps';

/** By then the new comment has its height. */
const BEFORE_SCROLL = 400;
/**
 * The upper limit on waiting for `transitionEnd`, after which the form may take the focus anyway.
 */
const LONGEST_TRANSITION = 800;

const STYLE = ThemeManager.defineComponent('commentAll', {
  container: { flex: 1, backgroundColor: Themed.Colors.backgroundDefault },
  closed: { margin: 8 },
  underForm: { backgroundColor: Themed.Colors.backgroundLight },
});

interface CommentsAllProps {
  draft: Draft;
  edits: Map<string, string>;
  hasSettled: boolean;
}

const CommentsAll = ({ draft, edits, hasSettled }: CommentsAllProps) => {
  const styles = useStyle(STYLE);
  const dispatch = useDispatch();
  const listProps = useListProps();
  const comments = useSelector(getComments);
  const { isClosed } = useSelector(getStoryInfo);
  const isShowingForm = useSelector(getShowingCommentForm);
  const wantsScroll = useSelector(getScrollToComment);
  const keyboardHeight = useKeyboardHeight();
  const { bottom } = useSafeAreaInsets();
  const container = useRef<View>(null);
  const list = useRef<ScrollView>(null);
  const [position, setPosition] = useState(0);

  useEffect(() => void dispatch(showCommentForm()), [dispatch]);

  // The request to scroll is a flag in the store. It is lowered once the scroll has begun, so that
  // the next request raises it anew and runs this effect again. Leaving within the delay cancels
  // the timer.
  useEffect(() => {
    if (!wantsScroll) return;
    const timer = setTimeout(() => {
      list.current?.scrollToEnd({ animated: true });
      dispatch(scrollToComment(false));
    }, BEFORE_SCROLL);
    return () => clearTimeout(timer);
  }, [wantsScroll, dispatch]);

  // Layout can be reported many times, but after the first positive `y` the position stays fixed.
  // The form waits for that value, because on iOS it is the keyboard offset.
  const measure = () => {
    if (position <= 0) container.current?.measureInWindow((_, y) => setPosition(y));
  };

  // On iOS the avoiding view lifts the form, and the strip at the bottom is only as high as the
  // safe area. Elsewhere the strip also takes the keyboard's height: an inset of 24 and a keyboard
  // of 300 make 324.
  const isIos = device.os === 'ios';
  const hasForm = isShowingForm && !isClosed && position > 0;
  return (
    <View onLayout={measure} ref={container} style={styles.container} testID="commentsScreen">
      <CommentList {...listProps} comments={comments} edits={edits} ref={list} showReplies />
      {isShowingForm && isClosed ? <CommentsClosed style={styles.closed} /> : null}
      {hasForm ? (
        <KeyboardAvoidingView behavior={isIos ? 'position' : undefined} keyboardVerticalOffset={isIos ? position : 0}>
          <CommentForm analyticsParams={listProps.analyticsParams} draft={draft} mayFocus={hasSettled} />
        </KeyboardAvoidingView>
      ) : null}
      {/* Android's window doesn't shrink for the keyboard. */}
      <View style={[hasForm && styles.underForm, { height: bottom + (isIos ? 0 : keyboardHeight) }]} />
    </View>
  );
};

/**
 * The comments in the store are those of the article that was opened last. A link in one of them brings in another's:
 * on the reader's return the screen's own article is opened again.
 */
const useOwnComments = () => {
  const dispatch = useDispatch();
  // Read once, on the first render, and kept from then on, whichever article becomes active later.
  const [article] = useState(() => getActiveArticle(getState()));
  useFocusEffect(
    useCallback(() => {
      if (article && getActiveArticle(getState())?.id !== article.id) dispatch(activateArticle(article, true));
    }, [article, dispatch]),
  );
  // False while another article is active, which keeps its comments from being drawn here. A
  // screen that began without an article has nothing to compare and always gets true.
  return useSelector((state) => !article || getActiveArticle(state)?.id === article.id);
};

export const CommentsScreen = ({ navigation }: ScreenProps) => {
  const { colors } = useTheme();
  const reader = useUserId();
  const areHeld = useOwnComments();
  const [hasSettled, setHasSettled] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was typed belongs to one reader, so another reader is a reason to start empty.
  const typed = useMemo(() => ({ draft: { text: '' }, edits: new Map<string, string>() }), [reader]);
  useEffect(() => {
    const settle = () => setHasSettled(true);
    // A page that comes without motion tells of no transition.
    const timer = setTimeout(settle, LONGEST_TRANSITION);
    // Whichever comes first, this event or the timer, settles the page; the second call sets the
    // same value and changes nothing.
    const stopListening = navigation.addListener('transitionEnd', settle);
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [navigation]);
  if (!areHeld) return <Spinner color={colors.accent} />;
  // The key remounts everything below for another reader, so the measured position and other local
  // state start afresh along with the typed text.
  return <CommentsAll {...typed} hasSettled={hasSettled} key={reader} />;
};
