// What the markets card and the farm tables share.

import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextProps, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Polygon } from 'react-native-svg';
import { useTheme } from '../ui';
import { drawing } from '../ui/logos';
import { Spinner } from '../ui/ui';
import { useMarketsStyle } from './style';

const triangle = (points: string) =>
  drawing({ width: 9, height: 7 }, '', (ink) => <Polygon fill={ink} points={points} />);
const IndicatorUp = triangle('0,7 4.5,0 9,7');
const IndicatorDown = triangle('0,0 4.5,7 9,0');

/** The width that a table's columns need with text of the usual size. */
const TABLE_WIDTH = 320;

/** A text in a column of a table. It grows with the reader's setting as far as the window has room for all columns. */
export const Cell = (props: TextProps) => (
  <Text maxFontSizeMultiplier={Math.max(1, useWindowDimensions().width / TABLE_WIDTH)} {...props} />
);

interface MovementProps {
  /** Only its sign counts. */
  direction: number;
  percentage: string;
  style: StyleProp<ViewStyle>;
}

/** A rise or a fall, by its sign as well as by its colour. */
export const Movement = ({ direction, percentage, style }: MovementProps) => {
  const styles = useMarketsStyle();
  const { colors } = useTheme();
  return (
    <View style={[styles.movement, style]}>
      {direction > 0 && <IndicatorUp color={colors.positive} />}
      {direction < 0 && <IndicatorDown color={colors.negative} />}
      {direction === 0 && (
        <Text allowFontScaling={false} style={styles.dash}>
          -
        </Text>
      )}
      <Cell style={[styles.percentage, direction > 0 && styles.positive, direction < 0 && styles.negative]}>
        {percentage ? `(${percentage}%)` : ''}
      </Cell>
    </View>
  );
};

export const Waiting = ({ size }: { size?: 'large' }) => (
  <View style={useMarketsStyle().waiting}>
    <Spinner color={useTheme().colors.accent} size={size} />
  </View>
);

export const Footer = ({ text, children }: { text: string; children?: ReactNode }) => {
  const styles = useMarketsStyle();
  return (
    <View style={styles.footer}>
      <Text style={styles.footerText}>{text.trim()}</Text>
      {children}
    </View>
  );
};
