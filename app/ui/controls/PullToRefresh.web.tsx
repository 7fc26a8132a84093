/*
 * Adds pull-to-refresh to a scrolling list in the browser. After mounting, an effect finds the
 * list's element and hands it to `followPull`, whose callbacks write the sign's position and
 * opacity straight to its DOM style, without a render. The second callback hides the sign again
 * and, after a long enough pull, calls `onRefresh`. While `refreshing` is set a spinner shows and
 * pulls do nothing.
 */
import { useEffect, useRef } from 'react';
import { type RefreshControlProps, StyleSheet, View } from 'react-native';
import { Icon } from '../icons/Icon';
import { Icons } from '../icons/names';
import { followPull } from './followPull';
import { Spinner } from './Spinner';

/** How far a finger has to pull, and how far the sign comes down at most. */
const ENOUGH = 80;
const FURTHEST = 64;

/** A list's `refreshControl`; the list puts itself in as the child. The browser's lists have none of their own. */
export const PullToRefresh = ({ children, ...props }: RefreshControlProps) => {
  const frame = useRef<View>(null);
  const sign = useRef<View>(null);
  // The effect runs once, so its callbacks read the props from here; captured directly, they would
  // stay those of the first render.
  const latest = useRef(props);
  latest.current = props;

  useEffect(() => {
    // The list has to stay the frame's first child, or another element would be followed.
    const scroller = (frame.current as unknown as HTMLElement).firstElementChild as HTMLElement;
    const { style } = sign.current as unknown as HTMLElement;
    // Keeps the browser's own overscroll, such as pull to reload, from answering the same gesture.
    scroller.style.overscrollBehaviorY = 'contain';
    const isReady = () => !latest.current.refreshing && latest.current.enabled !== false;
    const show = (pulled: number) => {
      // A pull of 80 moves the sign 40 px, turns it by 160 degrees and makes it opaque; from 128
      // on it stays at 64 px.
      style.transform = `translateY(${Math.min(pulled / 2, FURTHEST)}px) rotate(${pulled * 2}deg)`;
      style.opacity = String(Math.min(pulled / ENOUGH, 1));
    };
    return followPull(
      scroller,
      (pulled) => show(isReady() ? pulled : 0),
      (pulled) => {
        show(0);
        if (pulled >= ENOUGH && isReady()) latest.current.onRefresh?.();
      },
    );
  }, []);

  return (
    <View ref={frame} style={styles.frame}>
      {children}
      <View ref={sign} style={[styles.sign, styles.hidden]}>
        <Icon name={Icons.icon_refresh} size={20} />
      </View>
      {props.refreshing ? (
        <View style={[styles.sign, styles.down]}>
          <Spinner color={props.colors?.[0] ?? props.tintColor ?? '#212121'} />
        </View>
      ) : null}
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
    pointerEvents: 'none',
  },
  hidden: { opacity: 0 },
  down: { transform: [{ translateY: FURTHEST }] },
});
