import { Dimensions } from 'react-native';

const MARGIN = 8;

/** The height of a 16:9 picture with a margin on both sides. */
export const calculateAspectHeight = (width: number) => ((width - 2 * MARGIN) * 9) / 16;

const { width, height } = Dimensions.get('window');

/** As on a phone held upright. */
export const aspectHeight = calculateAspectHeight(Math.min(width, height));
