export interface VideoPlayerProps {
  /** Also names the video among those that could play. */
  url: string;
  articleId?: string;
  shouldAutoplay?: boolean;
  audioOnByDefault?: boolean;
  currentlyPlaying: string | null;
  onStart: (url: string) => void;
  onEnd: (url: string) => void;
}
