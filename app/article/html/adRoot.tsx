/*
 * Places banners in an article's text while the tree is being built. Each element added to the
 * root passes through addEl, which records the paragraphs and asks isDue whether the next
 * configured banner belongs after this one. toNativeEl then adds what is still owed and draws the
 * whole, so all content must have been added before.
 */
import type { ReactNode } from 'react';
import type { AdSlotProps, BodyAdSlot } from '../../analytics';
import { AdManager } from '../../analytics';
import { ArticleAd } from '../../analytics/ui';
import type { ArticleModel } from '../../framework';
import { RootElement } from './elements/boxes';
import { Element } from './model/Element';

/** The place of a banner in an article's text. */
class AdElement extends Element {
  slot: AdSlotProps = {};

  toNativeEl(): ReactNode {
    const article = this.scope.getVariable('article') as ArticleModel;
    return <ArticleAd article={article} key={this.id} {...this.slot} />;
  }
}

const isParagraph = (element: Element) => element.name === 'p' && (Boolean(element.text) || element.hasChildren());

const getParagraphText = (paragraph: Element) =>
  paragraph
    .flatten()
    .map(({ text }) => text)
    .join('');

/**
 * The root of an article's text. It puts the configured banners between the paragraphs: after a given one, or when
 * enough has been read since the last.
 */
export class AdInjectingRoot extends RootElement {
  /**
   * The position of the last child added, banners included; -1 means none yet.
   */
  private index = -1;
  private adsInjected = 0;
  /** Of each paragraph its position and its length. */
  private readonly paragraphIndicesWithCounts: { position: number; length: number }[] = [];
  private lastAdPosition = -1;

  /** A configuration may leave any part out. */
  private get slots(): { body: BodyAdSlot[]; end?: AdSlotProps } {
    const { body = [], end } = AdManager.config.article ?? {};
    return { body, end };
  }

  private addElement(element: Element) {
    this.index += 1;
    super.addEl(element);
  }

  private injectAd(slot: AdSlotProps) {
    this.adsInjected += 1;
    const ad = new AdElement({ id: slot.name ?? '', name: 'AD', scope: this.scope, parent: this });
    ad.slot = slot;
    this.addElement(ad);
  }

  private getCharacterCountBetween(from: number, to: number) {
    // Leaves out the start and includes the end, so the paragraph before the last banner isn't
    // counted again.
    return this.paragraphIndicesWithCounts
      .filter(({ position }) => position > from && position <= to)
      .reduce((sum, { length }) => sum + length, 0);
  }

  private isDue({ paragraph, precedingCharacterCount }: BodyAdSlot) {
    // Paragraphs count from 1, as the current one is already recorded. Otherwise the length
    // decides: with a limit of 500, paragraphs of 300 and 250 bring the banner after the second,
    // at 550. A limit of 0 or none never triggers it.
    if (paragraph === this.paragraphIndicesWithCounts.length) return true;
    const length = this.getCharacterCountBetween(this.lastAdPosition, this.index);
    return Boolean(precedingCharacterCount) && length > Number(precedingCharacterCount);
  }

  addEl(element: Element) {
    this.addElement(element);
    if (!isParagraph(element)) return;
    // The length is taken now, so a paragraph needs its content before it is added.
    this.paragraphIndicesWithCounts.push({ position: this.index, length: getParagraphText(element).length });
    // Banners are used strictly in order: one that isn't due holds back those after it.
    const slot = this.slots.body[this.adsInjected];
    if (!slot || !this.isDue(slot)) return;
    this.lastAdPosition = this.index;
    this.injectAd(slot);
  }

  toNativeEl(): ReactNode {
    const { body, end } = this.slots;
    // A text too short for any banner still gets the first one, at its end. Each call adds banners
    // again, so a tree is to be drawn once.
    if (this.adsInjected === 0 && body[0]) this.injectAd(body[0]);
    if (end) this.injectAd(end);
    return super.toNativeEl();
  }
}
