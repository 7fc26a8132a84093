/*
 * Shows a YouTube film in a web page that is built as a string and steered by messages. The
 * store's choice comes in as currentlyPlaying and goes to the page as PLAY or PAUSE; the page
 * answers PLAYING or PAUSED, which go back through onStart and onEnd. A film started by a tap
 * inside the page thus reaches the store too, and the other players pause.
 */
import { type Ref, useEffect, useMemo, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { WebView, type WebViewHandle } from '../../../platform/webView';
import { textColumn } from '../../article/components/column';
import { AndroidWebViewNavigationFixDecorator } from '../../article/web/transitions';
import { selectUserAgent } from '../../article/web/userAgent';
import { useSelector } from '../../core';
import { ThemeManager, useStyle, useWindowData } from '../../ui';
import { calculateAspectHeight } from './dimensions';
import type { VideoPlayerProps } from './types';
import { BASE_URL, getSource, getTemplate, parseYoutubeId } from './youtube';

const STYLE = ThemeManager.defineComponent('YoutubePlayer', {
  container: { width: '100%', justifyContent: 'center' },
  page: { flex: 1 },
});

interface YoutubePlayerProps extends VideoPlayerProps {
  style?: StyleProp<ViewStyle>;
  ref?: Ref<WebViewHandle>;
}

/** A film in the service's own player, inside a page that takes orders. */
const Player = (props: YoutubePlayerProps) => {
  const { url, currentlyPlaying, shouldAutoplay, audioOnByDefault, onStart, onEnd, style, ref } = props;
  const styles = useStyle(STYLE);
  const userAgent = useSelector(selectUserAgent);
  // No wider than the text column, and the height follows from it: a width of 656 gives (656 - 16)
  // * 9 / 16 = 360.
  const width = Math.min(useWindowData().width, textColumn.maxWidth);
  const own = useRef<WebViewHandle>(null);
  // Messages need a ref that can be read. A caller's ref object serves for that; a ref function
  // has no current, so the player then uses its own.
  const page = (ref && 'current' in ref ? ref : own) as typeof own;
  // A ref, because the page's requests read it when they come and no render depends on it.
  const isOnItsPage = useRef(false);
  // Kept between renders, so that a change of currentlyPlaying doesn't hand the web view a new
  // page in the middle of a film. Without audioOnByDefault the film is muted.
  const source = useMemo(
    () => ({
      html: getTemplate(getSource(parseYoutubeId(url) ?? '', { mute: !audioOnByDefault })),
      baseUrl: BASE_URL,
    }),
    [url, audioOnByDefault],
  );

  // Each player hears of each change: when currentlyPlaying goes from 'a' to 'b', the player of
  // 'a' posts PAUSE and that of 'b' PLAY. Null means PAUSE for all of them.
  useEffect(() => {
    page.current?.postMessage(currentlyPlaying && currentlyPlaying === url ? 'PLAY' : 'PAUSE');
  }, [currentlyPlaying, url, page]);

  return (
    <View style={[styles.container, { height: calculateAspectHeight(width) }, style]}>
      <WebView
        allowsFullscreenVideo
        allowsInlineMediaPlayback
        domStorageEnabled
        javaScriptEnabled
        mediaPlaybackRequiresUserAction={false}
        onLoadEnd={() => {
          isOnItsPage.current = true;
          // The effect may have posted before there was a page to hear it, so autoplay asks again
          // here, unless another film has the turn.
          if (shouldAutoplay && (!currentlyPlaying || currentlyPlaying === url)) page.current?.postMessage('PLAY');
        }}
        onMessage={(message) => {
          if (message === 'PLAYING') onStart(url);
          if (message === 'PAUSED') onEnd(url);
        }}
        // Once the player is there, nothing may take its place.
        onShouldStartLoadWithRequest={() => !isOnItsPage.current}
        ref={page}
        scrollEnabled={false}
        source={source}
        style={styles.page}
        userAgent={userAgent || undefined}
      />
    </View>
  );
};

export const YoutubePlayer = AndroidWebViewNavigationFixDecorator(Player);
