import type { ReactNode } from 'react';
import { Dimensions, Text, View } from 'react-native';
import { Icons } from '../../../ui';
import { Icon } from '../../../ui/ui';
import { Element } from '../model/Element';
import { inheritable } from '../style';
import { Strong } from './text';

const BULLET_SIZE = 6;
const DIGIT_WIDTH = 11;

/** Holds a whole fragment. */
export class RootElement extends Element {
  /** Words without a paragraph look like one. */
  get textStyle() {
    return inheritable(this.entry('p'));
  }
}

export class DIV extends Element {
  get debugBg() {
    return 'orange';
  }
}

/** A tag that the app doesn't know. */
export class UNKNOWN extends Element {}

/** A tag whose content is no text for readers. */
export class Hidden extends Element {
  toNativeEl(): ReactNode {
    return null;
  }
}

export class HR extends Element {
  isContainerEl = false;
  get innerHTML() {
    return '<hr />';
  }
  get debugBg() {
    return 'orange';
  }
}

export class BlockQuote extends Element {
  toNativeEl(): ReactNode {
    const content = super.toNativeEl();
    if (!content) return null;
    return (
      <View key={this.id} style={this.entry('blockquote_ct')}>
        <View style={this.entry('blockquote_left')} />
        {content}
      </View>
    );
  }
}

export class UL extends Element {
  private isMixed?: boolean;

  /** Whether some of its words are in bold by themselves. */
  get hasStrongWords(): boolean {
    this.isMixed ??= this.find((element) => element instanceof Strong) !== null;
    return this.isMixed;
  }

  get style() {
    // Together with the last item's margin, this is the usual distance between paragraphs.
    return this.parent instanceof LI ? super.style : { marginBottom: 8, ...super.style };
  }
}

export class OL extends UL {
  ignoreText = true;

  addEl(element: Element, index?: number) {
    super.addEl(element, index);
    if (element instanceof LI) element.place = this.children.length;
  }
}

export class LI extends Element {
  isTextOnly = true;
  isBlock = true;
  /** Its number in a numbered list. */
  place = 0;

  /** Items are set in bold. Where that would hide bold words among them, they look like paragraphs. */
  get isPlain(): boolean {
    const list = this.parent;
    return list instanceof UL && (list.hasStrongWords || (list.parent instanceof LI && list.parent.isPlain));
  }

  entry(name: string) {
    const entry = super.entry(name);
    return name === 'li' && this.isPlain ? { ...entry, ...inheritable(super.entry('p')) } : entry;
  }

  private get mark() {
    const list = this.parent;
    if (list?.name !== 'ol') return <Icon name={Icons.bullet} size={BULLET_SIZE} style={this.entry('li_bullet')} />;
    // Room for the longest number, so that all items begin below each other.
    const minWidth = String(list.children.length).length * DIGIT_WIDTH;
    return <Text style={[this.textStyle, { minWidth, textAlign: 'right' }]}>{this.place}</Text>;
  }

  toNativeEl(): ReactNode {
    const content = super.toNativeEl();
    if (!content) return null;
    return (
      <View key={this.id} style={[this.entry('li_ct'), { maxWidth: Dimensions.get('window').width * 0.95 }]}>
        {this.mark}
        {content}
      </View>
    );
  }
}

const size = (value?: string) => Number.parseInt(value ?? '', 10) || 100;

/** Drawings in a text are not drawn; a box stands in their place. */
export class Svg extends Element {
  toNativeEl(): ReactNode {
    const { width, height } = this.attrs;
    return <View key={this.id} style={{ backgroundColor: 'red', width: size(width), height: size(height) }} />;
  }
}
