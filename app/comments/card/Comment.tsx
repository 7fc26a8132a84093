/*
 * Draws a single comment: its details, then its text or the editor, then what the reader can do
 * with it. `useEditing` decides whether the reader may edit, and this splits the card: an editable
 * comment gets the edit button and any unsent text, another one gets `InteractOptions`. Replies
 * are drawn by the card around it; here there is at most a button to load the first of them.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { AnalyticsEvents, type AnalyticsParameters } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Icons } from '../../ui';
import { Icon, Touchable } from '../../ui/ui';
import { loadNextReplyPage } from '../actions';
import { isOnItsWay } from '../entries';
import { keepsFocus } from '../form/focus';
import { PagingButton } from '../PagingButton';
import { getReplies, getRequesting, getStoryInfo, getUnsentText, type StoryInfo } from '../selectors';
import { useCommentStyle } from '../style';
import type { CommentEntry } from '../types';
import { CommentBody } from './CommentBody';
import { CommentDetails } from './CommentDetails';
import { EditingForm } from './EditingForm';
import { InteractOptions } from './InteractOptions';
import { UnsentEdit } from './UnsentEdit';
import { useEditing } from './useEditing';

/**
 * `CommentCard` hands these on to the replies with just `comment` exchanged, so the other fields
 * have to hold for a whole thread.
 */
export interface CommentProps {
  comment: CommentEntry;
  /** The article's. */
  analyticsParams: AnalyticsParameters;
  /** Threads, as on the comments screen; otherwise single comments. */
  showReplies: boolean;
  /** Of the screen that shows the list. */
  routeName: string;
  /** What has been typed into open editors, by comment: a card leaves while its story is loaded afresh. */
  edits?: Map<string, string>;
}

/**
 * Decides when a new story info causes a render. A change in any other field is ignored, so a
 * field that the card or its children come to depend on must be compared here too.
 */
const isSameStory = (one: StoryInfo, other: StoryInfo) => one.id === other.id && one.isClosed === other.isClosed;

/** Stands for replies of which none has been loaded. */
const Replies = ({ comment }: Pick<CommentProps, 'comment'>) => {
  // The request names no cursor, as there is no loaded page to go on from. The button in
  // `CommentCard` passes one.
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  return (
    <PagingButton
      analyticsName={AnalyticsEvents.COMMENTS_PAGE_REPLIES}
      isBusy={useSelector(getRequesting)}
      label={t('Load more of this conversation…')}
      onPress={() => dispatch(loadNextReplyPage(comment.id))}
    />
  );
};

/** One comment, without its replies. */
export const Comment = memo(({ comment, analyticsParams, showReplies, routeName, edits }: CommentProps) => {
  const styles = useCommentStyle();
  const { t } = useTranslation('article');
  const storyInfo = useSelector(getStoryInfo, isSameStory);
  // Selects a boolean, not the list, so further replies don't render this comment again. With a
  // `replyCount` of 3 and none held, the button for replies shows; after the first has come, it
  // goes.
  const holdsReplies = useSelector((state) => getReplies(comment.id)(state).length > 0);
  // `error` is kept here and not in the editor, so it stays visible above the text after the
  // editor has closed.
  const { mayEdit, isEditing, startText, error, setError, startEdit, cancelEdit } = useEditing(comment, edits);
  const unsent = useSelector(getUnsentText(comment.id));
  // While the comment is on its way the edit button stays but is disabled, and the unsent text is
  // hidden.
  const isSent = isOnItsWay(comment);
  // Spread into the editor and the options, which thus get the same story info.
  const about = { comment, analyticsParams, storyInfo };
  return (
    <View testID="comment">
      <CommentDetails comment={comment} />
      {error ? (
        <Text accessibilityRole="alert" style={styles.characterTextWarn}>
          {error}
        </Text>
      ) : null}
      {isEditing ? (
        <EditingForm {...about} cancelEdit={cancelEdit} edits={edits} setError={setError} startText={startText} />
      ) : (
        <CommentBody comment={comment} />
      )}
      {mayEdit && !isEditing ? (
        <View {...keepsFocus} style={styles.atRight}>
          <Touchable accessibilityRole="button" disabled={isSent} onPress={() => startEdit()} style={styles.action}>
            <Text style={[styles.editText, isSent && styles.disabled]}>{t('EDIT')}</Text>
            <Icon name={Icons.icon_edit} size={16} style={[styles.icon, isSent && styles.iconDisabled]} />
          </Touchable>
        </View>
      ) : null}
      {mayEdit && unsent && !isSent ? (
        <UnsentEdit comment={comment} isEditing={isEditing} startEdit={startEdit} unsent={unsent} />
      ) : null}
      {mayEdit ? null : <InteractOptions {...about} routeName={routeName} />}
      {showReplies && !holdsReplies && comment.replyCount > 0 ? <Replies comment={comment} /> : null}
    </View>
  );
});
