/*
 * Shows a video embed by placing its markup in a small page for the web component.
 */
import { type ReactNode, useMemo } from 'react';
import { PlatformConstants } from '../../../core/config';
import { Web } from '../web/Web';
import { WebElement } from '../web/WebElement';
import { EmbedPlugin } from './SimplePlugin';

/**
 * The :where selector has no specificity, so a border rule in the markup itself can override this
 * one.
 */
const brightcoveTemplate = (markup: string) =>
  `<!doctype html><html><head></head><body style="margin: auto; width: 85%"><style>:where(iframe) { border: 0 }</style>${markup}</body></html>`;

const Brightcove = ({ innerHtml }: { innerHtml: string }) => {
  // The same object is kept while the markup is unchanged, so a render alone passes no new source.
  const source = useMemo(
    () => ({ html: brightcoveTemplate(innerHtml), baseUrl: PlatformConstants.instance.siteBaseUrl }),
    [innerHtml],
  );
  return <Web src={source} />;
};

class BrightcoveElement extends WebElement {
  toNativeEl(): ReactNode {
    return <Brightcove innerHtml={this.innerHTML} key={this.id} />;
  }
}

export default class BrightcovePlugin extends EmbedPlugin {
  attrValues = ['Brightcove'];
  handlerClass = BrightcoveElement;
}
