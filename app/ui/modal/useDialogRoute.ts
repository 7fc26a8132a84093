import { useNavigation } from '@react-navigation/native';
import { CardAnimationContext } from '@react-navigation/stack';
import { useContext, useEffect, useRef, useState } from 'react';

/** What the frame needs of the route it is drawn in: its transition, the way back, and a fresh start when reopened. */
export const useDialogRoute = () => {
  const navigation = useNavigation();
  const [opening, setOpening] = useState(0);
  const isLeaving = useRef(false);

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
    /** A second press while the dialog leaves must not close the page beneath as well. */
    close: () => {
      if (navigation.isFocused()) navigation.goBack();
    },
  };
};
