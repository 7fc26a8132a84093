import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Platform, View, type ViewProps, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const TURN = { duration: 250, easing: Easing.bezier(0.2, 0, 0, 1), reduceMotion: ReduceMotion.System };
/** A swipe this fast, in points a second, turns the page however short it is. */
const FAST = 400;

export interface CarouselHandle {
  next: () => void;
  previous: () => void;
}

interface CarouselProps {
  count: number;
  firstItem: number;
  width: number;
  renderItem: (index: number, isNear: boolean) => ReactNode;
  canSwipe: boolean;
  onSnapToItem: (index: number) => void;
  ref?: Ref<CarouselHandle>;
}

interface SlideProps extends Pick<CarouselProps, 'count' | 'width'> {
  index: number;
  position: SharedValue<number>;
  isShown: boolean;
  children: ReactNode;
}

const modulo = (value: number, count: number) => {
  'worklet';
  return ((value % count) + count) % count;
};

/** All slides lie in one row; each is moved to where it is nearest to the one that is shown, so the row has no end. */
const Slide = ({ index, count, width, position, isShown, children }: SlideProps) => {
  const place = useAnimatedStyle(() => {
    const distance = modulo(index - position.value + count / 2, count) - count / 2;
    return { transform: [{ translateX: (distance - index) * width }] };
  });
  return (
    <Animated.View aria-hidden={!isShown} style={[{ width }, place]}>
      {children}
    </Animated.View>
  );
};

/** In the browser a swipe would also turn the pager around the article. On phones the carousel alone gets it. */
const keepsTouches: ViewProps | false = Platform.OS === 'web' && {
  onStartShouldSetResponder: () => true,
  // Scrolling the article goes on.
  onResponderTerminationRequest: ({ nativeEvent }) => 'type' in nativeEvent && nativeEvent.type === 'scroll',
};

const row: ViewStyle = { flexDirection: 'row', alignItems: 'stretch', overflow: 'hidden' };

/** Slides side by side, as high as the highest, that turn round and round. */
export const Carousel = ({ count, firstItem, width, renderItem, canSwipe, onSnapToItem, ref }: CarouselProps) => {
  const position = useSharedValue(firstItem);
  const start = useSharedValue(firstItem);
  const [active, setActive] = useState(firstItem);

  const settle = (index: number) => {
    setActive(index);
    onSnapToItem(index);
  };
  const turnTo = (target: number) => {
    'worklet';
    start.value = target;
    position.value = withTiming(target, TURN);
    scheduleOnRN(settle, modulo(target, count));
  };
  useImperativeHandle(ref, () => ({
    next: () => turnTo(Math.round(start.value) + 1),
    previous: () => turnTo(Math.round(start.value) - 1),
  }));

  const swipe = Gesture.Pan()
    .enabled(canSwipe && count > 1)
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .onUpdate(({ translationX }) => {
      position.value = start.value - translationX / width;
    })
    .onEnd(({ translationX, velocityX }) => {
      const isTurned = Math.abs(translationX) > width / 4 || Math.abs(velocityX) > FAST;
      turnTo(start.value + (isTurned ? -Math.sign(translationX) : 0));
    });

  const isNear = (index: number) => [0, 1, count - 1].includes(modulo(index - active, count));
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View {...(canSwipe && count > 1 && keepsTouches)} style={[row, { width }]}>
        {Array.from({ length: count }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the slides of an article stay what and where they are.
          <Slide count={count} index={index} isShown={index === active} key={index} position={position} width={width}>
            {renderItem(index, isNear(index))}
          </Slide>
        ))}
      </View>
    </GestureDetector>
  );
};
