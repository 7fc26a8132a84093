import type { ReactElement, ReactNode } from 'react';
import { type EmbedSettings, instagram, soundcloud, tiktok } from '../web/services';
import { nativeEl, WebElement } from '../web/WebElement';
import { EmbedPlugin, SimplePlugin } from './SimplePlugin';

/** How an embed is drawn whose markup tells what it is. */
export interface CustomTemplate {
  match: (element: WebElement) => boolean;
  nativeEl: (element: WebElement) => ReactElement;
}

const isInHtml = (pattern: string, html: string) => new RegExp(pattern).test(html);

const template = (pattern: string, settings: EmbedSettings): CustomTemplate => ({
  match: (element) => isInHtml(pattern, element.innerHTML),
  nativeEl: nativeEl(settings),
});

const templates = [template('tiktok', tiktok), template('instagram', instagram), template('soundcloud', soundcloud)];

class CustomElement extends WebElement {
  toNativeEl(): ReactNode {
    const found = templates.find(({ match }) => match(this));
    return found ? found.nativeEl(this) : super.toNativeEl();
  }
}

/** Code of any service that an editor has put into the text. */
export class CustomPlugin extends EmbedPlugin {
  attrValues = ['Custom'];
  handlerClass = CustomElement;
}

/** A post in an older article, which holds the markup that Instagram and TikTok offer for embedding. */
export class CustomLegacyPlugin extends SimplePlugin {
  tag = 'blockquote';
  attrName = 'class';
  attrValues = ['instagram-media', 'tiktok-embed'];
  handlerClass = CustomElement;
}

export class OovvuuPlugin extends EmbedPlugin {
  attrValues = ['Oovvuu'];
  handlerClass = WebElement;
}
