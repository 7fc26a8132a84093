import type { Ref } from 'react';
import { ScrollView, View } from 'react-native';
import { rowColumn, ThemeManager, useStyle } from '../ui';
import type { CommentProps } from './card/Comment';
import { CommentCard } from './card/CommentCard';
import { Header } from './Header';
import type { CommentEntry } from './types';

const STYLE = ThemeManager.defineComponent('commentList', {
  container: { flex: 1 },
  list: { ...rowColumn, paddingTop: 2, paddingHorizontal: 10 },
});

interface CommentListProps extends Omit<CommentProps, 'comment'> {
  comments: CommentEntry[];
  ref?: Ref<ScrollView>;
}

/**
 * With threads it scrolls by itself; without, it is a part of the article's page. Every card stays drawn: they come
 * ten at a time, and one may hold an open editor.
 */
export const CommentList = ({ comments, ref, ...card }: CommentListProps) => {
  const styles = useStyle(STYLE);
  const list = (
    <View style={styles.list}>
      <Header featured={!card.showReplies} />
      {comments.map((comment, index) => (
        <CommentCard {...card} comment={comment} isLast={index === comments.length - 1} key={comment.id} />
      ))}
    </View>
  );
  if (!card.showReplies) return list;
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      ref={ref}
      style={styles.container}
    >
      {list}
    </ScrollView>
  );
};
