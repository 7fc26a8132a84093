import { type ComponentType, Fragment, type ReactNode } from 'react';
import { Platform, Text, type TextProps, View } from 'react-native';
import { createLogger, redactError } from '../../../core';
import { ErrorBoundary } from '../../../ui/ui';
import { HtmlStyle, type HtmlStyleEntry, inheritable } from '../style';
import { HtmlDebug } from './debug';
import type { Attributes, ElementInput, HtmlDocument } from './document';
import { Gradually } from './Gradually';
import { InView } from './InView';
import { filter, isOfClass, isTag, walk } from './tree';

const logger = createLogger('NativeHtml');

/** Otherwise browsers draw the blank at the end of a line, and underline it when it belongs to a link. */
const flow = Platform.OS === 'web' ? ({ whiteSpace: 'pre-line' } as HtmlStyleEntry) : {};

const none = {};

/** How much of a long text is drawn at a time: so many paragraphs, or so many pieces of text in one paragraph. */
const SCREENFUL = 20;
const MANY_WORDS = 500;

/** The markup's own lines and indentation count as one blank. */
const tidy = (text: string) => text.replace(/[\r\n]\s*/g, ' ');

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
  /** A new child may be joined with the last one. */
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
    // Browsers read </br> as another line break.
    if (this.captureHtml && name !== 'br') this.html += `</${name}>`;
  }

  addText(text: string) {
    // What is kept for a page stays as it is: a script may depend on its lines.
    if (this.captureHtml) this.html += this.captureText(text);
    if (this.ignoreText) return;
    const words = tidy(text);
    // A link may end with a blank and the next word begin with one: only one of them is kept. A new line begins with none.
    this.text += this.text === ' ' || this.endsLine ? words.replace(/^ +/, '') : words;
  }

  /** How text is written into the kept markup. Embeds may hold encoded code on purpose. */
  captureText(text: string) {
    return text;
  }

  get innerHTML() {
    return `${this.html}</${this.name}>`;
  }

  private makeRun(text: string) {
    this.textId += 1;
    const id = `text${this.id}:${this.textId}`;
    return new TextElement({ id, name: 'text', scope: this.scope, parent: this }, text);
  }

  endCaptureText() {
    if (!this.text) return;
    const run = this.makeRun(this.text);
    this.text = '';
    this.addEl(run);
  }

  addEl(element: Element, index?: number) {
    this.isTextOnly &&= element.flows;
    this.endCaptureText();
    if (!this.collapseEnabled) return this.insert(element, index);
    const last = this.children.at(-1);
    if (last?.canCollapsePeer(element)) return last.collapsePeer(element);
    if (!element.flows || element instanceof TextElement) return this.insert(element, index);
    // What flows begins a run, so that the words after it follow in the same line.
    const run = this.makeRun('');
    run.collapsePeer(element);
    this.insert(run, index);
  }

  private insert(element: Element, index = this.children.length) {
    if (index < this.children.length) this.children.splice(index, 0, element);
    else this.children.push(element);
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

  /** What follows stands on a new line. */
  get endsLine(): boolean {
    return !this.text && Boolean(this.children.at(-1)?.endsLine);
  }

  /** All words inside it, without markup. */
  get textContent(): string {
    return this.children.map((child) => child.textContent).join('') + this.text;
  }

  /** The words of the first element of this class. */
  wordsOf(className: string) {
    return this.findByClass(className)?.textContent.trim() ?? '';
  }

  /** Whether it stands in a line with its neighbours. */
  get flows() {
    return this.isTextOnly && !this.isBlock;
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

  renderChildren(): ReactNode {
    const batch = this.isTextOnly ? MANY_WORDS : SCREENFUL;
    if (this.children.length <= batch) return this.children.map((child) => this.renderChild(child));
    return <Gradually batch={batch} draw={(child) => this.renderChild(child)} items={this.children} />;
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

  get endsLine() {
    return Boolean(this.children.at(-1)?.endsLine);
  }

  get textContent(): string {
    return this.text + this.children.map((child) => child.textContent).join('');
  }

  canCollapsePeer(other: Element) {
    return other.flows && !this.collapsePeerKey && !other.collapsePeerKey;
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
    const inside = this.renderChildren();
    // Within a text it looks like what is around it.
    if ((this.isInLine || this.parent?.isTextOnly) && !this.isDebug) {
      return (
        <Fragment key={this.id}>
          {this.text}
          {inside}
        </Fragment>
      );
    }
    const { style, text } = this;
    const tag = this.parent?.name ?? 'text';
    return (
      <Text key={this.id} style={style}>
        {this.isDebug ? `<${tag} style="${JSON.stringify(style)}">${text}</${tag}>` : text}
        {inside}
      </Text>
    );
  }
}
