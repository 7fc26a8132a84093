import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from '../../core';
import { translate } from '../../i18n';
import { hideCommentForm, showCommentForm } from '../actions';
import { isClosedForModification } from '../entries';
import { getCommentsModificationDelay } from '../selectors';
import type { CommentEntry } from '../types';

const TICK = 1000;

/** Whether the reader may edit this comment, and does. The screen's form is away meanwhile. */
export const useEditing = ({ id, timestamp, userIsAuthor }: CommentEntry, edits?: Map<string, string>) => {
  const dispatch = useDispatch();
  const windowLength = useSelector(getCommentsModificationDelay);
  const [isClosed, setIsClosed] = useState(() => isClosedForModification(timestamp, windowLength));
  // Under another screen it would take that one's form and keyboard away.
  const isOnTop = useNavigation().isFocused();
  const [startText, setStartText] = useState(isOnTop ? edits?.get(id) : undefined);
  const [isEditing, setIsEditing] = useState(startText !== undefined && !isClosed);
  const [error, setError] = useState('');

  // The form also comes back when a reload takes the card away under its editor.
  useEffect(() => {
    if (!isEditing) return;
    dispatch(hideCommentForm());
    return () => void dispatch(showCommentForm());
  }, [isEditing, dispatch]);

  useEffect(() => {
    if (isClosed) return;
    const timer = setInterval(() => {
      if (!isClosedForModification(timestamp, windowLength)) return;
      if (isEditing) setError(translate('article~Your editing time has run out'));
      setIsEditing(false);
      setIsClosed(true);
    }, TICK);
    return () => clearInterval(timer);
  }, [isClosed, isEditing, timestamp, windowLength]);

  return {
    mayEdit: userIsAuthor && !isClosed,
    isEditing,
    /** What the editor begins with, in place of the comment's own text. */
    startText,
    error,
    setError,
    startEdit: (text?: string) => {
      if (text !== undefined) edits?.set(id, text);
      setStartText(text);
      setIsEditing(true);
    },
    cancelEdit: () => {
      edits?.delete(id);
      setIsEditing(false);
    },
  };
};
