import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';

/** As long as a dialog takes to rise. */
const RISING = 300;

/**
 * The browser goes over the whole page when the focus moves to another layer, which would hold up a dialog on its way.
 * Only a reader at the keyboard needs it before that.
 */
const onKeyOrAfter = (wait: number, task: () => void) => {
  const end = () => {
    clearTimeout(timer);
    document.removeEventListener('keydown', run, true);
  };
  const run = () => {
    end();
    task();
  };
  const timer = setTimeout(run, wait);
  document.addEventListener('keydown', run, true);
  return end;
};

/**
 * One layer of the dialogs' stack: out of reach for pointer, keyboard and screen reader while another lies over it.
 * A dialog takes the keyboard's focus when it opens, and the control that opened it gets it back.
 */
export const DialogLayer = ({ children, isDialog }: { children: ReactNode; isDialog: boolean }) => {
  const frame = useRef<View>(null);
  const lastFocused = useRef<HTMLElement | null>(null);
  const isFocused = useIsFocused();

  useEffect(() => {
    const layer = frame.current as unknown as HTMLElement;
    const remember = (event: FocusEvent) => {
      lastFocused.current = event.target as HTMLElement;
    };
    layer.addEventListener('focusin', remember);
    return () => layer.removeEventListener('focusin', remember);
  }, []);

  useEffect(() => {
    const layer = frame.current as unknown as HTMLElement;
    // A reader who comes back can use the layer at once.
    if (isFocused) layer.inert = false;
    const moveFocus = () => {
      layer.inert = !isFocused;
      if (!isFocused || layer.contains(document.activeElement)) return;
      const target = lastFocused.current?.isConnected ? lastFocused.current : isDialog && layer;
      if (target) target.focus({ preventScroll: true });
    };
    return onKeyOrAfter(RISING, moveFocus);
  }, [isFocused, isDialog]);

  return (
    <View ref={frame} style={{ flex: 1, outlineWidth: 0 }} tabIndex={-1}>
      {children}
    </View>
  );
};
