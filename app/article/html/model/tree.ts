import { createLogger, redactError } from '../../../core';
import type { Element } from './Element';

const logger = createLogger('NativeHtml');

/** Calls the function on the element and on all inside it, in the order of the text. One that fails is passed over. */
export const walk = (element: Element, visit: (element: Element) => void) => {
  try {
    visit(element);
  } catch (error) {
    logger.error(`Looking at <${element.name}>:`, redactError(error));
    return;
  }
  for (const child of element.children) walk(child, visit);
};

export const filter = (element: Element, test: (element: Element) => boolean): Element[] => {
  const found: Element[] = [];
  walk(element, (each) => {
    if (test(each)) found.push(each);
  });
  return found;
};

export const isTag = (tag: string) => (element: Element) => element.name.toLowerCase() === tag.toLowerCase();

/** The whole attribute counts: an element of several classes has none of them. */
export const isOfClass = (name: string) => (element: Element) =>
  element.attrs.class?.toLowerCase() === name.toLowerCase();
