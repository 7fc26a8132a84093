/*
 * Turns a quote embed into native text: the plugin claims the division, the element reads the
 * quote and its source from it, and the component draws both in themed styles.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Themed, ThemeManager, useStyle } from '../../../ui';
import { Element } from '../model/Element';
import { EmbedPlugin } from './SimplePlugin';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('BlockQuoteEmbed', {
  box: {
    borderLeftWidth: 4,
    borderLeftColor: Colors.accent,
    paddingLeft: 20,
    paddingRight: 6,
    paddingVertical: 8,
    marginBottom: 24,
  },
  quote: { ...FontStyles.bold, fontSize: 20, lineHeight: 26, color: Colors.textDark, marginBottom: 8 },
  citation: { ...FontStyles.bold, fontSize: 16, lineHeight: 20, color: Colors.textDark },
});

/** A sentence of the text set large. */
const BlockQuoteEmbed = ({ text, citation }: { text: string; citation: string }) => {
  const styles = useStyle(STYLE);
  // An empty part is left out, so a missing source leaves no lone dash. The source "Editor" is
  // drawn as "- Editor".
  return (
    <View style={styles.box}>
      {text !== '' && <Text style={styles.quote}>{text}</Text>}
      {citation !== '' && <Text style={styles.citation}>{`- ${citation}`}</Text>}
    </View>
  );
};

class BlockQuoteElement extends Element {
  toNativeEl(): ReactNode {
    return <BlockQuoteEmbed citation={this.wordsOf('citation')} key={this.id} text={this.wordsOf('text')} />;
  }
}

export default class BlockQuotePlugin extends EmbedPlugin {
  /**
   * Compared exactly, letter case included: a division marked "BlockQuote" would not be claimed.
   */
  attrValues = ['Blockquote'];
  handlerClass = BlockQuoteElement;
}
