/*
 * Picks the player for an address and ties it to the store. The store holds one address, and each
 * player compares it with its own, so starting one film pauses the rest without their knowing of
 * each other.
 */
import { InView } from '../../article/html/model/InView';
import { useDispatch, useSelector } from '../../core';
import { selectCurrentlyPlaying, setCurrentlyPlaying, unsetCurrentlyPlaying } from './slice';
import type { VideoPlayerProps } from './types';
import { VideoPlayer } from './VideoPlayer';
import { YoutubePlayer } from './YoutubePlayer';
import { parseYoutubeId } from './youtube';

export { parseYoutubeId } from './youtube';

/**
 * The rest of the player's props come from the store, so an article can't set them.
 */
type PlayerProps = Pick<VideoPlayerProps, 'url' | 'articleId' | 'shouldAutoplay' | 'audioOnByDefault'>;

/** A film in an article. Of all the films on all screens one plays at a time. */
export const Player = (props: PlayerProps) => {
  const { url, shouldAutoplay = false } = props;
  const dispatch = useDispatch();
  const currentlyPlaying = useSelector(selectCurrentlyPlaying);
  const onStart = (started: string) => void dispatch(setCurrentlyPlaying(started));
  const onEnd = (ended: string) => void dispatch(unsetCurrentlyPlaying(ended));
  const Chosen = parseYoutubeId(url) ? YoutubePlayer : VideoPlayer;
  // Scrolling into view counts as a start and scrolling out as an end. An end reported by a film
  // that isn't the current one changes nothing.
  return (
    <InView active={shouldAutoplay} onChange={(isVisible) => (isVisible ? onStart(url) : onEnd(url))}>
      <Chosen {...props} currentlyPlaying={currentlyPlaying} onEnd={onEnd} onStart={onStart} />
    </InView>
  );
};
