import { createLogger, redactError } from '../../core';
import { PlatformConstants } from '../../core/config';
import { Elements } from './elements';
import type { HtmlDocument as Document } from './model/document';
import type { Element, ElementClass } from './model/Element';
import { parseHtml, type Resolve } from './parse';
import type { HtmlStyleSheet } from './style';

const logger = createLogger('NativeHtml');

/** Which class a tag gets. A plugin puts a `resolve` of its own before the one it finds. */
export interface Handlers {
  resolve: Resolve;
}

/** Claims tags, such as the embeds of an outside service. */
export interface HtmlPlugin {
  injectElements: (handlers: Handlers, document: Document) => void;
}

export type HtmlEventHandler = (name: string, value: unknown, element: Element) => void;

export interface HtmlSetUp {
  /** Read once: a component that is to show another text needs another key. */
  html: string;
  /** Classes by tag name, before the built-in ones. */
  elements?: Record<string, ElementClass>;
  plugins?: HtmlPlugin[];
  vars?: Record<string, unknown>;
  /** Asked before `vars`. */
  varResolver?: (name: string) => unknown;
  eventHandler?: HtmlEventHandler;
  baseUrl?: string;
  /** Over the product's styles. */
  styleSheet?: HtmlStyleSheet;
  /** May change the finished tree, or put another in its place. */
  domProcessor?: (root: Element) => Element | undefined;
}

const overlay = (sheet: HtmlStyleSheet, over: HtmlStyleSheet = {}): HtmlStyleSheet => ({
  ...sheet,
  ...Object.fromEntries(Object.entries(over).map(([name, entry]) => [name, { ...sheet[name], ...entry }])),
});

const makeHandlers = (elements: Record<string, ElementClass> = {}): Handlers => {
  const known = new Map(
    Object.entries<ElementClass>({ ...Elements, ...elements }).map(([name, kind]) => [name.toLowerCase(), kind]),
  );
  return { resolve: (name) => known.get(name) };
};

/** One fragment of HTML: its elements read variables from it and tell it what happens. */
export class HtmlDocument implements Document {
  readonly styleSheet: HtmlStyleSheet;
  links?: Record<string, Element>;
  private readonly vars: Record<string, unknown>;
  private readonly handlers: Handlers;

  constructor(private readonly setUp: HtmlSetUp) {
    this.styleSheet = overlay(PlatformConstants.instance.style.html, setUp.styleSheet);
    this.handlers = makeHandlers(setUp.elements);
    for (const plugin of setUp.plugins ?? []) plugin.injectElements(this.handlers, this);
    this.vars = { document: this, baseUrl: setUp.baseUrl, ...setUp.vars };
  }

  getVariable(name: string): unknown {
    return this.setUp.varResolver?.(name) || this.vars[name];
  }

  setVariable<Value>(name: string, value: Value) {
    this.vars[name] = value;
    return value;
  }

  triggerEvent(name: string, value: unknown, element: Element) {
    this.setUp.eventHandler?.(name, value, element);
  }

  parse(): Element {
    const { html, domProcessor } = this.setUp;
    const root = parseHtml(html, this.handlers.resolve, this, Elements.UNKNOWN);
    try {
      return domProcessor?.(root) || root;
    } catch (error) {
      logger.error('Changing the elements of a text:', redactError(error));
      return root;
    }
  }
}
