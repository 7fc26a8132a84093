/*
 * Replaces a newsletter embed with the native sign-up widget, passing on the id found in its
 * markup.
 */
import type { ReactNode } from 'react';
import { NewsletterArticleWidgetEmbed } from '../../../newsletters/ui';
import { Element } from '../model/Element';
import { EmbedPlugin } from './SimplePlugin';

/** Where readers can sign up for a newsletter within an article. */
class NewsletterArticleWidgetElement extends Element {
  /**
   * Taken from the first element of that class; without one, or without the attribute, the id is
   * an empty string.
   */
  get newsletterId() {
    return this.findByClass('newsletter')?.attrs['data-newsletterid'] ?? '';
  }

  toNativeEl(): ReactNode {
    return <NewsletterArticleWidgetEmbed key={this.id} newsletterId={this.newsletterId} />;
  }
}

export default class NewsletterArticleWidgetPlugin extends EmbedPlugin {
  attrValues = ['Newsletter'];
  handlerClass = NewsletterArticleWidgetElement;
}
