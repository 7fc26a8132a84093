/*
 * Polls where its wrapper lies and reports when full visibility changes. The first layout sets a
 * flag, the effect then starts an interval, and each look compares the measured place with the
 * last answer.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Dimensions, Text, type TextProps, View, type ViewProps } from 'react-native';

interface InViewProps extends TextProps {
  active?: boolean;
  /** Milliseconds between two looks. */
  delay?: number;
  isText?: boolean;
  onChange: (visible: boolean) => void;
  children?: ReactNode;
}

const isVisible = (x: number, y: number, width: number, height: number) => {
  const screen = Dimensions.get('window');
  const bottom = y + height;
  const right = x + width;
  // Both vertical edges must fit: in a window 800 high, y 700 with height 100 counts, height 101
  // does not. The left edge may stick out, as only the right one is checked.
  return bottom !== 0 && y >= 0 && bottom <= screen.height && right > 0 && right <= screen.width;
};

/** Tells whenever the whole of its content comes into the window or leaves it. */
export const InView = ({ active = true, delay = 100, isText = false, onChange, children, ...rest }: InViewProps) => {
  const wrapper = useRef<View & Text>(null);
  const [isLaidOut, setIsLaidOut] = useState(false);
  const report = useRef(onChange);
  // Renewed on each render, so a new callback reaches the running timer without restarting it.
  report.current = onChange;

  useEffect(() => {
    if (!active || !isLaidOut) return;
    // Undefined equals neither answer, so the first look after a start reports.
    let last: boolean | undefined;
    const look = () =>
      wrapper.current?.measureInWindow((...place) => {
        const visible = isVisible(...place);
        if (visible === last) return;
        last = visible;
        report.current(visible);
      });
    const timer = setInterval(look, delay);
    return () => clearInterval(timer);
  }, [active, delay, isLaidOut]);

  const onLayout = () => setIsLaidOut(true);
  if (isText) {
    return (
      <Text {...rest} onLayout={onLayout} ref={wrapper}>
        {children}
      </Text>
    );
  }
  return (
    <View {...(rest as ViewProps)} onLayout={onLayout} ref={wrapper}>
      {children}
    </View>
  );
};
