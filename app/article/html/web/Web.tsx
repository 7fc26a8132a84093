/*
 * Shows a web page inside the article text, in a box that grows to the height the page reports.
 * While the page loads, a loader fills the box and the page already lies on top of it, so that it
 * can be measured. Load requests pass through `handleLoadRequest`, and so do links that the
 * injected script reports as messages; any other message goes to `onMessage`, which may replace
 * the source. The loading flag is driven by `onLoadingUpdate`, whose timer must be stopped on
 * unmount.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { v4 as uuid } from 'uuid';
import { device } from '../../../../platform/device';
import { WebView, type WebViewProps } from '../../../../platform/webView';
import { useSelector } from '../../../core';
import { deepLink } from '../../../navigation/links';
import { Themed, ThemeManager, useStyle, useTheme, useWindowData } from '../../../ui';
import { Spinner } from '../../../ui/ui';
import { AndroidWebViewNavigationFixDecorator } from '../../web/transitions';
import { selectUserAgent } from '../../web/userAgent';
import { handleLoadRequest, onLoadingUpdate, onMessage } from './requests';
import { tappedLink, tellTaps } from './taps';

/** An embed keeps the text's distance from both edges. */
const WRAPPER_PADDING = 32;

/**
 * `page` is absolute so that the web view and the loader share one place instead of stacking.
 */
const STYLE = ThemeManager.defineComponent('WebEmbed', {
  box: { alignItems: 'center', maxWidth: '100%' },
  loader: {
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Themed.Colors.listDivider,
  },
  page: { position: 'absolute', top: 0, maxWidth: '100%' },
  // A page may be transparent, and shows its first words before it has loaded: the loader must not shine through.
  overLoader: { backgroundColor: Themed.Colors.primaryLight },
});

/** Marks of the services, to be seen until their content is there. */
const icons = {
  facebook: 'facebook',
  information: 'info-circle',
  instagram: 'instagram',
  puzzle: 'puzzle-piece',
  soundcloud: 'soundcloud',
  twitter: 'twitter',
} as const;

export type EmbedIcon = keyof typeof icons;

/**
 * `source` and `userAgent` are left out because the component sets both itself; other web view
 * props are passed through.
 */
export interface WebProps extends Omit<WebViewProps, 'source' | 'userAgent'> {
  /** Read once. */
  src: WebViewProps['source'];
  icon?: EmbedIcon;
  /** Points added to the height that the page tells. */
  padHeight?: number;
  webViewStyles?: StyleProp<ViewStyle>;
}

/**
 * Spread before the caller's props, so a caller can override each of these. Scrolling is off
 * because the box takes the page's full height.
 */
const settings: Partial<WebViewProps> = {
  allowsFullscreenVideo: true,
  allowsInlineMediaPlayback: true,
  cacheEnabled: true,
  javaScriptEnabled: true,
  mediaPlaybackRequiresUserAction: true,
  scalesPageToFit: false,
  scrollEnabled: false,
  startInLoadingState: false,
  thirdPartyCookiesEnabled: true,
};

const Embed = ({ src, style, webViewStyles, icon = 'puzzle', padHeight = 0, ...rest }: WebProps) => {
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  // Leaves 16 points on either side: a portrait width of 390 gives an embed 358 wide.
  const width = useWindowData().portraitWidth - WRAPPER_PADDING;
  const userAgent = useSelector(selectUserAgent);
  const [contentHeight, setContentHeight] = useState(0);
  const [isLoading, setLoading] = useState(true);
  // Kept as state because a page's message can put another address in place of the first source.
  const [source, setSource] = useState(src);
  // Created once through the state initializer. A fresh one on each render would have its own
  // timer, and an older timer could no longer be cancelled.
  const [loading] = useState(() => onLoadingUpdate(setLoading));
  useEffect(() => loading.stop, [loading]);
  // Must stay the same for the life of the embed: the injected script carries it, and `hear`
  // recognises a tap only by this very key.
  const [key] = useState(() => uuid());
  const mayLoad = handleLoadRequest(deepLink, setLoading);
  const hear = (message: string) => {
    // A reported tap is treated as a click, so it gets the same scheme check as a real navigation
    // before the link opens. The returned boolean is not needed here, since the page itself isn't
    // going anywhere.
    const url = tappedLink(message, key);
    if (url) mayLoad({ url, navigationType: 'click' });
    else onMessage(setSource)(message);
  };

  // With a width of 358 and no height yet, the loader is a 358 square. When the page tells 200 and
  // `padHeight` is 2, the loader shrinks to 200, and the box becomes 202 once loading ends. A page
  // that never tells a height collapses to 0 and loses its margin as well, so no gap stays in the
  // text.
  const isShown = isLoading || contentHeight > 0;
  const pageHeight = contentHeight > 0 ? contentHeight + padHeight : 0;
  const loaderHeight = contentHeight || width;
  const height = isLoading ? loaderHeight : pageHeight;
  return (
    <View style={[styles.box, { width, height }, isShown && [{ marginBottom: WRAPPER_PADDING / 2 }, style]]}>
      {isLoading && (
        <View style={[styles.loader, { width, height: loaderHeight }]}>
          <FontAwesome color={colors.listDivider} name={icons[icon]} size={80} />
          <Spinner color={colors.splashIndicator} />
        </View>
      )}
      <View style={[styles.page, isLoading && styles.overLoader, { width, height: pageHeight }]}>
        <WebView
          {...settings}
          injectedJavaScript={device.os === 'android' && 'html' in source ? tellTaps(key) : undefined}
          onContentSizeChange={(size) => setContentHeight(size.height)}
          onMessage={hear}
          onNavigationStateChange={loading.update}
          onShouldStartLoadWithRequest={mayLoad}
          {...rest}
          source={source}
          style={[{ width: '100%', alignSelf: 'center' }, webViewStyles]}
          userAgent={userAgent || undefined}
        />
      </View>
    </View>
  );
};

/** A small page that stands in the text and takes the height of its content. */
export const Web = AndroidWebViewNavigationFixDecorator(Embed);
