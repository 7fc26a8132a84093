import type { HtmlStyleSheet } from '../style';
import type { Element } from './Element';

export type Attributes = Record<string, string>;

/** What elements ask and tell the component that shows them. */
export interface HtmlDocument {
  readonly styleSheet: HtmlStyleSheet;
  getVariable: (name: string) => unknown;
  setVariable: <Value>(name: string, value: Value) => Value;
  triggerEvent: (name: string, value: unknown, element: Element) => void;
  /** The links with an address, by element id, in the order of the text. */
  links?: Record<string, Element>;
}

export interface ElementInput {
  id: string;
  name: string;
  attrs?: Attributes;
  scope: HtmlDocument;
  parent?: Element;
}
