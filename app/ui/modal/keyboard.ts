import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import { device } from '../../../platform/device';

const events = () =>
  device.os === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** The keyboard's height, 0 without it. A screen that is covered keeps its last value. */
export const useKeyboardHeight = () => {
  const [height, setHeight] = useState(0);
  useFocusEffect(
    useCallback(() => {
      const [SHOW, HIDE] = events();
      const show = Keyboard.addListener(SHOW, (event) => setHeight(event.endCoordinates.height));
      const hide = Keyboard.addListener(HIDE, () => setHeight(0));
      return () => {
        show.remove();
        hide.remove();
      };
    }, []),
  );
  return height;
};

export const useIsKeyboardOpen = () => useKeyboardHeight() > 0;
