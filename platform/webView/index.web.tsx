import { type CSSProperties, useMemo, useState } from 'react';
import { View } from 'react-native';
import { canShow, helpedPage, startAddress } from './localPages';
import { OutsideOnly } from './OutsideOnly';
import type { WebViewPort, WebViewProps } from './types';
import { useFrame } from './useFrame';

export type * from './types';

const room = { flexGrow: 1, flexShrink: 1 } as const;
const filling: CSSProperties = { position: 'absolute', border: 0, width: '100%', height: '100%' };

const Frame = (props: WebViewProps) => {
  const { source, scrollEnabled = true, style, testID, title = 'Web page' } = props;
  const [outside, setOutside] = useState('');
  const { frame, onLoad, startsCut } = useFrame(props, setOutside);
  const page = useMemo(
    () => ('html' in source ? { srcDoc: helpedPage(source.html, source.baseUrl) } : { src: source.uri }),
    [source],
  );
  return (
    <View style={[room, style]} testID={testID}>
      {outside ? (
        <OutsideOnly {...props} url={outside} />
      ) : (
        <iframe
          {...(startsCut ? {} : page)}
          allow="autoplay; encrypted-media; fullscreen"
          onLoad={onLoad}
          ref={frame}
          // Without "allow-same-origin" the page is a stranger here: no storage, no cookies, no way into the app.
          sandbox={`allow-scripts allow-forms${props.allowsAlerts ? ' allow-modals' : ''}`}
          scrolling={scrollEnabled ? undefined : 'no'}
          style={filling}
          title={title}
        />
      )}
    </View>
  );
};

/** A web page inside the app, as far as a browser's frame allows. */
export const WebView: WebViewPort = (props) => {
  const { source, style } = props;
  const address = startAddress(source);
  if (!canShow(source)) {
    return (
      <View style={[room, style]}>
        <OutsideOnly {...props} url={address} />
      </View>
    );
  }
  return <Frame key={'html' in source ? source.html : address} {...props} />;
};
