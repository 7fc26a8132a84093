import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { WebViewProps as NativeProps } from 'react-native-webview';

/** An address, or a page of our own and the address under which it is loaded. */
export type PageSource = { uri: string; headers?: Record<string, string> } | { html: string; baseUrl?: string };

export interface PageState {
  url: string;
  title: string;
  loading: boolean;
  canGoBack: boolean;
}

export interface PageRequest {
  url: string;
  /** "click" for a link that was tapped. */
  navigationType: 'click' | 'other';
}

export interface PageSize {
  width: number;
  height: number;
}

export interface WebViewHandle {
  goBack: () => void;
  reload: () => void;
  stopLoading: () => void;
  injectJavaScript: (script: string) => void;
  /** An event "message" for the scripts of the page. */
  postMessage: (data: string) => void;
}

/** How the platform shows pages. A browser has its own ways. */
type Settings = Pick<
  NativeProps,
  | 'allowsFullscreenVideo'
  | 'allowsInlineMediaPlayback'
  | 'cacheEnabled'
  | 'domStorageEnabled'
  | 'javaScriptEnabled'
  | 'mediaPlaybackRequiresUserAction'
  | 'scalesPageToFit'
  | 'scrollEnabled'
  | 'sharedCookiesEnabled'
  | 'startInLoadingState'
  | 'thirdPartyCookiesEnabled'
  | 'userAgent'
>;

export interface WebViewProps extends Settings {
  source: PageSource;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** 0.998 is the system's own. The library also takes words, and hands them to Android, which ends the app. */
  decelerationRate?: number;
  /** What a screen reader calls it. */
  title?: string;
  /** Runs in each page once its content is there. */
  injectedJavaScript?: string;
  /** Whether the page may go there. Without it every page may. */
  onShouldStartLoadWithRequest?: (request: PageRequest) => boolean;
  onLoadStart?: (state: PageState) => void;
  onLoadEnd?: (state: PageState) => void;
  onError?: (message: string) => void;
  /** A phone that is short of memory has ended the page while nobody looked at it. Its view stays empty. */
  onEnded?: () => void;
  /** At each start and end of loading, and when the page changes its title or the end of its address. */
  onNavigationStateChange?: (state: PageState) => void;
  /** What the page's scripts hand to `ReactNativeWebView.postMessage`. Android may name only the sender's site. */
  onMessage?: (data: string, from: { url: string }) => void;
  /** The page may call `alert`. A phone lets every page. */
  allowsAlerts?: boolean;
  onContentSizeChange?: (size: PageSize) => void;
  ref?: Ref<WebViewHandle>;
}

export type WebViewPort = (props: WebViewProps) => ReactElement;
