// The scripts of an export, by when the browser loads them (docs/house.md, "What loads when").
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

const SCRIPTS = '_expo/static/js/web';

/** What the pieces share isn't needed for the splash: the page only names it, and start/pieces/page.web.ts loads it. */
export const deferSharedScript = (folder) => {
  const file = join(folder, 'index.html');
  const page = readFileSync(file, 'utf8');
  const tag = /<script src="([^"]*\/__common-[^"]+)" defer><\/script>/;
  writeFileSync(file, page.replace(tag, '<meta name="shared-script" content="$1" />'));
};

/** Paths of the scripts that load before the splash, before the first card (those included), and after it. */
export const scriptsOf = (folder) => {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const all = readdirSync(join(folder, SCRIPTS)).filter((name) => name.endsWith('.js'));
  const isFirst = (name) => page.includes(`src="/${SCRIPTS}/${name}"`);
  const isHome = (name) => isFirst(name) || /^(__common|home)-/.test(name);
  const paths = (isIn) => all.filter(isIn).map((name) => join(folder, SCRIPTS, name));
  return { splash: paths(isFirst), card: paths(isHome), later: paths((name) => !isHome(name)) };
};

/** Compressed. */
export const kilobytesOf = (scripts) =>
  Math.round(scripts.reduce((sum, path) => sum + gzipSync(readFileSync(path)).length, 0) / 1024);
