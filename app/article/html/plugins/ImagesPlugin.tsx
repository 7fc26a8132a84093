import type { ReactNode } from 'react';
import { InlineGallery } from '../gallery/InlineGallery';
import { Element } from '../model/Element';
import { isOfClass } from '../model/tree';
import { EmbedPlugin } from './SimplePlugin';

class ImagesElement extends Element {
  collapseEnabled = false;

  toNativeEl(): ReactNode {
    const entries = this.filter(isOfClass('slide')).map((slide) => ({
      caption: slide.wordsOf('caption'),
      image: slide.findByTag('img')?.attrs.src ?? '',
      photographer: slide.wordsOf('img_accreditation'),
    }));
    return <InlineGallery entries={entries} key={this.id} />;
  }
}

export default class ImagesPlugin extends EmbedPlugin {
  attrValues = ['Images'];
  handlerClass = ImagesElement;
}
