import { useContext, useEffect } from 'react';
import { OutsideNoticeContext } from './outsideNotice';
import type { WebViewProps } from './types';

const hostOf = (url: string) => /^https?:\/\/(?:www\.)?([^/:?#]+)/i.exec(url)?.[1];

/** Two lines, the button and the room around them. */
const HEIGHT = 148;

interface OutsideOnlyProps extends Pick<WebViewProps, 'onContentSizeChange' | 'onLoadEnd' | 'onNavigationStateChange'> {
  url: string;
}

/** In the place of a page that a browser's frame can't look after. */
export const OutsideOnly = ({ url, onContentSizeChange, onLoadEnd, onNavigationStateChange }: OutsideOnlyProps) => {
  const Notice = useContext(OutsideNoticeContext);
  // Tells whoever waits for the page that it has loaded: nothing more will come.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another address is another page to tell of.
  useEffect(() => {
    const state = { url, title: '', loading: false, canGoBack: false };
    onLoadEnd?.(state);
    onNavigationStateChange?.(state);
    onContentSizeChange?.({ width: 0, height: HEIGHT });
  }, [url]);

  const host = hostOf(url);
  return host ? <Notice host={host} url={url} /> : null;
};
