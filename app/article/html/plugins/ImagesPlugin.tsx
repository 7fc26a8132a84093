/*
 * Collects the slides of an image embed and hands them to the inline gallery as entries.
 */
import type { ReactNode } from 'react';
import { InlineGallery } from '../gallery/InlineGallery';
import { Element } from '../model/Element';
import { isOfClass } from '../model/tree';
import { EmbedPlugin } from './SimplePlugin';

// Classes within a slide.
const CAPTION = 'caption';
const IMG_ACCREDITATION = 'img_accreditation';

class ImagesElement extends Element {
  collapseEnabled = false;

  toNativeEl(): ReactNode {
    // The class must be exactly "slide", without a second one beside it. A slide without a picture
    // still makes an entry, with an empty image address.
    const entries = this.filter(isOfClass('slide')).map((slide) => ({
      caption: slide.wordsOf(CAPTION),
      image: slide.findByTag('img')?.attrs.src ?? '',
      photographer: slide.wordsOf(IMG_ACCREDITATION),
    }));
    return <InlineGallery entries={entries} key={this.id} />;
  }
}

export default class ImagesPlugin extends EmbedPlugin {
  attrValues = ['Images'];
  handlerClass = ImagesElement;
}
