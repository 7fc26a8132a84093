export { Elements } from './elements';
export { HtmlDebug } from './model/debug';
export { Element, TextElement } from './model/Element';
export { NativeHtml } from './NativeHtml';
export { HtmlStyle } from './style';
