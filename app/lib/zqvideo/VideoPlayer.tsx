/*
 * Plays a film from a plain address in a black box, under a button that covers all of it. Whether
 * it runs is decided outside: a tap goes out through onStart and comes back as currentlyPlaying,
 * and the film is paused unless that equals its url. Only the sound and a failure are kept here.
 */
import { useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { Video, type VideoHandle } from '../../../platform/video';
import { aspectHeight } from './dimensions';
import type { VideoPlayerProps } from './types';

/**
 * The height is worked out once, when the module loads, so it doesn't follow a later turn of the
 * screen. A shorter window side of 376 gives (376 - 16) * 9 / 16 = 202.5. The centre style repeats
 * it to put the icon or the error in the middle of the box.
 */
const styles = StyleSheet.create({
  box: { width: '100%', height: aspectHeight, backgroundColor: 'black' },
  fill: { width: '100%', height: '100%' },
  centre: { height: aspectHeight, alignItems: 'center', justifyContent: 'center' },
  thumbnail: { width: 64, height: 64 },
  error: { color: 'white', fontSize: 18 },
});

export const VideoErrorView = () => (
  <View style={[styles.box, styles.centre]}>
    <Text style={styles.error}>failed to load video</Text>
  </View>
);

/** The whole film is its button. */
export const Overlay = ({ icon, onClick }: { icon: boolean; onClick: () => void }) => (
  <Pressable accessibilityLabel="Play" accessibilityRole="button" onPress={onClick} style={StyleSheet.absoluteFill}>
    <View style={styles.centre}>
      {icon ? <Image source={require('./common/assets/ic_thumbnail_play.png')} style={styles.thumbnail} /> : null}
    </View>
  </Pressable>
);

/** A film from a file or a stream. A tap starts it, and another one shows it on the whole screen with its sound. */
export const VideoPlayer = ({ url, audioOnByDefault = false, currentlyPlaying, onStart, onEnd }: VideoPlayerProps) => {
  const [isMuted, setIsMuted] = useState(!audioOnByDefault);
  // Nothing sets this back, so the error stays until the player is mounted anew.
  const [hasFailed, setHasFailed] = useState(false);
  const film = useRef<VideoHandle>(null);
  // Has to come after the hooks, whose order must be the same in each render.
  if (hasFailed) return <VideoErrorView />;

  const paused = currentlyPlaying !== url;
  const press = () => {
    onStart(url);
    // Here paused is still the value of the render that was tapped, whatever onStart has just
    // changed. The first tap therefore ends here, and a tap on the running film goes on to the
    // sound and the full screen.
    if (paused) return;
    setIsMuted(false);
    film.current?.enterFullscreen();
  };
  return (
    <View style={styles.box}>
      <Video
        muted={isMuted}
        onError={() => setHasFailed(true)}
        onFullscreenExit={() => {
          // Back in the article the film is silent again and gives up its place, which pauses it.
          setIsMuted(true);
          onEnd(url);
        }}
        paused={paused}
        ref={film}
        source={url}
        style={styles.fill}
      />
      <Overlay icon={paused} onClick={press} />
    </View>
  );
};
