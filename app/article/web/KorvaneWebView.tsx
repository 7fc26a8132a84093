import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { device } from '../../../platform/device';
import { type PageState, WebView, type WebViewHandle, type WebViewProps } from '../../../platform/webView';
import { useSelector } from '../../core';
import { openApp } from '../../navigation';
import { useTheme } from '../../ui';
import { Spinner } from '../../ui/ui';
import { USE_WEBKIT } from '../WebDomainCookies';
import { isOutside, mayLoad, type RequestRules } from './requests';
import { useWebScreenStyle } from './style';
import { AndroidWebViewNavigationFixDecorator } from './transitions';
import { selectUserAgent } from './userAgent';

const BEFORE_DRAWING = 500;

export interface KorvaneWebViewProps
  extends Omit<WebViewProps, 'onEnded' | 'onShouldStartLoadWithRequest'>,
    RequestRules {
  /** Stands in the page's place until it may be drawn. */
  waiting?: ReactNode;
}

const settings: Partial<WebViewProps> = {
  cacheEnabled: true,
  allowsFullscreenVideo: false,
  thirdPartyCookiesEnabled: true,
  scalesPageToFit: true,
  mediaPlaybackRequiresUserAction: true,
  allowsInlineMediaPlayback: false,
  domStorageEnabled: true,
  decelerationRate: 0.998,
  sharedCookiesEnabled: !USE_WEBKIT,
  javaScriptEnabled: true,
  startInLoadingState: false,
};

/** Android shows a page more smoothly when its screen has had a moment. */
const useIsReady = () => {
  const [isReady, setIsReady] = useState(device.os !== 'android');
  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), BEFORE_DRAWING);
    return () => clearTimeout(timer);
  }, []);
  return isReady;
};

/** Whether the reader goes one step back. A "POP" has a source after a back gesture; others lead to another screen. */
const isStepBack = ({ type, source }: { type: string; source?: string }) =>
  type === 'GO_BACK' || (type === 'POP' && source !== undefined);

const WholePage = (props: KorvaneWebViewProps) => {
  const { restrictedNavUrl, isCTACheck, onNavigationRequest, ref, ...rest } = props;
  const navigation = useNavigation();
  const userAgent = useSelector(selectUserAgent);
  const own = useRef<WebViewHandle>(null);
  const page = (ref && 'current' in ref ? ref : own) as typeof own;
  const visit = useRef({ isFirst: true, canGoBack: false, isGoingBack: false });

  // Back leads through the page's history first, and out of the screen at its end.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (!visit.current.canGoBack || !page.current || !isStepBack(event.data.action)) return;
        event.preventDefault();
        visit.current.isGoingBack = true;
        page.current.goBack();
      }),
    [navigation, page],
  );

  const onNavigationStateChange = (state: PageState) => {
    props.onNavigationStateChange?.(state);
    if (visit.current.isGoingBack || !isOutside(state.url, restrictedNavUrl)) return;
    page.current?.stopLoading();
    page.current?.goBack();
    void openApp(state.url);
  };

  return (
    <WebView
      {...settings}
      {...rest}
      // An ended page has no way back within it, and the next press must lead out.
      onEnded={() => {
        visit.current.canGoBack = false;
      }}
      onLoadEnd={(state) => {
        props.onLoadEnd?.(state);
        visit.current.canGoBack = state.canGoBack;
      }}
      onLoadStart={(state) => {
        props.onLoadStart?.(state);
        // A site that has stopped answering ends no load, and the next press must lead out.
        visit.current.canGoBack &&= state.canGoBack;
        visit.current.isGoingBack = false;
        visit.current.isFirst = false;
      }}
      onNavigationStateChange={onNavigationStateChange}
      onShouldStartLoadWithRequest={(request) => {
        const { isFirst, isGoingBack } = visit.current;
        visit.current.isFirst = false;
        const rules = { restrictedNavUrl, isCTACheck, onNavigationRequest };
        return mayLoad({ ...rules, request, source: props.source, isFirst, isGoingBack });
      }}
      ref={page}
      userAgent={userAgent || undefined}
    />
  );
};

const WebViewWhenReady = ({ waiting, ...page }: KorvaneWebViewProps) => {
  const { colors } = useTheme();
  const styles = useWebScreenStyle();
  const [hasLoaded, setHasLoaded] = useState(false);
  const onLoadEnd = (state: PageState) => {
    setHasLoaded(true);
    page.onLoadEnd?.(state);
  };
  if (useIsReady()) {
    return (
      <>
        <WholePage {...page} onLoadEnd={onLoadEnd} />
        {hasLoaded ? null : (
          <View style={styles.firstLoad}>
            <Spinner color={colors.accent} />
          </View>
        )}
      </>
    );
  }
  return (
    waiting ?? (
      <View style={styles.loadingContainer}>
        <Spinner color={colors.accent} />
      </View>
    )
  );
};

/** Shows a whole web page. Links to the group's own pages open as screens of the app, others outside it. */
export const KorvaneWebView = AndroidWebViewNavigationFixDecorator(WebViewWhenReady);
