/*
 * Puts the commenting guidelines and the username form on one scrolling page, which gives up the
 * keyboard's height at its bottom and scrolls to the form once the smaller page has been laid out.
 */
import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { useUserId } from '../../auth';
import { CommentingGuidelines } from '../../comments/ui';
import { useKeyboardHeight } from '../../ui';
import { useDetailsStyle } from '../details/style';
import { UsernameUpdate } from './UsernameUpdate';

export const MyCommentsScreen = () => {
  const styles = useDetailsStyle();
  const page = useRef<ScrollView>(null);
  const keyboardHeight = useKeyboardHeight();
  // The page ends above the keyboard, and the field is at the end of the page.
  const showField = () => {
    if (keyboardHeight > 0) page.current?.scrollToEnd();
  };
  // The user id as the form's key makes React mount a new form for another user, so text typed
  // before doesn't carry over.
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      onLayout={showField}
      ref={page}
      style={[styles.page, { marginBottom: keyboardHeight }]}
    >
      <CommentingGuidelines style={styles.commentingGuidelines} />
      <UsernameUpdate key={useUserId()} />
    </ScrollView>
  );
};
