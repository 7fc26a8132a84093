import { deployment } from '../../deployments';
import type { PageSource } from './types';

const isLocal = (address: string) => /^https?:\/\/([\w-]+\.)*(localhost|127\.0\.0\.1)(:\d+)?(\/|$)/.test(address);

/** A browser frame can look after the app's own pages and those of the local web sites, which help it. */
export const canShow = (source: PageSource) => 'html' in source || isLocal(source.uri);

export const startAddress = (source: PageSource) => ('html' in source ? (source.baseUrl ?? 'about:blank') : source.uri);

const attribute = (text: string) => text.replaceAll('&', '&amp;').replaceAll('"', '&quot;');

/** A page of the app's own with the script that lets the frame look after it. */
export const helpedPage = (html: string, baseUrl?: string) => {
  const base = baseUrl ? `<base href="${attribute(baseUrl)}">` : '';
  const extra = `${base}<script src="${attribute(deployment.addresses.site)}/helper.js"></script>`;
  const head = /<head\b[^>]*>/i.exec(html);
  if (!head) return extra + html;
  const at = head.index + head[0].length;
  return html.slice(0, at) + extra + html.slice(at);
};
