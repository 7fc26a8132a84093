import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import { device } from '../../../platform/device';

/** The keyboard's height, 0 when there is none. While another screen covers this one, the value doesn't change. */
export const useKeyboardHeight = () => {
  const [height, setHeight] = useState(0);
  useFocusEffect(
    useCallback(() => {
      const time = device.os === 'ios' ? 'Will' : 'Did';
      // A browser's keyboard has no metrics.
      setHeight((Keyboard.isVisible() && Keyboard.metrics()?.height) || 0);
      const hide = () => setHeight(0);
      const listening = [
        Keyboard.addListener(`keyboard${time}Show`, (event) => setHeight(event.endCoordinates.height)),
        Keyboard.addListener(`keyboard${time}Hide`, hide),
        // For a keyboard that was already going when the screen came back.
        Keyboard.addListener('keyboardDidHide', hide),
      ];
      return () => {
        for (const each of listening) each.remove();
      };
    }, []),
  );
  return height;
};

export const useIsKeyboardOpen = () => useKeyboardHeight() > 0;
