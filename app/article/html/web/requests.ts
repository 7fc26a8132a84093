import type { PageRequest, PageSource, PageState } from '../../../../platform/webView';
import { dispatch, redactError } from '../../../core';
import { toastFailExternalLink } from '../../web/toast';

const ALLOWED_SCHEMES = ['http', 'https', 'file'];

const LOADER_STAYS = 1500;

const isAllowedScheme = (url: string, allowed = ALLOWED_SCHEMES) => allowed.includes(url.split(':')[0] ?? '');

/** Whether an embed's page may go there. What the reader taps opens in the app instead, and the embed stays. */
export const handleLoadRequest =
  (openUrl: (url: string) => Promise<void>, setLoading: (isLoading: boolean) => void, isAllowed = isAllowedScheme) =>
  ({ url, navigationType }: PageRequest): boolean => {
    if (!isAllowed(url) && !url.startsWith('about:')) {
      setLoading(false);
      dispatch(toastFailExternalLink());
      return false;
    }
    if (navigationType !== 'click') return true;
    openUrl(url).catch((error) => console.warn('A link of an embed could not be opened', redactError(error)));
    return false;
  };

/** Follows the page's loading. The loader stays a little longer, until the page has taken its size. */
export const onLoadingUpdate = (setLoading: (isLoading: boolean) => void) => {
  let timer: ReturnType<typeof setTimeout>;
  const update = ({ loading }: Pick<PageState, 'loading'>) => {
    clearTimeout(timer);
    timer = setTimeout(() => setLoading(loading), loading ? 0 : LOADER_STAYS);
  };
  return { update, stop: () => clearTimeout(timer) };
};

/** A page may ask for another web page in its place. All its other messages are ignored. */
export const onMessage = (setSource: (source: PageSource) => void) => (data: string) => {
  try {
    const message = JSON.parse(data);
    if (message?.type === 'navigate' && /^https?:\/\//i.test(message.url)) setSource({ uri: message.url });
  } catch {
    // No JSON: a message that an outside service's script sends to its own scripts.
  }
};
