import { useVideoPlayer, VideoView } from 'expo-video';
import { type ComponentRef, useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoPort } from './types';

/** A film that plays or pauses as it is told, without controls of its own. */
export const Video: VideoPort = ({ source, paused, muted, style, onError, onFullscreenExit, ref }) => {
  const view = useRef<ComponentRef<typeof VideoView>>(null);
  const player = useVideoPlayer(source);
  const fail = useRef(onError);
  fail.current = onError;

  useEffect(() => {
    player.muted = muted;
  }, [player, muted]);
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);
  useEffect(() => {
    const listening = player.addListener('statusChange', ({ status }) => {
      if (status === 'error') fail.current();
    });
    return () => listening.remove();
  }, [player]);
  useImperativeHandle(ref, () => ({
    enterFullscreen: () => {
      view.current?.enterFullscreen().catch(() => console.warn('The film could not fill the screen'));
    },
  }));

  return (
    <VideoView nativeControls={false} onFullscreenExit={onFullscreenExit} player={player} ref={view} style={style} />
  );
};

export type * from './types';
