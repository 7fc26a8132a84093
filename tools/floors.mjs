// What may import what (docs/house.md, "Floors"). Reads the import lines; Biome forbids circles.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { root } from './processes.mjs';

/** Lowest first. Each may load only those before it, and no feature. */
const SHARED_DOORS = [
  'app/i18n/index.ts',
  'app/core/index.ts',
  'app/core/config/index.ts',
  'app/auth/reader/index.ts',
  'app/streams/site/index.ts',
  'app/analytics/index.ts',
  'app/framework/index.ts',
  'app/navigation/index.ts',
  'app/auth/index.ts',
  'app/ui/index.ts',
  'app/ui/ui.ts',
];

/**
 * Matches card.test.tsx, anything under a testing/ folder, and a file named testing.ts.
 */
const isTest = (file) => /\.test\.tsx?$|(^|\/)testing(\/|\.tsx?$)/.test(file);
const isStart = (file) => /^start\/|^(index|product)\.ts$/.test(file);
const isDoor = (file) => /\/(index|ui)(\.web)?\.tsx?$/.test(file) || file === 'app/core/types.ts';
const isView = (file) => /^app\/.*(\.tsx|\/ui\.ts)$/.test(file) && !file.startsWith('app/ui/theme/');
/** The folder of a subject. The film player belongs to the article. */
const roomOf = (file) => file.replace('app/lib/zqvideo/', 'app/article/').match(/^app\/(components\/)?[^/]+/)?.[0];

/**
 * Windows lists paths with backslashes; the patterns and SHARED_DOORS are written with slashes.
 */
const files = ['app', 'platform', 'start']
  .flatMap((folder) => readdirSync(join(root, folder), { recursive: true }).map((name) => `${folder}/${name}`))
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => /\.tsx?$/.test(file) && !isTest(file));

/**
 * Takes single-quoted relative paths only, so packages drop out. The first group marks a whole
 * `import type`, the second a call of import() or require(); either means not loaded at once. An
 * inline `{ type X }` still counts as loaded.
 */
const IMPORT = /(?:^(?:import|export)( type\b)?[^;'=]*?(?:from )?|\b(import|require)\()'(\.[^']*)'/gm;
const ENDINGS = ['.ts', '.tsx', '.web.ts', '.web.tsx'].flatMap((ending) => [ending, `/index${ending}`]);

/** Of each file, what it names, and whether that is loaded with it. */
const imports = new Map(
  files.map((file) => [
    file,
    [...readFileSync(join(root, file), 'utf8').matchAll(IMPORT)].flatMap(([, onlyTypes, call, path]) =>
      ENDINGS.map((ending) => posix.join(posix.dirname(file), path).replace(/\/$/, '') + ending)
        .filter((target) => existsSync(join(root, target)))
        .map((target) => ({ target, isLoaded: !onlyTypes && !call })),
    ),
  ]),
);

/** The shortest chains of imports from a file to the first barred files that it loads. */
const waysFrom = (first, isBarred) => {
  // A Map's loop also visits entries added while it runs, so this is a breadth-first search: the
  // first way to a file is a shortest one, and circles end at the has() test.
  const ways = new Map([[first, [first]]]);
  for (const [file, way] of ways) {
    // A barred file is reported but not followed, so what lies behind it adds no further faults.
    if (file !== first && isBarred(file)) continue;
    for (const { target, isLoaded } of imports.get(file) ?? [])
      if (isLoaded && !ways.has(target)) ways.set(target, [...way, target]);
  }
  return [...ways].filter(([file]) => file !== first && isBarred(file)).map(([, way]) => way.join(' → '));
};

const faults = [];
// Direct imports are judged here whether loaded or not, so types and lazy imports must use doors
// too.
for (const [file, targets] of imports) {
  if (isStart(file)) continue;
  for (const { target } of targets) {
    const line = `${file} → ${target}`;
    // This comes first because start files have no room and the next branch would let them pass.
    // That branch skips targets outside app/ and imports within one room.
    if (isStart(target)) faults.push(`${line}\n  Nobody imports the start: let the start hand it over.`);
    else if (!roomOf(target) || roomOf(target) === roomOf(file)) continue;
    else if (!roomOf(file)) faults.push(`${line}\n  A port knows nothing of the app: take it as a parameter.`);
    else if (!isDoor(target)) faults.push(`${line}\n  Go in by a door: export it from an index.ts or ui.ts there.`);
  }
}

SHARED_DOORS.forEach((door, floor) => {
  const lower = SHARED_DOORS.slice(0, floor + 1);
  // A door is judged by its own place, another file by its room. For app/core/index.ts,
  // app/core/config/index.ts is barred as a higher door, though other files of app/core may load.
  // Files without a room pass.
  const isBarred = (file) =>
    SHARED_DOORS.includes(file) ? !lower.includes(file) : roomOf(file) && !lower.map(roomOf).includes(roomOf(file));
  for (const way of waysFrom(door, isBarred))
    faults.push(`${way}\n  A shared door loads only those before it: move this to a higher door, or into an effect.`);
});

// Whole chains are followed, so a component several imports away is found too, unless only a lazy
// or type import leads there.
for (const way of waysFrom('start/modules.ts', isView))
  faults.push(`${way}\n  The module list loads no component: import from an index.ts, which has none.`);

if (faults.length) console.error(`${faults.join('\n')}\n\n${faults.length} imports break the floors (docs/house.md).`);
process.exit(faults.length ? 1 : 0);
