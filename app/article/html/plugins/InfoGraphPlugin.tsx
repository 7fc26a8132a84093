/*
 * Shows an infographic in a web view that takes on the height of its content. The element wraps
 * the script's markup in a page; scripts there write a height into the title and change the hash,
 * and the navigation callback turns the title into state that sizes the surrounding view.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { deployment } from '../../../../deployments';
import { type PageState, WebView, type WebViewProps } from '../../../../platform/webView';
import { useSelector } from '../../../core';
import { AndroidWebViewNavigationFixDecorator } from '../../web/transitions';
import { selectUserAgent } from '../../web/userAgent';
import { Element } from '../model/Element';
import { SimplePlugin } from './SimplePlugin';

/**
 * The page writes its height into its title, and sets a new hash so that the web view reports the title. Each hash
 * replaces the one before: otherwise the browser's back button would have to go through all of them.
 */
const ResizeScript = `
if (!window.__resizerScriptInit) {
  window.__resizerScriptInit = true;
  let count = 0;
  window.updateHeight = () => {
    document.title = document.body.scrollHeight;
    location.replace(location.href.split('#')[0] + '#' + ++count);
    return document.body.scrollHeight;
  };
  window.addEventListener('load', () => { updateHeight(); setTimeout(updateHeight, 1000); });
  window.addEventListener('resize', updateHeight);
}
updateHeight();`;

/**
 * The script follows the markup so that it can find an iframe already there. If there is none yet,
 * no load listener is attached and only the timer measures, after one second. A title set without
 * an iframe reads "undefined", which is no height.
 */
const pageOf = (markup: string) => `<!doctype html><html><body style="margin: 0">
${markup}
<script>
const frame = () => document.body.querySelector('iframe');
const __doResize = () => {
  document.title = frame()?.clientHeight;
  location.replace(location.href.split('#')[0] + '#' + Date.now());
  return document.title;
};
setTimeout(__doResize, 1000);
frame()?.addEventListener('load', __doResize);
</script></body></html>`;

interface InfoGraphProps extends WebViewProps {
  initialHeight: number;
}

const SelfSizing = ({ initialHeight, style, ...rest }: InfoGraphProps) => {
  const userAgent = useSelector(selectUserAgent);
  // The initial height counts for the first render only; after that, reported heights replace it.
  const [height, setHeight] = useState(initialHeight);
  const onNavStateChange = ({ title, loading }: PageState) => {
    // The title "412" gives 412. Both 0 and a title without a leading number keep the height as it
    // was.
    const told = Number.parseInt(title, 10);
    if (told) setHeight(told);
    // No page has a height before its script has run.
    else if (!loading && title) console.warn('InfoGraph: navStateChange but no height value', title);
  };
  // The caller's props are spread first, so they cannot replace the script or the callback on
  // which the sizing depends.
  return (
    <View style={[style, { height }]}>
      <WebView
        {...rest}
        injectedJavaScript={ResizeScript}
        javaScriptEnabled
        onNavigationStateChange={onNavStateChange}
        userAgent={userAgent || undefined}
      />
    </View>
  );
};

/**
 * Wrapped once, outside any render: a component type made anew each time would remount the web
 * view and lose its height.
 */
const InfoGraph = AndroidWebViewNavigationFixDecorator(SelfSizing);

class InfoGraphElement extends Element {
  captureHtml = true;

  toNativeEl(): ReactNode {
    return (
      <InfoGraph
        initialHeight={300}
        key={this.id}
        source={{ html: pageOf(this.innerHTML) }}
        style={{ marginBottom: 16 }}
      />
    );
  }
}

export default class InfoGraphPlugin extends SimplePlugin {
  tag = 'script';
  attrName = 'src';
  /**
   * The whole address must match, so one with a query added is not claimed.
   */
  attrValues = [`${deployment.embeds.venngage}/js/embed/v1/embed.js`];
  handlerClass = InfoGraphElement;
}
