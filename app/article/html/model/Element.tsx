import { type ComponentType, Fragment, type ReactNode } from 'react';
import { Platform, Text, type TextProps, View } from 'react-native';
import { createLogger, redactError } from '../../../core';
import { ErrorBoundary } from '../../../ui/ui';
import { HtmlStyle, type HtmlStyleEntry, inheritable } from '../style';
import { HtmlDebug } from './debug';
import type { Attributes, ElementInput, HtmlDocument } from './document';
import { InView } from './InView';
import { filter, isOfClass, isTag, walk } from './tree';

const logger = createLogger('NativeHtml');

/** Browsers would draw the blank at the end of a line, and a link's line under it. */
const flow = Platform.OS === 'web' ? ({ whiteSpace: 'pre-line' } as HtmlStyleEntry) : {};

const none = {};

export type ElementClass = new (input: ElementInput) => Element;

/** One node of an HTML fragment. It draws itself and what is inside it. */
export class Element {
  readonly id: string;
  readonly name: string;
  readonly scope: HtmlDocument;
  readonly attrs: Attributes;
  readonly parent?: Element;
  children: Element[] = [];
  styleSheet = HtmlStyle;
  /** Its own style, over all others. */
  css: HtmlStyleEntry = none;

  /** Drawn as text, which flows; otherwise as a box. */
  isTextOnly = false;
  /** Stands on lines of its own, also when it is drawn as text. */
  isBlock = false;
  /** Without children it draws nothing. */
  isContainerEl = true;
  /** A new child may go into the last one. */
  collapseEnabled = true;
  collapsePeerKey?: string;
  ignoreText = false;
  /** What arrived since the last run of text was made. */
  text = '';
  private textId = 0;

  /** Keeps the markup inside it, of which then no elements are made. */
  captureHtml = false;
  html = '';

  constructor({ id, name, attrs = none, scope, parent }: ElementInput) {
    this.id = id;
    this.name = name;
    this.attrs = attrs;
    this.scope = scope;
    this.parent = parent;
  }

  // --- What the parser tells it

  onChildTagOpen(name: string, attributes: Attributes) {
    if (!this.captureHtml) return;
    const written = Object.entries(attributes).map(([key, value]) => `${key}="${value.replaceAll('"', '&quot;')}"`);
    this.html += `<${name} ${written.join(' ')}>`;
  }

  onChildTagClose(name: string) {
    if (this.captureHtml) this.html += `</${name}>`;
  }

  addText(text: string) {
    if (this.captureHtml) this.html += this.captureText(text);
    if (!this.ignoreText) this.text += text;
  }

  /** How text is written into the kept markup. Embeds may hold encoded code on purpose. */
  captureText(text: string) {
    return text;
  }

  get innerHTML() {
    return `${this.html}</${this.name}>`;
  }

  endCaptureText() {
    if (!this.text) return;
    const { text, scope } = this;
    this.text = '';
    this.textId += 1;
    this.addEl(new TextElement({ id: `text${this.id}:${this.textId}`, name: 'text', scope, parent: this }, text));
  }

  addEl(element: Element, index?: number) {
    this.isTextOnly &&= element.isTextOnly && !element.isBlock;
    this.endCaptureText();
    const last = this.children.at(-1);
    if (this.collapseEnabled && last?.canCollapsePeer(element)) last.collapsePeer(element);
    else if (index === undefined) this.children.push(element);
    else this.children.splice(index, 0, element);
  }

  canCollapsePeer(other: Element) {
    return this.collapsePeerKey !== undefined && this.collapsePeerKey === other.collapsePeerKey;
  }

  collapsePeer(other: Element) {
    this.addEl(other);
    other.afterCollapse(this);
  }

  afterCollapse(target: Element) {
    HtmlDebug.log(`${this.name} went into ${target.name}`);
  }

  // --- What others ask it

  walk(visit: (element: Element) => void) {
    walk(this, visit);
  }

  filter(test: (element: Element) => boolean) {
    return filter(this, test);
  }

  find(test: (element: Element) => boolean) {
    return this.filter(test)[0] ?? null;
  }

  flatten() {
    return this.filter(() => true);
  }

  findByTag(tag: string) {
    return this.find(isTag(tag));
  }

  filterByTag(tag: string) {
    return this.filter(isTag(tag));
  }

  findByClass(name: string) {
    return this.find(isOfClass(name));
  }

  filterByClass(name: string) {
    return this.filter(isOfClass(name));
  }

  hasChildren() {
    return this.children.length > 0;
  }

  /** All words inside it, without markup. */
  get textContent(): string {
    return this.children.map((child) => child.textContent).join('') + this.text;
  }

  /** The words of the first element of this class. */
  wordsOf(className: string) {
    return this.findByClass(className)?.textContent.trim() ?? '';
  }

  // --- How it looks

  /** The name under which it finds its style. */
  get styleName() {
    return this.name;
  }

  entry(name: string): HtmlStyleEntry {
    return this.styleSheet[name] ?? {};
  }

  private inherited?: HtmlStyleEntry;
  /** What the text inside it looks like. */
  get textStyle(): HtmlStyleEntry {
    this.inherited ??= { ...this.parent?.textStyle, ...inheritable({ ...this.entry(this.styleName), ...this.css }) };
    return this.inherited;
  }

  get style(): HtmlStyleEntry {
    const debug = this.isDebug ? this.debugStyle : {};
    return {
      ...(this.isTextOnly && { ...flow, ...this.parent?.textStyle }),
      ...this.entry(this.styleName),
      ...debug,
      ...this.css,
    };
  }

  get isDebug() {
    return HtmlDebug.Element;
  }

  get debugBg() {
    return 'blue';
  }

  get debugStyle(): HtmlStyleEntry {
    return { backgroundColor: this.debugBg, borderWidth: 1, padding: 5, margin: 5 };
  }

  // --- How it is drawn

  /** Whether it is told when it comes into the window and leaves it. */
  reportsVisibility() {
    return false;
  }

  visibilityChanged(_visible: boolean) {}

  get viewClass(): ComponentType<TextProps> {
    return this.isTextOnly ? Text : (View as ComponentType<TextProps>);
  }

  getProps(): TextProps {
    return {};
  }

  toNativeEl(): ReactNode {
    this.endCaptureText();
    if (this.isContainerEl && !this.hasChildren()) return null;
    const Kind = this.viewClass;
    const drawn = (
      <Kind key={this.id} {...this.getProps()} style={this.style}>
        {this.renderChildren()}
      </Kind>
    );
    if (!this.reportsVisibility()) return drawn;
    return (
      <InView
        isText={this.isTextOnly}
        key={`reportsVisibility-${this.id}`}
        onChange={(visible) => this.visibilityChanged(visible)}
      >
        {drawn}
      </InView>
    );
  }

  /** Its children: what stands on lines of its own each by itself, what flows in one line together. */
  get blocks(): Element[][] {
    const blocks: Element[][] = [];
    let wasFlowing = false;
    for (const child of this.children) {
      const isFlowing = child.isTextOnly && !child.isBlock;
      if (isFlowing && wasFlowing) blocks.at(-1)?.push(child);
      else blocks.push([child]);
      wasFlowing = isFlowing;
    }
    return blocks;
  }

  renderChildren(): ReactNode {
    if (this.isTextOnly) return this.children.map((child) => this.renderChild(child));
    return this.blocks.map((block) => this.renderBlock(block));
  }

  renderBlock([first, ...others]: Element[]): ReactNode {
    if (!first || others.length === 0) return first && this.renderChild(first);
    const line = [first, ...others];
    for (const piece of line) if (piece instanceof TextElement) piece.isInLine = true;
    return (
      <Text key={`line ${first.id}`} style={{ ...flow, ...this.textStyle }}>
        {line.map((piece) => this.renderChild(piece))}
      </Text>
    );
  }

  /** A child that can't be drawn leaves the others standing, whether it fails here or on the screen. */
  renderChild(child: Element): ReactNode {
    try {
      const drawn = child.toNativeEl();
      if (child.isTextOnly || !drawn) return drawn;
      return (
        <ErrorBoundary key={child.id} name={`<${child.name}>`} renderError={() => null}>
          {drawn}
        </ErrorBoundary>
      );
    } catch (error) {
      logger.error(`Drawing <${child.name}>:`, redactError(error));
      return null;
    }
  }
}

/** A run of text. The inline elements that follow it flow in it, so that a paragraph wraps as one. */
export class TextElement extends Element {
  isTextOnly = true;
  collapseEnabled = false;
  /** Drawn within another text, where a blank separates words. */
  isInLine = false;

  constructor(input: ElementInput, text: string) {
    super(input);
    this.text = text;
  }

  endCaptureText() {}

  get textContent(): string {
    return this.text + this.children.map((child) => child.textContent).join('');
  }

  canCollapsePeer(other: Element) {
    return other.isTextOnly && !other.isBlock && !this.collapsePeerKey && !other.collapsePeerKey;
  }

  collapsePeer(other: Element) {
    if (other instanceof TextElement) other.isInLine = true;
    super.collapsePeer(other);
  }

  get isDebug() {
    return HtmlDebug.Text;
  }

  get debugBg() {
    return 'yellow';
  }

  get debugStyle() {
    return { ...super.debugStyle, borderColor: 'black' };
  }

  toNativeEl(): ReactNode {
    if (!this.text.trim() && !this.hasChildren() && !this.isInLine) return null;
    const parent = this.parent?.name ?? 'text';
    const words = parent === 'a' ? this.text.trim() : this.text;
    const inside = this.renderChildren();
    // Within a text it looks like what is around it.
    if ((this.isInLine || this.parent?.isTextOnly) && !this.isDebug) {
      return (
        <Fragment key={this.id}>
          {words}
          {inside}
        </Fragment>
      );
    }
    const { style } = this;
    return (
      <Text key={this.id} style={style}>
        {this.isDebug ? `<${parent} style="${JSON.stringify(style)}">${words}</${parent}>` : words}
        {inside}
      </Text>
    );
  }
}
