import { useNavigation } from '@react-navigation/native';
import { CardAnimationContext } from '@react-navigation/stack';
import { useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';

/** Longer than the time between the two halves of a double press. */
export const RISING_MS = 400;

/** What the frame needs of the route it is drawn in: its transition, the way back, and a fresh start when reopened. */
export const useDialogRoute = () => {
  const navigation = useNavigation();
  const [opening, setOpening] = useState(0);
  const isLeaving = useRef(false);
  const openedAt = useRef(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `opening` changes each time the dialog opens, and each opening sets the time anew.
  useLayoutEffect(() => {
    openedAt.current = performance.now();
  }, [opening]);

  // A dialog opened again while it is still closing would show what was typed before, a password too.
  useEffect(() => {
    const leave = navigation.addListener('beforeRemove' as never, () => {
      isLeaving.current = true;
    });
    const focus = navigation.addListener('focus' as never, () => {
      if (isLeaving.current) setOpening((count) => count + 1);
      isLeaving.current = false;
    });
    return () => {
      leave();
      focus();
    };
  }, [navigation]);

  return {
    progress: useContext(CardAnimationContext)?.current.progress,
    contentKey: opening,
    isRising: () => performance.now() - openedAt.current < RISING_MS,
    /** A second press while the dialog leaves must not close the page beneath as well. */
    close: () => {
      if (navigation.isFocused()) navigation.goBack();
    },
  };
};
