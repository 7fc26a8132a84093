import type { StyleProp, ViewStyle } from 'react-native';

/** A Bodymovin record. */
export interface AnimationData {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  layers: object[];
  [more: string]: unknown;
}

/** Plays from the start when drawn. Readers who asked for less motion see one still frame. */
export interface AnimationProps {
  source: AnimationData;
  /** Starts again at the end; on by default. */
  loop?: boolean;
  /** Stands on the first frame until false again. */
  isPaused?: boolean;
  /** Fills the box and cuts what stands over, instead of fitting into it. */
  isCovering?: boolean;
  style?: StyleProp<ViewStyle>;
}
