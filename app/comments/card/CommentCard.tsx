/*
 * Draws a comment and its loaded replies by recursion: `CommentCard` draws the comment,
 * `CommentReplies` draws a `CommentCard` for each reply, and so on until a comment has none. Props
 * travel down unchanged except for the comment itself. The error boundary surrounds the single
 * comment and not its thread, so a comment that can't be drawn disappears while its replies stay.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { AnalyticsEvents } from '../../analytics';
import { useDispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { ErrorBoundary } from '../../ui/ui';
import { loadNextReplyPage } from '../actions';
import { PagingButton } from '../PagingButton';
import { getReplies, getRequesting } from '../selectors';
import { useCommentStyle } from '../style';
import { Comment, type CommentProps } from './Comment';
import { FadeIn } from './FadeIn';

/**
 * Goes on from the end of the loaded page. A cursor of null is passed as undefined, as if there
 * were none.
 */
const LoadMoreButton = ({ comment, analyticsParams }: CommentProps) => {
  const styles = useCommentStyle();
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  return (
    <PagingButton
      analyticsName={AnalyticsEvents.COMMENTS_PAGE_REPLIES}
      analyticsParams={analyticsParams}
      isBusy={useSelector(getRequesting)}
      label={t('Load more replies…')}
      onPress={() => dispatch(loadNextReplyPage(comment.id, comment.repliesPageInfo?.endCursor ?? undefined))}
      style={comment.depth < 1 && styles.indent}
    />
  );
};

/** One line and one indent serve a whole conversation, however deep it goes. */
const CommentReplies = (props: CommentProps) => {
  const { id, depth, repliesPageInfo } = props.comment;
  const styles = useCommentStyle();
  // Compares the replies one by one, so a new array with the same entries causes no render.
  const replies = useSelector(getReplies(id), shallowEqual);
  // Without a loaded reply there is no paging button here either; `Comment` shows its own in that
  // case.
  if (replies.length === 0) return null;
  // Depth 0 sets the line around its replies, and cards of depth 1 add the indent. From depth 2 on
  // neither is added, so the text doesn't get narrower.
  return (
    <View style={depth < 1 && styles.childView}>
      {repliesPageInfo?.hasNextPage ? <LoadMoreButton {...props} /> : null}
      {replies.map((reply) => (
        <CommentCard {...props} comment={reply} key={reply.id} />
      ))}
    </View>
  );
};

/** A comment with its thread. */
export const CommentCard = memo(({ isLast, ...props }: CommentProps & { isLast?: boolean }) => {
  // `isLast` has been taken out of `props`, so it marks this card and is not inherited by the
  // replies.
  const { comment, showReplies } = props;
  const styles = useCommentStyle();
  // A reply in a thread goes without the card style, being inside the card of its parent. In a
  // list of single comments a reply is a card of its own.
  return (
    <FadeIn
      style={[
        styles.commentItem,
        !(showReplies && comment.replyTo) && styles.commentCard,
        showReplies && comment.depth === 1 && styles.indent,
        isLast && styles.last,
      ]}
    >
      <ErrorBoundary name="Comment" renderError={() => null}>
        <Comment {...props} />
      </ErrorBoundary>
      {showReplies ? <CommentReplies {...props} /> : null}
    </FadeIn>
  );
});
