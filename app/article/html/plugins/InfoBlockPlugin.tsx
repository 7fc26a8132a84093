/*
 * Draws a fact box with an optional heading and body. The element first prepares the body's style,
 * and the component then draws that same element, so the style must be set before the body is
 * drawn.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Themed, ThemeManager, useStyle } from '../../../ui';
import { Element } from '../model/Element';
import { inheritable } from '../style';
import { EmbedPlugin } from './SimplePlugin';

const { Colors, FontStyles } = Themed;

const STYLE = ThemeManager.defineComponent('InfoBlockEmbed', {
  box: {
    borderLeftWidth: 4,
    borderLeftColor: Colors.accent,
    borderRadius: 2,
    backgroundColor: Colors.primaryLight,
    boxShadow: '0 1px 4px #21212126',
    padding: 20,
    paddingBottom: 0,
    marginBottom: 24,
  },
  heading: { ...FontStyles.bold, fontSize: 24, lineHeight: 28, color: Colors.textDark, marginBottom: 16 },
  text: { marginBottom: 8 },
});

/** Facts beside the story, in a box of their own. */
const InfoBlockEmbed = ({ heading, text }: { heading: string; text: Element | null }) => {
  const styles = useStyle(STYLE);
  return (
    <View style={styles.box}>
      {heading !== '' && (
        <Text accessibilityRole="header" style={styles.heading}>
          {heading}
        </Text>
      )}
      {text && <View style={styles.text}>{text.toNativeEl()}</View>}
    </View>
  );
};

class InfoBlockElement extends Element {
  toNativeEl(): ReactNode {
    const text = this.findByClass('text');
    // Words that stand in it without a paragraph look like one.
    if (text) {
      // True when the body ends in loose words, either still held as its own text or in a last
      // child that flows inline.
      const endsInWords = text.text.trim() !== '' || text.children.at(-1)?.flows;
      // Later spreads win: paragraph styles come first, then the margin, then the body's own
      // style. The box has no bottom padding, so loose words get 16 here plus 8 from the wrapper,
      // 24 in all.
      text.css = { ...inheritable(text.entry('p')), ...(endsInWords && { marginBottom: 16 }), ...text.css };
    }
    return <InfoBlockEmbed heading={this.wordsOf('heading')} key={this.id} text={text} />;
  }
}

export default class InfoBlockPlugin extends EmbedPlugin {
  attrValues = ['InfoBlock'];
  handlerClass = InfoBlockElement;
}
