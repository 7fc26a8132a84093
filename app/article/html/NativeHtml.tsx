import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { afterInteractions, createLogger, redactError } from '../../core';
import { Spinner } from '../../ui/ui';
import { HtmlDocument, type HtmlSetUp } from './HtmlDocument';

const logger = createLogger('NativeHtml');

interface NativeHtmlProps extends HtmlSetUp {
  /** Shown in the place of a text that can't be. */
  errorView?: ReactNode;
  /** For one of many short texts: a spinner and a second draw for each would cost more than reading it. */
  atOnce?: boolean;
}

const draw = ({ errorView, atOnce: _, ...setUp }: NativeHtmlProps): ReactNode => {
  try {
    return new HtmlDocument(setUp).parse().toNativeEl();
  } catch (error) {
    logger.error('Showing a text:', redactError(error));
    return errorView;
  }
};

/**
 * Shows a fragment of HTML with the app's own components. It is read once, as soon as the screen has settled;
 * a component that is to show another text needs another key.
 */
export const NativeHtml = (props: NativeHtmlProps) => {
  const [text, setText] = useState(() => (props.atOnce ? { drawn: draw(props) } : undefined));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the HTML is read once; later properties must not read it again.
  useEffect(() => (text ? undefined : afterInteractions(() => setText({ drawn: draw(props) }))), []);

  return text ? <View>{text.drawn}</View> : <Spinner color="#C00000" />;
};
