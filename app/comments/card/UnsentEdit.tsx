import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch } from '../../core';
import { textTakenBack } from '../actions';
import type { CommentEntry, UnsentText } from '../types';

interface UnsentEditProps {
  comment: CommentEntry;
  unsent: UnsentText;
  isEditing: boolean;
  startEdit: (text: string) => void;
}

/** Opens the editor again with an edit that didn't arrive, on whichever screen the reader sees the comment. */
export const UnsentEdit = ({ comment, unsent, isEditing, startEdit }: UnsentEditProps) => {
  const dispatch = useDispatch();
  const isOnTop = useIsFocused();
  // A newer edit, open or sent, began with this one's text.
  const isOutdated = isEditing || Boolean(comment.formerBody && comment.body !== unsent.comment.body);
  useEffect(() => {
    if (!isOnTop) return;
    if (!isOutdated) startEdit(unsent.text);
    dispatch(textTakenBack(unsent));
  });
  return null;
};
