import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Text, type TextInput, View } from 'react-native';
import type { AnalyticsParameters } from '../../analytics';
import { afterInteractions, getState, useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { navigateTo, RouteActions, RouteNames } from '../../navigation';
import { focusRing } from '../../ui';
import { Touchable } from '../../ui/ui';
import {
  commentFormBlurred,
  commentFormFocused,
  commentSubmitted,
  replyCancelled,
  replyStarted,
  replyToComment,
  textTakenBack,
} from '../actions';
import { buildComment } from '../entries';
import {
  getCommentFromAppState,
  getNewReplyInfo,
  getStoryId,
  getUnsentText,
  getUsername,
  isCommentFormFocused,
  isUsernameMissing,
} from '../selectors';
import { useCommentStyle } from '../style';
import { bodyOf, isEmptyBody, lengthError } from '../text';
import type { Draft, ReplyInfo } from '../types';
import { keepsFocus, whenLeft } from './focus';
import { GrowingField } from './GrowingField';
import { HIGHEST_FIELD, useFormStyle } from './style';
import { useRemaining } from './useRemaining';
import { WhoWrites } from './WhoWrites';

const determineAction = (target: ReplyInfo | null, analyticsParams: AnalyticsParameters) =>
  target ? replyToComment(analyticsParams) : commentSubmitted(analyticsParams);

interface CommentFormProps {
  analyticsParams: AnalyticsParameters;
  /** Outlives the form, which is away while its story is loaded afresh. Typing draws nothing but the form. */
  draft: Draft;
  /** False while the screen slides in. */
  mayFocus: boolean;
}

export const CommentForm = ({ analyticsParams, draft, mayFocus }: CommentFormProps) => {
  const styles = useFormStyle();
  const shared = useCommentStyle();
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  const storyId = useSelector(getStoryId);
  const username = useSelector(getUsername);
  const isNameMissing = useSelector(isUsernameMissing);
  const target = useSelector(getNewReplyInfo);
  const parentRevisionId = useSelector((state) => getCommentFromAppState(target?.id)(state)?.revisionId);
  const unsent = useSelector(getUnsentText());
  const wantsFocus = useSelector(isCommentFormFocused);
  const isOnTop = useIsFocused();
  const navigation = useNavigation();
  const field = useRef<TextInput>(null);
  /**
   * True from a press on "POST" until the field has lost the focus, on phones a moment later. Only then is a reply
   * over, and may a text that couldn't be sent return to the field.
   */
  const isLeaving = useRef(false);
  const [text, setText] = useState(draft.text);
  const [error, setError] = useState('');
  const [isFocused, setIsFocused] = useState(false);
  const { min, max, remaining, isAtLimit, counterStyle } = useRemaining(text);

  useEffect(() => {
    // A field that has the focus already is left alone: the reader may have tabbed on to "POST" before this would run.
    if (wantsFocus && mayFocus && !field.current?.isFocused()) return afterInteractions(() => field.current?.focus());
  }, [wantsFocus, mayFocus]);

  // When the reader returns to this screen, a reply that they began goes on, unless they are answering somebody else.
  useEffect(() => {
    if (!isOnTop) return;
    if (draft.target && !getNewReplyInfo(getState()))
      dispatch(replyStarted({ ...draft.target, route: RouteNames.Comments }));
    return () => {
      // The press that led to another page has taken the focus, and that has already ended the reply.
      if (!navigation.isFocused()) draft.target ??= draft.formerTarget;
    };
  }, [draft, isOnTop, navigation, dispatch]);
  useEffect(() => {
    if (isOnTop) draft.target = target;
  }, [draft, isOnTop, target]);

  const onFocus = () => {
    setIsFocused(true);
    dispatch(commentFormFocused());
  };
  const onBlur = () => {
    isLeaving.current = false;
    draft.formerTarget = draft.text ? target : null;
    setIsFocused(false);
    dispatch(replyCancelled());
    dispatch(commentFormBlurred());
  };
  const onChangeText = (typed: string) => {
    draft.text = typed;
    draft.formerTarget = null;
    setError('');
    setText(typed);
  };

  // A text that couldn't be sent returns to the field, before what was typed since, unless that answers somebody else.
  // biome-ignore lint/correctness/useExhaustiveDependencies: leaving the field (`isFocused`) ends a reply to somebody else, and then the text can return.
  useEffect(() => {
    const chosen = getNewReplyInfo(getState());
    if (!unsent || !isOnTop || isLeaving.current || (chosen && chosen.id !== unsent.target?.id)) return;
    onChangeText([unsent.text, draft.text].filter(Boolean).join('\n'));
    dispatch(textTakenBack(unsent));
  }, [unsent, isOnTop, isFocused]);

  const errorOf = (body: string) => {
    if (isNameMissing) return t('Please enter a username');
    if (isEmptyBody(body)) return target ? t('Please enter your reply.') : t('Please enter your comment.');
    return lengthError(text, min);
  };
  const onPost = () => {
    const body = bodyOf(text);
    const complaint = errorOf(body);
    if (complaint) return setError(complaint);
    const comment = buildComment(username, body, target?.id ?? null, target ? target.depth + 1 : 0);
    if (storyId)
      dispatch(determineAction(target, analyticsParams)(comment, storyId, parentRevisionId, { text, target }));
    onChangeText('');
    isLeaving.current = Boolean(field.current?.isFocused());
    field.current?.blur();
  };
  const navigateToMyComments = () => {
    field.current?.blur();
    navigateTo(RouteActions.MyComments());
  };

  const leaving = whenLeft(onBlur);
  const limitText = isAtLimit && shared.postInputLimit;
  return (
    <View {...leaving.form} style={styles.container}>
      <View style={styles.column}>
        <WhoWrites
          cancelReply={() => dispatch(replyCancelled())}
          isFocused={isFocused}
          navigateToMyComments={navigateToMyComments}
          target={target}
          username={username}
        />
        {error ? (
          <Text accessibilityRole="alert" style={styles.error}>
            {error}
          </Text>
        ) : null}
        <View style={[styles.frame, isAtLimit && styles.frameLimit, isFocused && focusRing]}>
          <View style={styles.field}>
            <GrowingField
              {...leaving.field}
              accessibilityLabel={t('Add a comment')}
              hitSlop={12}
              maxHeight={HIGHEST_FIELD}
              maxLength={Math.max(max, text.length)}
              onChangeText={onChangeText}
              onFocus={onFocus}
              ref={field}
              style={[shared.postInput, limitText]}
              value={text}
            />
          </View>
          <View {...keepsFocus}>
            <Touchable accessibilityRole="button" onPress={onPost} style={styles.post}>
              <Text style={[styles.postText, limitText]}>{t('POST')}</Text>
            </Touchable>
          </View>
        </View>
        <Text style={[counterStyle, styles.counter]}>{`${remaining} ${t('characters remaining')}`}</Text>
      </View>
    </View>
  );
};
