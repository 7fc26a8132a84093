/*
 * Shows a web page inside the app, with a banner above it if an ad zone is given. The address is
 * completed and wrapped as a source for the web view, which asks `shouldLoad` about navigation
 * requests. A load error replaces the page with an error screen, until the connection returns and
 * the page is mounted again.
 */
import { type ComponentProps, type Ref, useMemo, useState } from 'react';
import { View } from 'react-native';
import type { PageRequest, WebViewHandle } from '../../../platform/webView';
import { AnalyticsScreens } from '../../analytics';
import { StickyAd } from '../../analytics/ui';
import { openLink, useConnectionReturn } from '../../core';
import { useTranslation } from '../../i18n';
import type { RouteActions, ScreenOptions, ScreenProps } from '../../navigation';
import { navigateBack } from '../../navigation';
import { ThemedSafeAreaView } from '../../ui/ui';
import { Headers } from '../WebDomainCookies';
import { KorvaneWebView, type KorvaneWebViewProps } from './KorvaneWebView';
import { useWebScreenStyle } from './style';
import { WebBrowserErrorScreen } from './WebBrowserErrorScreen';

export const containsProtocol = (address: string) => /https?/.test(address);
export const normaliseURL = (address: string) => (containsProtocol(address) ? address : `http://${address}`);

/** Mail, telephone and the like go to the system. Answers whether it took the address. */
export const handleUnknownScheme = async (address: string) => !address.includes('about:') && openLink(address);

/** Whether the page may go there by itself. Once the system has taken an address, the browser has done its work. */
export const shouldLoad = ({ url }: PageRequest) => {
  if (/^https?:/i.test(url)) return true;
  // The web view needs its answer at once, so the request is refused before the system has
  // replied. An "about:" address gives false here: it is neither loaded nor opened, and the
  // browser stays.
  void handleUnknownScheme(url).then((isOpened) => {
    if (isOpened) navigateBack();
  });
  return false;
};

/**
 * `source` is left out because it is built from `url` and the shared headers.
 */
interface WebBrowserProps extends Omit<KorvaneWebViewProps, 'source' | 'ref'> {
  url: string;
  /** Names the banner above the page. */
  pageTitle?: string;
  /** Without it there is no banner. */
  adZone?: string;
  adPageTypeKey?: ComponentProps<typeof StickyAd>['adPageTypeKey'];
  ref?: Ref<WebViewHandle>;
}

/** A web page inside the app. */
export const WebBrowser = ({ url, pageTitle, adZone, adPageTypeKey = 'Category', ref, ...rest }: WebBrowserProps) => {
  const styles = useWebScreenStyle();
  const { t } = useTranslation('webBrowser');
  // An empty string means no error. That is why a failure without a description gets a translated
  // text: otherwise the error screen would not appear.
  const [error, setError] = useState('');
  useConnectionReturn(() => setError(''));
  const address = normaliseURL(url);
  // One object is kept while the address is the same, so a redraw doesn't hand the web view a new
  // source.
  const source = useMemo(() => ({ headers: Headers, uri: address }), [address]);
  // This return has to stay below the hooks, which React needs in the same order at every drawing.
  if (error) return <WebBrowserErrorScreen error={error} url={address} />;
  // `rest` is spread first, so a caller's own `onError` or `onNavigationRequest` is replaced by
  // the handlers given here.
  return (
    <ThemedSafeAreaView>
      <View style={styles.wrapper}>
        {adZone && url ? (
          <StickyAd
            adPageTypeKey={adPageTypeKey}
            adUnit={adZone}
            adZone={adZone}
            contentUrl={address}
            name={pageTitle || 'webviewSticky'}
            url={address}
          />
        ) : null}
        <KorvaneWebView
          {...rest}
          onError={(description) => setError(description || t('Unknown error.'))}
          onNavigationRequest={shouldLoad}
          ref={ref}
          source={source}
        />
      </View>
    </ThemedSafeAreaView>
  );
};

export const WebBrowserScreen = ({ route }: ScreenProps<typeof RouteActions.WebBrowser>) => {
  const { url, pageTitle, adZone } = route.params;
  return <WebBrowser adZone={adZone} pageTitle={pageTitle} url={url} />;
};

WebBrowserScreen.navigationOptions = (): ScreenOptions => ({ analyticsName: AnalyticsScreens.WEB_BROWSER });
