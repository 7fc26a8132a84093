/*
 * Draws the paging arrows and the three-dot menu sign as vectors in the theme's dark text colour.
 */
import Svg, { Circle, Path } from 'react-native-svg';
import { useTheme } from '../ui';

/**
 * Paths on a 24 by 24 grid. `first` and `last` add a bar at x 4 and x 20, on the side the arrow
 * points to.
 */
const arrows = {
  first: 'M17 4l-8 8 8 8M4 4v16',
  previous: 'M15 4l-8 8 8 8',
  next: 'M9 4l8 8-8 8',
  last: 'M7 4l8 8-8 8M20 4v16',
};

export const Arrow = ({ to }: { to: keyof typeof arrows }) => (
  <Svg height={18} viewBox="0 0 24 24" width={18}>
    <Path
      d={arrows[to]}
      fill="none"
      stroke={useTheme().colors.textDark}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={2.5}
    />
  </Svg>
);

export const VerticalEllipsis = () => {
  const fill = useTheme().colors.textDark;
  return (
    <Svg height={24} viewBox="0 0 24 24" width={24}>
      {[5.5, 12, 18.5].map((cy) => (
        <Circle cx={12} cy={cy} fill={fill} key={cy} r={1.7} />
      ))}
    </Svg>
  );
};
