/*
 * Lets a list in the browser be refreshed by pulling it down, worked out from raw touch events.
 * The effect binds its listeners once, at mount, and they share the point where the finger came
 * down and the distance pulled. Both live outside React's state, and the sign is moved through its
 * style directly, so a pull renders nothing again.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icons } from '../../ui';
import { Icon } from '../../ui/ui';

interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
  style?: StyleProp<ViewStyle>;
  /** The scrolling area, which puts itself in here. */
  children?: ReactNode;
}

/** How far a finger has to pull, and how far the sign comes down at most. */
const ENOUGH = 80;
/**
 * Reached at a pull of 128, since the sign moves half as far as the finger.
 */
const FURTHEST = 64;

/** The browser's lists have no pull to refresh of their own. */
export const PullToRefresh = ({ onRefresh, children }: PullToRefreshProps) => {
  const frame = useRef<View>(null);
  const sign = useRef<View>(null);
  // The effect runs once and would hold on to the first onRefresh; through this ref a release
  // calls the latest.
  const refresh = useRef(onRefresh);
  refresh.current = onRefresh;

  useEffect(() => {
    const area = frame.current as unknown as HTMLElement;
    // The scrolling area has to be the first child, ahead of the sign.
    const scroller = area.firstElementChild as HTMLElement;
    const { style } = sign.current as unknown as HTMLElement;
    // Without this the browser's own pull to refresh could answer the same gesture.
    scroller.style.overscrollBehaviorY = 'contain';
    let start: { x: number; y: number } | null = null;
    let pulled = 0;

    const show = () => {
      // A pull of 80 brings the sign down 40 pixels, turns it by 160 degrees and makes it fully
      // opaque.
      const down = Math.min(pulled / 2, FURTHEST);
      style.transform = `translateY(${down}px) rotate(${pulled * 2}deg)`;
      style.opacity = String(Math.min(pulled / ENOUGH, 1));
    };
    const begin = ({ touches }: TouchEvent) => {
      const [finger] = touches;
      const isAtTop = scroller.scrollTop <= 0 && touches.length === 1;
      start = isAtTop && finger ? { x: finger.clientX, y: finger.clientY } : null;
    };
    const pull = ({ touches }: TouchEvent) => {
      const [finger] = touches;
      if (!start || !finger) return;
      const down = finger.clientY - start.y;
      // A swipe to the next page sinks a little on its way.
      const isSideways = pulled === 0 && Math.abs(finger.clientX - start.x) > Math.abs(down);
      // Without a start the further moves of this touch are ignored, until a finger comes down
      // anew.
      if (isSideways) start = null;
      pulled = isSideways || scroller.scrollTop > 0 ? 0 : Math.max(0, down);
      show();
    };
    const release = () => {
      // Has to be read before the distance goes back to zero.
      const isEnough = pulled >= ENOUGH;
      start = null;
      pulled = 0;
      show();
      if (isEnough) refresh.current();
    };

    const listeners = { touchstart: begin, touchmove: pull, touchend: release, touchcancel: release };
    for (const [type, listener] of Object.entries(listeners)) {
      area.addEventListener(type, listener as EventListener, { passive: true });
    }
    return () => {
      for (const [type, listener] of Object.entries(listeners)) {
        area.removeEventListener(type, listener as EventListener);
      }
    };
  }, []);

  return (
    <View ref={frame} style={styles.frame}>
      {children}
      <View pointerEvents="none" ref={sign} style={styles.sign}>
        <Icon name={Icons.icon_refresh} size={20} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  sign: {
    position: 'absolute',
    top: -44,
    alignSelf: 'center',
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0px 1px 4px #21212133',
    opacity: 0,
  },
});
