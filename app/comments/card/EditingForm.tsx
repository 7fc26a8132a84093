/*
 * Lets a reader rewrite a comment inside its card. The typed text lives in local state and, when
 * the caller passes `edits`, is also kept there under the comment's id, so a draft can outlast
 * this component. UPDATE checks the text and dispatches `commentEdited`; complaints and closing go
 * to the caller through `setError` and `cancelEdit`.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import type { AnalyticsParameters } from '../../analytics';
import { useDispatch } from '../../core';
import { useTranslation } from '../../i18n';
import { Touchable } from '../../ui/ui';
import { commentEdited } from '../actions';
import { GrowingField } from '../form/GrowingField';
import { HIGHEST_FIELD } from '../form/style';
import { useRemaining } from '../form/useRemaining';
import type { StoryInfo } from '../selectors';
import { useCommentStyle } from '../style';
import { bodyOf, lengthError, openingText } from '../text';
import type { CommentEntry } from '../types';

interface EditingFormProps {
  comment: CommentEntry;
  analyticsParams: AnalyticsParameters;
  storyInfo: StoryInfo;
  /** In place of the comment's own text. */
  startText?: string;
  edits?: Map<string, string>;
  setError: (error: string) => void;
  cancelEdit: () => void;
}

export const EditingForm = (props: EditingFormProps) => {
  const { comment, analyticsParams, storyInfo, startText, edits, setError, cancelEdit } = props;
  const styles = useCommentStyle();
  const { t } = useTranslation('article');
  const dispatch = useDispatch();
  // Stays the measure for "unchanged" even when `startText` fills the field, so a restored draft
  // still counts as an edit.
  const opening = openingText(comment.body);
  const [text, setText] = useState(startText ?? opening);
  const { min, max, remaining, isAtLimit, counterStyle } = useRemaining(text);

  const postUpdate = () => {
    // Without a story id, or with the text as it was, nothing is sent and the editor closes as on
    // CANCEL.
    if (!storyInfo.id || text === opening) return cancelEdit();
    // Blank text gets its own message; other text is measured untrimmed, with its outer spaces.
    const complaint = text.trim() ? lengthError(text, min) : t('Please enter your comment.');
    if (complaint) return setError(complaint);
    cancelEdit();
    dispatch(commentEdited(analyticsParams)({ ...comment, body: bodyOf(text) }, storyInfo.id, undefined, { text }));
  };
  const button = (label: string, onPress: () => void) => (
    <Touchable accessibilityRole="button" onPress={onPress} style={styles.action}>
      <Text style={styles.editText}>{label}</Text>
    </Touchable>
  );

  return (
    <>
      <View style={[styles.postContainer, isAtLimit && styles.postcontainerLimit]}>
        <GrowingField
          accessibilityLabel={t('Comment')}
          autoFocus
          maxHeight={HIGHEST_FIELD}
          maxLength={max}
          onChangeText={(typed) => {
            // A complaint belongs to the text it was made about, so typing clears it.
            setError('');
            setText(typed);
            edits?.set(comment.id, typed);
          }}
          style={[styles.postInput, isAtLimit && styles.postInputLimit]}
          value={text}
        />
      </View>
      <Text style={counterStyle}>
        {t('{{remainingCharacters}} characters remaining', { remainingCharacters: remaining })}
      </Text>
      <View style={styles.editItemContainer}>
        {button(t('CANCEL'), cancelEdit)}
        {button(t('UPDATE'), postUpdate)}
      </View>
    </>
  );
};
