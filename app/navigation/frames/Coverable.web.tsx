import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';

/**
 * Lets a screen be touched, and reached by the keyboard, only while it is in front. A dialog takes the keyboard's
 * focus when it opens and gives it back when it closes.
 */
export const Coverable = ({ children }: { children: ReactNode }) => {
  const frame = useRef<View>(null);
  const left = useRef<HTMLElement | null>(null);
  const isFocused = useIsFocused();
  useEffect(() => {
    const page = frame.current as unknown as HTMLElement | null;
    if (!page) return;
    const active = document.activeElement as HTMLElement | null;
    if (!isFocused && active && page.contains(active)) left.current = active;
    page.inert = !isFocused;
    if (!isFocused || page.contains(active)) return;
    if (left.current?.isConnected) left.current.focus({ preventScroll: true });
    else page.focus({ preventScroll: true });
  }, [isFocused]);
  return (
    <View ref={frame} style={{ flex: 1, outlineWidth: 0 }} tabIndex={-1}>
      {children}
    </View>
  );
};
