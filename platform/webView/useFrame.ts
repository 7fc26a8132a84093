import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { hasNoConnection } from '../connectivity/noConnection';
import { houseLetters } from './houseLetters';
import { canShow, startAddress } from './localPages';
import type { PageState, WebViewProps } from './types';

// Turning a stranger's record into a text or a number would call its members.
const textOf = (value: unknown) => (typeof value === 'string' ? value : '');
const numberOf = (value: unknown) => (Number.isFinite(value) ? (value as number) : 0);

/**
 * What a page with the helper script says; services/local/site/helper.js has the whole conversation. Any other script
 * in the page can say it too, so it is taken for texts and numbers only.
 */
const read = ({ url, title, data, id, type, width, height }: Record<string, unknown>) => ({
  url: textOf(url),
  title: textOf(title),
  data: textOf(data),
  id: numberOf(id),
  isClick: type === 'click',
  width: numberOf(width),
  height: numberOf(height),
});

const NO_ANSWER = 'The server could not be reached.';
const OFFLINE = 'There is no connection.';

const answersAtAll = (url: string) =>
  fetch(url, { method: 'HEAD', mode: 'no-cors', cache: 'no-store' }).then(
    () => true,
    () => false,
  );

/** Looks after the pages in a frame, from the first on, and tells the caller what a phone's web view would. */
export const useFrame = (props: WebViewProps, leave: (url: string) => void) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const latest = useRef(props);
  latest.current = props;
  const state = useRef<PageState>({ url: startAddress(props.source), title: '', loading: false, canGoBack: false });
  /** The pages before the shown one. None stands in the browser's history, whose back button is the app's. */
  const former = useRef<string[]>([]);

  /** Whether the shown page listens; the browser's own error page doesn't. */
  const helps = useRef(false);
  /** Whether the page on its way may be asked for a second time: a form's answer may not. */
  const mayRepeat = useRef(false);

  const [startsCut] = useState(() => 'uri' in props.source && hasNoConnection());

  const say = (message: object) => frame.current?.contentWindow?.postMessage(message, '*');

  /** A script can click on a link too. */
  const isTouched = () => document.activeElement === frame.current && navigator.userActivation.isActive;

  const change = (next: Partial<PageState>) => {
    const wasLoading = state.current.loading;
    state.current = { ...state.current, ...next, canGoBack: former.current.length > 0 };
    const { onLoadStart, onLoadEnd, onNavigationStateChange } = latest.current;
    if (next.loading) onLoadStart?.(state.current);
    if (wasLoading && !state.current.loading) onLoadEnd?.(state.current);
    onNavigationStateChange?.(state.current);
  };

  const go = (url: string, isRepeatable = true) => {
    helps.current = false;
    mayRepeat.current = isRepeatable;
    change({ url, loading: true });
  };

  const fail = (message: string) => {
    latest.current.onError?.(message);
    change({ loading: false });
  };

  const isOwnPage = () => 'html' in latest.current.source && former.current.length === 0;
  const loadAgain = () => frame.current?.contentWindow?.location.replace(state.current.url);

  /**
   * A frame says "loaded" of the browser's own error page too. Only asking again tells the two apart, and an address
   * that answers now may have failed a moment ago: it is loaded once more.
   */
  const endUnhelped = async () => {
    const asked = state.current;
    const isThere = isOwnPage() || (await answersAtAll(asked.url));
    if (state.current !== asked || !frame.current) return;
    if (!isThere) return fail(NO_ANSWER);
    if (isOwnPage() || !mayRepeat.current) return change({ loading: false });
    mayRepeat.current = false;
    loadAgain();
  };

  const answers: Record<string, (message: ReturnType<typeof read>) => void> = {
    loaded({ url, title }) {
      const { injectedJavaScript, source } = latest.current;
      helps.current = true;
      say({ frame: 'hello', scripts: injectedJavaScript ? [injectedJavaScript] : [] });
      change({ url: url.startsWith('about:') ? startAddress(source) : url, title, loading: false });
    },
    size: ({ width, height }) => latest.current.onContentSizeChange?.({ width, height }),
    navigate({ id, url, isClick }) {
      const navigationType = isClick && isTouched() ? 'click' : 'other';
      const isAllowed = latest.current.onShouldStartLoadWithRequest?.({ url, navigationType }) ?? true;
      const staysInFrame = isAllowed && canShow({ uri: url });
      const isCut = staysInFrame && hasNoConnection();
      say({ frame: 'answer', id, isAllowed: staysInFrame && !isCut });
      if (isCut) fail(OFFLINE);
      else if (staysInFrame) {
        // Neither a second press on a slow link nor a link to the page itself is a step.
        if (!state.current.loading && url !== state.current.url) former.current.push(state.current.url);
        go(url, isClick);
      } else if (isAllowed) leave(url);
    },
    message: ({ data }) => latest.current.onMessage?.(data, { url: state.current.url }),
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the frame is there; `answers` read the latest properties from `latest`.
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || !Object.hasOwn(answers, textOf(data?.page))) return;
      answers[data.page]?.(read(data));
    };
    window.addEventListener('message', listen);
    go(state.current.url);
    if (startsCut) fail(OFFLINE);
    return () => window.removeEventListener('message', listen);
  }, []);

  useImperativeHandle(props.ref, () => ({
    goBack() {
      const url = former.current.pop();
      if (url === undefined) return;
      go(url);
      if (isOwnPage()) frame.current?.replaceWith(frame.current);
      else if (hasNoConnection()) fail(OFFLINE);
      else loadAgain();
    },
    reload() {
      if (!isOwnPage() && hasNoConnection()) return fail(OFFLINE);
      if (helps.current || isOwnPage()) say({ frame: 'go', to: 'reload' });
      else loadAgain();
      go(state.current.url);
    },
    stopLoading: () => say({ frame: 'go', to: 'stop' }),
    injectJavaScript: (script) => say({ frame: 'run', script }),
    postMessage: (data) => say({ frame: 'message', data }),
  }));

  const onLoad = () => {
    // A page without the helper script doesn't tell by itself that it has loaded.
    if (state.current.loading) void endUnhelped();
    if ('html' in latest.current.source) void houseLetters().then((script) => say({ frame: 'run', script }));
  };
  return { frame, onLoad, startsCut };
};
