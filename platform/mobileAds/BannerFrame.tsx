import { WebView } from '../webView';
import type { BannerFrameProps } from './types';

/** Shows a banner's page apart from the app. */
export const BannerFrame = ({ html, baseUrl }: BannerFrameProps) => (
  <WebView scrollEnabled={false} source={{ html, baseUrl }} title="Advertisement" />
);
