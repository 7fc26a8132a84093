import { type ReactElement, useEffect, useLayoutEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { StyledText } from '../../app/ui/controls/StyledText';
import { TrackedTouchable } from '../../app/ui/controls/TrackedTouchable';

const COUNT = 1000;
const ROUNDS = 40;
const PAUSE_MS = 30;
const words = 'Words';

const rows = {
  bare: (index: number) => (
    <Pressable accessibilityRole="button" key={index} onPress={() => {}}>
      <Text>{words}</Text>
    </Pressable>
  ),
  ours: (index: number) => (
    <TrackedTouchable analyticsName="bench" key={index} onPress={() => {}}>
      <StyledText>{words}</StyledText>
    </TrackedTouchable>
  ),
};

interface DrawingProps {
  row: (index: number) => ReactElement;
  onDrawn: (milliseconds: number) => void;
}

const Drawing = ({ row, onDrawn }: DrawingProps) => {
  const started = performance.now();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first drawing is measured.
  useLayoutEffect(() => {
    onDrawn(performance.now() - started);
  }, []);
  return <View>{Array.from({ length: COUNT }, (_, index) => row(index))}</View>;
};

/** Draws a thousand of our touch areas with text and a thousand bare ones in turn, and says how long each took. */
export const ControlsBench = () => {
  const [times, setTimes] = useState<number[]>([]);
  const [isEmpty, setIsEmpty] = useState(true);
  const round = times.length;

  // Each drawing starts on an empty page: taking the last one away is not part of it.
  useEffect(() => {
    if (!isEmpty) return;
    const pause = setTimeout(() => setIsEmpty(false), PAUSE_MS);
    return () => clearTimeout(pause);
  }, [isEmpty]);

  if (round < ROUNDS) {
    const note = (time: number) => {
      setTimes([...times, time]);
      setIsEmpty(true);
    };
    return isEmpty ? null : <Drawing key={round} onDrawn={note} row={round % 2 ? rows.ours : rows.bare} />;
  }
  // The fastest is the one that nothing else on the machine has disturbed.
  const fastest = (turn: number) => Math.min(...times.filter((_, index) => index % 2 === turn));
  const result = { reference: fastest(0), ours: fastest(1), ratio: fastest(1) / fastest(0) };
  return <Text {...{ dataSet: { look: 'ready' } }}>{JSON.stringify(result)}</Text>;
};
