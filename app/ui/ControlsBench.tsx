import { type ReactElement, useLayoutEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { StyledText } from './controls/StyledText';
import { TrackedTouchable } from './controls/TrackedTouchable';

const COUNT = 1000;
const ROUNDS = 30;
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: each drawing is measured once.
  useLayoutEffect(() => {
    onDrawn(performance.now() - started);
  }, []);
  return <View>{Array.from({ length: COUNT }, (_, index) => row(index))}</View>;
};

const median = (times: number[]) => [...times].sort((one, other) => one - other)[times.length >> 1] ?? 0;

/** Draws a thousand of our touch areas with text and a thousand bare ones in turn, and says how long each took. */
export const ControlsBench = () => {
  const [times, setTimes] = useState<number[]>([]);
  const round = times.length;
  if (round < ROUNDS) {
    const note = (time: number) => setTimeout(() => setTimes([...times, time]));
    return <Drawing key={round} onDrawn={note} row={round % 2 ? rows.ours : rows.bare} />;
  }
  // The first rounds also warm the code up.
  const measured = (turn: number) => median(times.filter((_, index) => index >= ROUNDS / 3 && index % 2 === turn));
  const result = { reference: measured(0), ours: measured(1), ratio: measured(1) / measured(0) };
  return <Text {...{ dataSet: { look: 'ready' } }}>{JSON.stringify(result)}</Text>;
};
