import { PlatformConstants } from '../../app/core/config';
import { ThemeManager } from '../../app/ui';

export const removeStillLogo = () => document.getElementById('still-logo')?.remove();

/** Compiles the style sheets of the piece that has just come, so that no screen has to do it when it first opens. */
export const compileSheets = () => ThemeManager.compileSheets(PlatformConstants.instance.theme);

// Metro puts what pieces share into a script of its own and has the page load it first. tools/pieces.mjs turns that
// tag into a note, and here every piece waits for the script instead. One after the other: a module that is run
// while another is missing stays broken, whatever is tried again.
const shared = document.querySelector<HTMLMetaElement>('meta[name="shared-script"]')?.content;
if (shared) {
  const metro = globalThis as unknown as { __loadBundleAsync: (path: string) => Promise<void> };
  const load = metro.__loadBundleAsync;
  metro.__loadBundleAsync = (path) => load(shared).then(() => load(path));
}
