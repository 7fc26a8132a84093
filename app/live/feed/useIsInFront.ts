import { useIsFocused } from '@react-navigation/native';
import { useEffect, useId } from 'react';
import { createSlot } from '../../core';

const lastSeen = createSlot('');

/**
 * One poll, one page and one race serve the whole app. They belong to the live view that the reader saw last: a dialog
 * over it changes nothing, another live article does.
 */
export const useIsInFront = (active: boolean) => {
  const view = useId();
  const isSeen = useIsFocused() && active;
  useEffect(() => {
    if (isSeen) lastSeen.fill(view);
  }, [isSeen, view]);
  return lastSeen.useValue() === view && active;
};
