/*
 * Shows nothing without a usable story, a spinner while a request runs, and otherwise the top
 * comments with their buttons. The outer component owns the map of typed edits and hands it down
 * through the inner one to the list.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { getActiveArticle } from '../article';
import { useUserId } from '../auth';
import { useSelector } from '../core';
import { Themed, ThemeManager, useStyle, useTheme } from '../ui';
import { Space, Spinner } from '../ui/ui';
import { CommentsButton, CreateCommentButton } from './buttons';
import { CommentList } from './CommentList';
import { getRequesting, getStoryInfo, getTopComments, hasStoryFailed } from './selectors';
import { useListProps } from './useListProps';

const STYLE = ThemeManager.defineComponent('commentFeatured', {
  container: { width: '100%', paddingVertical: 30, backgroundColor: Themed.Colors.backgroundDefault },
});

/**
 * Mounted only while no request runs, so its own state would be lost at each spinner. That is why
 * `edits` comes from the parent, where it outlives the swap.
 */
const TopComments = ({ edits }: { edits: Map<string, string> }) => {
  const { isClosed, publishedCount } = useSelector(getStoryInfo);
  const article = useSelector(getActiveArticle);
  return (
    <>
      {isClosed ? null : <CreateCommentButton article={article} />}
      <Space height={10} />
      <CommentList {...useListProps()} comments={useSelector(getTopComments)} edits={edits} showReplies={false} />
      <Space height={10} />
      {publishedCount > 0 ? <CommentsButton /> : null}
    </>
  );
};

/** Under an article: its top comments, and the ways to the others. */
export const CommentsFeatured = () => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  // Needs both a story id and no failure; a failed story hides the whole block, spinner included.
  const hasStory = useSelector((state) => Boolean(getStoryInfo(state).id) && !hasStoryFailed(state));
  const requesting = useSelector(getRequesting);
  const reader = useUserId();
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was typed belongs to one reader, so another reader is a reason to start empty.
  const edits = useMemo(() => new Map<string, string>(), [reader]);
  // Stands below the hooks, which must run in the same order on each render.
  if (!hasStory) return null;
  return (
    <View style={styles.container}>
      {requesting ? <Spinner color={colors.accent} /> : <TopComments edits={edits} />}
    </View>
  );
};
