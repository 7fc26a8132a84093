import type { Handlers, HtmlPlugin } from '../HtmlDocument';
import type { ElementClass } from '../model/Element';

/** Claims a tag with one of these values in an attribute; of a list of classes one is enough. */
export abstract class SimplePlugin implements HtmlPlugin {
  abstract tag: string;
  abstract attrName: string;
  abstract attrValues: string[];
  abstract handlerClass: ElementClass;

  private claims(name: string, value?: string) {
    return (
      name === this.tag && [value, ...(value?.split(/\s+/) ?? [])].some((each = '') => this.attrValues.includes(each))
    );
  }

  injectElements(handlers: Handlers) {
    const { resolve } = handlers;
    handlers.resolve = (name, attributes) =>
      this.claims(name, attributes[this.attrName]) ? this.handlerClass : resolve(name, attributes);
  }
}

/** What the content system wraps its own embeds in: a division that names their kind. */
export abstract class EmbedPlugin extends SimplePlugin {
  tag = 'div';
  attrName = 'data-embedqd';
}
