import type { ReactNode } from 'react';
import type { PageSource } from '../../../../platform/webView';
import { PlatformConstants } from '../../../core/config';
import { Element } from '../model/Element';
import { type EmbedSettings, facebookScriptTemplate, infoGramScriptTemplate } from './services';
import { findCustomTemplate, generateHtmlTemplate, type TemplateScripts } from './template';
import { Web } from './Web';

/** Keeps its markup and shows it in a page of its own: tables, sound, posts of outside services. */
export class WebElement extends Element {
  captureHtml = true;

  /** Words of a table or of a player are no markup. Other embeds may hold encoded code on purpose. */
  captureText(text: string) {
    return ['table', 'audio'].includes(this.name) ? text.replaceAll('<', '&lt;') : text;
  }

  get baseUrl() {
    const article = this.scope.getVariable('article') as { articleUrl?: string } | undefined;
    return article?.articleUrl ?? PlatformConstants.instance.siteBaseUrl;
  }

  get customScriptTemplates() {
    return [infoGramScriptTemplate, facebookScriptTemplate];
  }

  applyTemplate(html: string, scripts = findCustomTemplate(this.customScriptTemplates, html)) {
    return generateHtmlTemplate(html, scripts);
  }

  generateSource(html: string, baseUrl?: string, scripts?: TemplateScripts): PageSource {
    return { baseUrl, html: this.applyTemplate(html, scripts) };
  }

  toNativeEl(): ReactNode {
    return <Web key={this.id} src={this.generateSource(this.innerHTML, this.baseUrl)} />;
  }
}

/** Draws an element as a post of this service. */
export const nativeEl = (settings: EmbedSettings) => (element: WebElement) => (
  <Web
    icon={settings.ICON}
    key={element.id}
    padHeight={settings.PAD_HEIGHT}
    src={element.generateSource(element.innerHTML, settings.BASE_URL, settings.TEMPLATE_SCRIPTS)}
    webViewStyles={{ maxWidth: settings.WEBVIEW_MAX_WIDTH }}
  />
);
