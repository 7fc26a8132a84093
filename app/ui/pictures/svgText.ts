import type { StyleProp, ViewStyle } from 'react-native';
import { httpFetch } from '../../../services/http';

export interface SvgPictureProps {
  xml: string;
  width: number;
  height: number;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** The text of an SVG picture; empty when the address doesn't answer with one. */
export const fetchSvgText = async (address: string, signal: AbortSignal) => {
  try {
    const answer = await httpFetch(address, { signal });
    return answer.status === 200 ? await answer.text() : '';
  } catch {
    return '';
  }
};

const firstNumber = (svg: string, attribute: string) => {
  const value = new RegExp(`${attribute}="([^"]*)"`).exec(svg)?.[1];
  return Number.parseInt(value ?? '', 10) || 0;
};

/** The natural size that an SVG text states: its first width and its first height. */
export const svgSize = (svg: string) => ({ width: firstNumber(svg, 'width'), height: firstNumber(svg, 'height') });
