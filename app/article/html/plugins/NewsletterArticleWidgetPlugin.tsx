import type { ReactNode } from 'react';
import { Element } from '../model/Element';
import { EmbedPlugin } from './SimplePlugin';

/** Where readers can sign up for a newsletter within an article. Nothing stands there until the app has newsletters. */
class NewsletterArticleWidgetElement extends Element {
  get newsletterId() {
    return this.findByClass('newsletter')?.attrs['data-newsletterid'] ?? '';
  }

  toNativeEl(): ReactNode {
    return null;
  }
}

export default class NewsletterArticleWidgetPlugin extends EmbedPlugin {
  attrValues = ['Newsletter'];
  handlerClass = NewsletterArticleWidgetElement;
}
