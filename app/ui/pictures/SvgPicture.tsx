import { SvgXml } from 'react-native-svg';
import type { SvgPictureProps } from './svgText';

const drawNothing = () => {};

/** Draws an SVG text from outside. One that doesn't parse draws nothing. */
export const SvgPicture = (props: SvgPictureProps) => (
  <SvgXml {...props} accessible={!!props.accessibilityLabel} onError={drawNothing} />
);
