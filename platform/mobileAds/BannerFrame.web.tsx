import { type CSSProperties, useEffect, useState } from 'react';
import { whenSlow } from '../whenSlow';
import type { BannerFrameProps } from './types';

const filling: CSSProperties = { border: 0, width: '100%', height: '100%', display: 'block' };

/** The document type has to come first: without it browsers draw a page in quirks mode. */
const based = (html: string, baseUrl: string) => html.replace(/^(\s*<!doctype[^>]*>)?/i, `$1<base href="${baseUrl}/">`);

/** Shows a banner's page apart from the app: a stranger's page with nothing allowed, no scripts, no storage, no way out. */
export const BannerFrame = ({ html, baseUrl }: BannerFrameProps) => {
  const [isBuilt, setIsBuilt] = useState(false);
  useEffect(() => whenSlow(() => setIsBuilt(true)), []);
  if (!isBuilt) return null;
  // A new banner gets a new frame: in the old one it would be a step for the browser's back button.
  return <iframe key={html} sandbox="" srcDoc={based(html, baseUrl)} style={filling} title="Advertisement" />;
};
