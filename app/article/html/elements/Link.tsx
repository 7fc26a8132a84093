import type { ComponentType } from 'react';
import { Pressable, type TextProps } from 'react-native';
import { createLogger, dispatch, redactError } from '../../../core';
import { AppFeatures } from '../../../core/config';
import { type AnyArticle, articleLinkVisible } from '../../activeArticle/slice';
import type { ElementInput } from '../model/document';
import { Element } from '../model/Element';

const logger = createLogger('NativeHtml');

/** A link in the text. What a press does is up to whoever shows the text. */
export class A extends Element {
  static Events = { LinkPress: 'a.LinkPress' } as const;

  isTextOnly = !AppFeatures.ACCESSIBLE_MODE_ON;

  constructor(input: ElementInput) {
    super(input);
    if (!this.attrs.href) return;
    this.scope.links ??= {};
    this.scope.links[this.id] = this;
  }

  get debugBg() {
    return 'red';
  }

  get address() {
    return (this.attrs.href ?? '').trim();
  }

  /** A blank at either end stands beside the link, where no line is drawn under it. */
  addText(text: string) {
    const isStart = !this.text && !this.hasChildren();
    if (isStart && /^\s/.test(text) && !this.parent?.text.endsWith(' ')) this.parent?.addText(' ');
    super.addText(isStart ? text.trimStart() : text);
  }

  afterCollapse(target: Element) {
    super.afterCollapse(target);
    const words = this.text.trimEnd();
    if (words !== this.text) this.parent?.addText(' ');
    this.text = words;
  }

  press = () => {
    try {
      this.scope.triggerEvent(A.Events.LinkPress, this.address, this);
    } catch (error) {
      logger.error('Pressing a link:', redactError(error));
    }
  };

  /** A box around a picture or a heading hears no press by itself. */
  get viewClass() {
    return this.isTextOnly ? super.viewClass : (Pressable as unknown as ComponentType<TextProps>);
  }

  getProps(): TextProps {
    // A browser's keyboard presses no text by itself.
    const onKeyDown = ({ key }: { key: string }) => key === 'Enter' && this.press();
    const props = { accessible: true, accessibilityRole: 'link', onPress: this.press, onKeyDown } as TextProps;
    if (!AppFeatures.ACCESSIBLE_MODE_ON) return props;
    return {
      ...props,
      accessibilityActions: [{ name: 'activate', label: 'activate' }],
      onAccessibilityAction: this.press,
    };
  }

  reportsVisibility() {
    return AppFeatures.ARTICLE_LINKS_REPORT_VISIBILITY;
  }

  visibilityChanged(visible: boolean) {
    if (!visible || !this.address) return;
    const ids = Object.keys(this.scope.links ?? {});
    const article = this.scope.getVariable('article') as AnyArticle;
    const place = { position: ids.indexOf(this.id) + 1, total: ids.length };
    dispatch(articleLinkVisible({ links: [{ article, url: this.address, ...place, date: new Date() }] }));
  }
}
