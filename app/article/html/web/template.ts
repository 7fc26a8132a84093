import { HOUSE_STYLE, SET_TABLES } from './houseStyle';

/** Scripts that a page's reference can name: "#iFrameNavigate". */
export const SCRIPTS: Record<string, string> = {
  // The frame in the page takes the place of the page around it.
  iFrameNavigate: `setTimeout(() => {
    const url = document.querySelector('iframe')?.getAttribute('src');
    if (url) window.ReactNativeWebView.postMessage(JSON.stringify({ type: 'navigate', url }));
  }, 1000);`,
  iFrameFullWidth: `setTimeout(() => document.querySelector('iframe')?.setAttribute('width', '100%'), 1000);`,
};

/** A script, several, or the name of one with "#" before it. */
type ScriptReference = string | string[] | null;

export interface TemplateScripts {
  /** Markup at the end of the page's head. */
  head?: ScriptReference;
  /** The content of a script in the head. */
  script?: ScriptReference;
  /** Markup at the end of the page. */
  foot?: ScriptReference;
}

/** Scripts for any page in which the pattern is found. */
export interface ScriptTemplate extends TemplateScripts {
  match: RegExp;
}

const getScriptById =
  (scripts: Record<string, string>) =>
  (reference: string): string =>
    scripts[reference.slice(1)] ?? '';

const scriptLoader =
  (getScript: (reference: string) => string) =>
  (reference?: ScriptReference): string => {
    if (Array.isArray(reference)) return reference.join('');
    return reference?.startsWith('#') ? getScript(reference) : (reference ?? '');
  };

const load = scriptLoader(getScriptById(SCRIPTS));

/** A page around a piece of an article. */
export const generateHtmlTemplate = (content: string, { head, script, foot }: TemplateScripts = {}) => `<!doctype html>
<html lang="en">
<head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1.0">${HOUSE_STYLE}${load(head)}<script>${load(script)}</script></head>
<body>${content}${content.startsWith('<table') ? SET_TABLES : ''}${load(foot)}</body>
</html>`;

export const findCustomTemplate = (templates: ScriptTemplate[], html: string): TemplateScripts | undefined => {
  const found = templates.find(({ match }) => match.test(html));
  return found && { head: found.head, script: found.script, foot: found.foot };
};
