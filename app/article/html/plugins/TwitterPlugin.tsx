/*
 * Shows an embedded post in a web view, with a page generated from the quote's markup and the
 * service's base address and scripts.
 */
import type { ReactNode } from 'react';
import { twitter } from '../web/services';
import { Web } from '../web/Web';
import { WebElement } from '../web/WebElement';
import { SimplePlugin } from './SimplePlugin';

class TwitterElement extends WebElement {
  toNativeEl(): ReactNode {
    return (
      <Web
        icon={twitter.ICON}
        key={this.id}
        mediaPlaybackRequiresUserAction={false}
        padHeight={twitter.PAD_HEIGHT}
        src={this.generateSource(this.innerHTML, twitter.BASE_URL, twitter.TEMPLATE_SCRIPTS)}
        webViewStyles={{ maxWidth: twitter.WEBVIEW_MAX_WIDTH }}
      />
    );
  }
}

export default class TwitterPlugin extends SimplePlugin {
  tag = 'blockquote';
  attrName = 'class';
  /**
   * One matching class among several is enough, but letter case must agree.
   */
  attrValues = ['twitter-tweet'];
  handlerClass = TwitterElement;
}
