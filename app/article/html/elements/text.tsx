import type { ReactNode } from 'react';
import { Text, type TextProps } from 'react-native';
import { HtmlDebug } from '../model/debug';
import { Element } from '../model/Element';

/** Flows in its line. */
export class Inline extends Element {
  isTextOnly = true;
}

/** A paragraph of flowing text. */
export class P extends Element {
  isTextOnly = true;
  isBlock = true;
  get debugBg() {
    return 'green';
  }
}

/** Draws a `div` in a reader's comment. */
export class DIVTEXT extends P {
  get debugBg() {
    return 'orange';
  }
}

export class SPAN extends Inline {}

const isSlanted = (element?: Element) => element instanceof EM;
const isHeavy = (element?: Element) => element instanceof Strong;

export class Strong extends Inline {
  get styleName() {
    return isSlanted(this.parent) ? 'strong_em' : 'strong';
  }
  get debugBg() {
    return 'gray';
  }
}

export class EM extends Inline {
  get styleName() {
    return isHeavy(this.parent) ? 'strong_em' : 'em';
  }
}

export class B extends Strong {
  get debugBg() {
    return 'green';
  }
}

export class I extends EM {
  get debugBg() {
    return 'green';
  }
}

export class SUB extends Inline {
  get debugBg() {
    return 'pink';
  }
}

const RAISED = '⁰¹²³⁴⁵⁶⁷⁸⁹';

/** Phones set no text higher, and 10⁶ is not 106. */
export class SUP extends Inline {
  addText(text: string) {
    super.addText(text.replace(/\d/g, (digit) => RAISED.charAt(Number(digit))));
  }
}

export class BR extends Inline {
  isContainerEl = false;
  get innerHTML() {
    return '<br />';
  }
  get endsLine() {
    return true;
  }
  get textContent() {
    return '\n';
  }
  get debugBg() {
    return 'orange';
  }
  toNativeEl(): ReactNode {
    return (
      <Text key={this.id} style={this.style}>
        {HtmlDebug.Text ? '<br />\n' : '\n'}
      </Text>
    );
  }
}

export class Heading extends P {
  get debugBg() {
    return 'orange';
  }
  getProps(): TextProps {
    return { accessibilityRole: 'header' };
  }
}

/** A tag that is not allowed where it stands, such as in a comment: only its words are shown. */
export class TextOnlyElement extends Inline {
  captureHtml = true;
  toNativeEl(): ReactNode {
    const isBeta = __APP__.env === 'beta';
    return (
      <Text key={this.id} style={[this.entry('p'), isBeta && { backgroundColor: 'red' }]}>
        {isBeta ? this.html : this.text}
      </Text>
    );
  }
}
