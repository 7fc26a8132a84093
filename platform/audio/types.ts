/** All times in milliseconds. */
export interface Recording {
  /** `onBegun` is called once: when the sound can be heard, or when it turned out that it can't be played. */
  play: (onBegun?: () => void) => void;
  pause: () => void;
  seek: (position: number) => void;
  /** Stops it and lets go of what it holds. */
  destroy: () => void;
  /** -1 once it has come to its end, or can't be played. */
  readonly currentTime: number;
  readonly duration: number;
}
