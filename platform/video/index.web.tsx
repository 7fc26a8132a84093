import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { VideoPort } from './types';

/** Few browsers play HLS by themselves. For the others a player is loaded when the first such film is drawn. */
const load = async (video: HTMLVideoElement, source: string, onError: () => void) => {
  const isStream = /\.m3u8(\?|#|$)/i.test(source);
  if (!isStream || video.canPlayType('application/vnd.apple.mpegurl')) {
    video.src = source;
    return undefined;
  }
  const { default: Hls } = await import('hls.js');
  if (!Hls.isSupported()) {
    onError();
    return undefined;
  }
  const stream = new Hls();
  stream.on(Hls.Events.ERROR, (_, { fatal }) => {
    if (fatal) onError();
  });
  stream.loadSource(source);
  stream.attachMedia(video);
  return stream;
};

/** A film that plays or pauses as it is told, without controls of its own. */
export const Video: VideoPort = ({ source, paused, muted, style, onError, onFullscreenExit, ref }) => {
  const element = useRef<HTMLVideoElement>(null);
  const latest = useRef({ onError, onFullscreenExit });
  latest.current = { onError, onFullscreenExit };

  useEffect(() => {
    const video = element.current;
    if (!video) return;
    const fail = () => latest.current.onError();
    const loading = load(video, source, fail).catch(fail);
    return () => {
      void loading.then((stream) => stream?.destroy());
      video.removeAttribute('src');
      video.load();
    };
  }, [source]);

  useEffect(() => {
    const video = element.current;
    if (paused) video?.pause();
    // Refused before the reader's first touch: the film then waits for the next one.
    else video?.play().catch(() => {});
  }, [paused]);

  useEffect(() => {
    const left = () => {
      if (!document.fullscreenElement) latest.current.onFullscreenExit();
    };
    const video = element.current;
    video?.addEventListener('fullscreenchange', left);
    return () => video?.removeEventListener('fullscreenchange', left);
  }, []);

  useImperativeHandle(ref, () => ({
    enterFullscreen: () => {
      element.current?.requestFullscreen().catch(() => console.warn('The film could not fill the screen'));
    },
  }));

  return (
    <View style={style}>
      <video
        muted={muted}
        onError={(event) => {
          // An error without a source only says that the source was taken away.
          if (event.currentTarget.getAttribute('src')) onError();
        }}
        playsInline
        ref={element}
        style={{ width: '100%', height: '100%', objectFit: 'contain' }}
      />
    </View>
  );
};

export type * from './types';
