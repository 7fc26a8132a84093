import type { ReactNode } from 'react';
import { Dimensions, Text, View } from 'react-native';
import { Icons } from '../../../ui';
import { Icon } from '../../../ui/ui';
import { Element } from '../model/Element';
import { Gradually } from '../model/Gradually';
import { inheritable } from '../style';

const BULLET_SIZE = 6;

/** Holds a whole fragment. */
export class RootElement extends Element {
  /** Words without a paragraph look like one. */
  get textStyle() {
    return inheritable(this.entry('p'));
  }

  renderChildren(): ReactNode {
    return <Gradually draw={(child) => this.renderChild(child)} items={this.children} />;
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

export class UL extends Element {}

export class OL extends Element {
  ignoreText = true;
}

export class LI extends Element {
  isTextOnly = true;
  isBlock = true;

  private get mark() {
    const list = this.parent;
    if (list?.name !== 'ol') return <Icon name={Icons.bullet} size={BULLET_SIZE} style={this.entry('li_bullet')} />;
    return <Text style={this.textStyle}>{list.children.indexOf(this) + 1}</Text>;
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
