/*
 * Draws a decorative picture in the colours of the theme; screen readers skip it.
 */
import Svg, { Path, Rect } from 'react-native-svg';
import { useTheme } from '../../ui';

/** A front page on its way out of an envelope. */
export const ShareIllustration = () => {
  const { accent, accentSecondary, backgroundLight, backgroundMedium } = useTheme().colors;
  const line = { stroke: accentSecondary, strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  // Later shapes cover earlier ones: back of the envelope, page, print, then the front, which
  // hides the lower part of the page. Another order would put the page in front of the envelope.
  return (
    <Svg aria-hidden height={88} viewBox="0 0 96 88" width={96}>
      <Path {...line} d="M6 40 48 12l42 28v44H6Z" fill={backgroundMedium} />
      <Rect {...line} fill={backgroundLight} height={70} rx={2} width={60} x={18} y={3} />
      <Path d="M27.7 12h11.5v3.2l-6.8 6.1h6.8l-1.7 3.4H26v-3.3l6.8-6H26Z" fill={accent} />
      <Path {...line} d="M46 14h24M46 22h16M26 33h44M26 41h44M36 49h24" />
      <Path {...line} d="m6 40 42 26 42-26v44H6Z" fill={backgroundMedium} />
    </Svg>
  );
};
