import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/**
 * For a `Modal` that belongs to a screen. It stands over all others, so it would hide the story that a link or a
 * notification opens.
 */
export const useCloseOnLeave = (close: () => void) => {
  const isFocused = useIsFocused();
  const leave = useEffectEvent(close);
  useEffect(() => {
    if (!isFocused) leave();
  }, [isFocused]);
};
