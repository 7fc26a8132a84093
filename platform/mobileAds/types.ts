export interface AdSizeReport {
  width: number;
  height: number;
}

export interface AdEvent {
  name: string;
  data?: string;
}

export interface AdRequestOptions {
  customTargeting: Record<string, string>;
  contentUrl: string;
  /** Each "key=value". */
  keywords: string[];
  publisherProvidedId?: string;
}

export interface BannerViewProps {
  unit: string;
  /** "300x250"; any of them may come. */
  sizes: string[];
  /** As wide as its place, whatever size has come. */
  isFullWidth: boolean;
  isFocusingDescendants: boolean;
  requestOptions: AdRequestOptions;
  onAdLoaded: (size: AdSizeReport) => void;
  onAdFailedToLoad: (error: { message: string }) => void;
  onAppEvent: (event: AdEvent) => void;
}

export interface BannerFrameProps {
  html: string;
  /** Where the page comes from. */
  baseUrl: string;
}
