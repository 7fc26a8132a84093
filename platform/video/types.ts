import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoHandle {
  enterFullscreen: () => void;
}

interface VideoProps {
  /** A file, or a stream in the HLS format. */
  source: string;
  paused: boolean;
  muted: boolean;
  style?: StyleProp<ViewStyle>;
  onError: () => void;
  onFullscreenExit: () => void;
  ref?: Ref<VideoHandle>;
}

export type VideoPort = (props: VideoProps) => ReactElement;
