import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import Svg from 'react-native-svg';

export interface LogoProps {
  width?: number;
  height?: number;
  /** The ink of marks that have one; their other colours stay. */
  color?: string;
  style?: ViewStyle;
}

/** A logo with a size of its own. A given width or height replaces it. */
export const drawing = (size: { width: number; height: number }, ink: string, draw: (ink: string) => ReactNode) =>
  Object.assign(
    ({ width = size.width, height = size.height, color = ink, style }: LogoProps) => (
      <Svg width={width} height={height} viewBox={`0 0 ${size.width} ${size.height}`} style={[style]}>
        {draw(color)}
      </Svg>
    ),
    { size },
  );
