/*
 * Draws a column of headers whose content unfolds on a press. Each Fold has its own state from
 * useUnfolding, so opening one doesn't close another. The content is mounted only while open or
 * moving, and its measured height drives the animation.
 */
import { type ReactNode, useState } from 'react';
import { Animated, View } from 'react-native';
import { Touchable } from '../../ui/ui';
import { inPlace } from '../inPlace';
import { useUnfolding } from '../useUnfolding';
import { type Cells, SectionContent, SectionHeader } from './rows';

const FOLD_MS = 400;
/**
 * Takes the content out of the flow while it moves, so that it is measured at its natural height
 * and not at that of the clipping parent.
 */
const measured = { position: 'absolute', left: 0, right: 0 } as const;

export interface Section {
  header: Cells;
  rows: ReactNode;
}

const Fold = ({ header, rows, isFirst }: Section & { isFirst: boolean }) => {
  const { isOpen, isMoving, progress, toggle } = useUnfolding(FOLD_MS, isFirst);
  const [fullHeight, setFullHeight] = useState(0);
  // Maps progress to pixels: with a measured height of 300, a progress of 0.5 gives 150. At rest
  // the height is 'auto', so content that changes size isn't cut off.
  const height = progress.interpolate({ inputRange: [0, 1], outputRange: [0, fullHeight] });
  return (
    <View style={{ marginTop: isFirst ? 0 : 1 }}>
      <Touchable
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        activeOpacity={1}
        onPress={toggle}
      >
        <SectionHeader {...header} isActive={isOpen} />
      </Touchable>
      {isOpen || isMoving ? (
        <Animated.View style={{ height: isMoving ? height : 'auto', overflow: 'hidden' }}>
          <View onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)} style={isMoving && measured}>
            <SectionContent contentRows={rows} />
          </View>
        </Animated.View>
      ) : null}
    </View>
  );
};

/** Sections that fold, each by itself. At first only the first is open. */
export const Accordion = ({ sections }: { sections: Section[] }) =>
  inPlace(sections, (section, index) => <Fold {...section} isFirst={index === 0} />);
