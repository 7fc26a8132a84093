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

/** Weaker than any style of the content's own. */
const HOUSE_STYLE = `<style>
:where(body) { margin: 0; font: 16px/1.4 'Hanken Grotesk', system-ui, sans-serif; color: #212121; }
:where(a) { color: #21418d; }
:where(audio, table) { width: 100%; }
:where(img, iframe, video) { max-width: 100%; border: 0; }
:where(table) { border-collapse: collapse; border-top: 2px solid #212121; font-variant-numeric: tabular-nums; }
:where(th, td) { padding: 8px 0 8px 12px; border-bottom: 1px solid #dcdcdc; text-align: right; vertical-align: top; }
:where(th) { font-size: 13px; color: #696969; }
:where(th, td):where(:first-child) { padding-left: 0; text-align: left; }
</style>`;

/** A page around a piece of an article. */
export const generateHtmlTemplate = (content: string, { head, script, foot }: TemplateScripts = {}) => `<!doctype html>
<html lang="en">
<head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1.0">${HOUSE_STYLE}${load(head)}<script>${load(script)}</script></head>
<body>${content}${load(foot)}</body>
</html>`;

export const findCustomTemplate = (templates: ScriptTemplate[], html: string): TemplateScripts | undefined => {
  const found = templates.find(({ match }) => match.test(html));
  return found && { head: found.head, script: found.script, foot: found.foot };
};
