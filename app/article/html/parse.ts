/*
 * Builds the element tree while the parser streams through the text. The open element is current
 * and its ancestors wait in around; text goes to current, and a closing tag hands the finished
 * element to its parent.
 */
import { Parser } from 'htmlparser2';
import type { Attributes, HtmlDocument } from './model/document';
import type { Element, ElementClass } from './model/Element';

/**
 * Undefined leaves a tag to the Unknown class, but is an error for the root.
 */
export type Resolve = (name: string, attributes: Attributes) => ElementClass | undefined;

/** Tags nested deeper make no elements of their own; their words go to the element around them. */
const DEEPEST = 64;

/** The tree of a fragment's elements. */
export const parseHtml = (html: string, resolve: Resolve, document: HtmlDocument, Unknown: ElementClass): Element => {
  const make = (Kind: ElementClass, id: string, name: string, attrs: Attributes, parent?: Element) => {
    const element = new Kind({ id, name, attrs, scope: document, parent });
    element.styleSheet = document.styleSheet;
    return element;
  };

  const Root = resolve('root', {});
  if (!Root) throw new Error('Failed to parse html, root element is required');
  const root = make(Root, 'root', 'root', {});

  const around: Element[] = [];
  let current = root;
  let count = 0;
  /** Open tags within the current element that have no element of their own. */
  let within = 0;

  const parser = new Parser(
    {
      onopentag(tag, attributes) {
        const name = tag.toLowerCase();
        const Kind = resolve(name, attributes) ?? Unknown;
        // With 64 elements open below the root, the 65th nested tag is only counted.
        if (current.captureHtml || around.length >= DEEPEST) {
          within += 1;
        } else {
          count += 1;
          around.push(current);
          current = make(Kind, String(count), name, attributes, current);
        }
        current.onChildTagOpen(name, attributes);
      },
      ontext(text) {
        current.addText(text);
      },
      onclosetag(name) {
        // Counted tags are the innermost ones, so they must close before current may.
        if (within > 0) {
          within -= 1;
          current.onChildTagClose(name);
          return;
        }
        const outer = around.pop();
        if (!outer) return;
        outer.addEl(current);
        current = outer;
      },
    },
    { decodeEntities: true, recognizeSelfClosing: true },
  );
  // Ending also closes tags left open; without that, their elements would never join the tree.
  parser.end(html);
  return root;
};
