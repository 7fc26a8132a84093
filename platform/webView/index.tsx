import { WebView as PlatformWebView } from 'react-native-webview';
import type { WebViewPort } from './types';

export type * from './types';

const SIZE = /^size of the page: (\d+) x (\d+)$/;

/** The platform's web views don't tell the size of their content everywhere, so the page does. */
const tellSize = `(() => {
  if (window.tellsSize) return;
  window.tellsSize = true;
  const tell = () => {
    const height = Math.ceil(document.body.getBoundingClientRect().bottom + window.scrollY);
    const { scrollWidth } = document.documentElement;
    window.ReactNativeWebView.postMessage('size of the page: ' + scrollWidth + ' x ' + height);
  };
  new ResizeObserver(tell).observe(document.body);
  tell();
})();`;

/** A web page inside the app. */
export const WebView: WebViewPort = ({ title, ref, allowsAlerts: _, onEnded, ...props }) => {
  const { injectedJavaScript = '', onContentSizeChange, onError, onLoadEnd, onLoadStart, onMessage } = props;
  const { onShouldStartLoadWithRequest } = props;
  return (
    <PlatformWebView
      {...props}
      accessibilityLabel={title}
      injectedJavaScript={`${onContentSizeChange ? tellSize : ''}${injectedJavaScript};true;`}
      // iOS
      onContentProcessDidTerminate={onEnded}
      onContentSizeChange={undefined}
      onError={({ nativeEvent }) => onError?.(nativeEvent.description)}
      onLoadEnd={({ nativeEvent }) => onLoadEnd?.(nativeEvent)}
      onLoadStart={({ nativeEvent }) => onLoadStart?.(nativeEvent)}
      onMessage={({ nativeEvent: { data, url } }) => {
        const size = SIZE.exec(data);
        if (size) onContentSizeChange?.({ width: Number(size[1]), height: Number(size[2]) });
        else onMessage?.(data, { url });
      }}
      // Android
      onRenderProcessGone={onEnded}
      onShouldStartLoadWithRequest={({ url, navigationType, isTopFrame }) => {
        // Frames within the page go where they like.
        if (isTopFrame === false || !onShouldStartLoadWithRequest) return true;
        return onShouldStartLoadWithRequest({ url, navigationType: navigationType === 'click' ? 'click' : 'other' });
      }}
      originWhitelist={['*']}
      ref={ref as never}
    />
  );
};
