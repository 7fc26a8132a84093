// Builds the two icon fonts and their glyph table: npm run fonts
// app/ui/icons/drawings.json says which drawing each glyph shows: one of the icon set, or one of our own in
// app/ui/icons/own. Those are plain SVG: black adds to the glyph, white takes away, lines become outlines.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { Readable } from 'node:stream';
import { fileURLToPath } from 'node:url';
import svg2ttf from 'svg2ttf';
import SVGIcons2SVGFontStream from 'svgicons2svgfont';
import svgpath from 'svgpath';

const require = createRequire(import.meta.url);
const PathKit = await require('pathkit-wasm/bin/pathkit.js')({
  wasmBinary: readFileSync(require.resolve('pathkit-wasm/bin/pathkit.wasm')),
});
const root = fileURLToPath(new URL('..', import.meta.url));
const iconSet = `${root}node_modules/@phosphor-icons/core/assets/`;
const icons = `${root}app/ui/icons/`;

/**
 * An attribute that is left out counts as 0, as in SVG. The transform is worked into the
 * coordinates, so the result stands alone.
 */
const outlineOf = (tag, attributes) => {
  const { d, points, ...rest } = attributes;
  const [x, y, width, height, x1, y1, x2, y2] = ['x', 'y', 'width', 'height', 'x1', 'y1', 'x2', 'y2'].map((name) =>
    Number(rest[name] ?? 0),
  );
  const rx = Number(rest.rx ?? rest.r ?? 0);
  const ry = Number(rest.ry ?? rx);
  // Two half turns, since an arc that ends where it starts draws nothing. With cx 12 and rx 4 it
  // runs from 8 to 16 and back.
  const round = (cx, cy) => `M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;
  const corner = (dx, dy) => (rx ? `a${rx} ${rx} 0 0 1 ${dx * rx} ${dy * rx}` : '');
  const shapes = {
    path: () => d,
    line: () => `M${x1} ${y1}L${x2} ${y2}`,
    polyline: () => `M${points}`,
    polygon: () => `M${points}z`,
    circle: () => round(Number(rest.cx), Number(rest.cy)),
    ellipse: () => round(Number(rest.cx), Number(rest.cy)),
    // With x 2, width 20 and rx 3 the top edge starts at 5 and runs 14 to 19, and the corner then
    // ends at 22.
    rect: () =>
      `M${x + rx} ${y}h${width - 2 * rx}${corner(1, 1)}v${height - 2 * rx}${corner(-1, 1)}` +
      `h${2 * rx - width}${corner(-1, -1)}v${2 * rx - height}${corner(1, -1)}z`,
  };
  // An unknown tag, such as a group, stops the build here, and so does a path without d.
  const shape = shapes[tag]?.();
  if (!shape) throw new Error(`<${tag}> can't be drawn into a glyph`);
  return svgpath(shape)
    .unarc()
    .transform(rest.transform ?? '')
    .toString();
};

/** Lays all shapes of a drawing over one another. */
const flatten = (svg) => {
  const glyph = PathKit.NewPath();
  // The first tag has to be the svg itself. Closing tags don't match, and attributes are read only
  // in double quotes.
  const [whole, ...shapes] = [...svg.matchAll(/<(\w+)([^>]*?)\/?>/g)].map(([, tag, text]) => ({
    tag,
    attributes: Object.fromEntries([...text.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value])),
  }));
  for (const { tag, attributes } of shapes) {
    // A shape's own colours and width win over those of the svg. With neither given, nothing is
    // painted, where SVG itself would fill with black.
    const { fill = 'none', stroke = 'none', 'stroke-width': width = 0 } = { ...whole.attributes, ...attributes };
    const outline = PathKit.FromSVGString(outlineOf(tag, attributes));
    // The order of the shapes counts: white cuts only what already lies there, and later black can
    // cover the cut again. Only the spelling #fff cuts.
    const lay = (shape, color) => glyph.op(shape, color === '#fff' ? PathKit.PathOp.DIFFERENCE : PathKit.PathOp.UNION);
    if (fill !== 'none') lay(outline, fill);
    if (stroke === 'none') continue;
    const line = { width: Number(width), join: PathKit.StrokeJoin.ROUND, cap: PathKit.StrokeCap.ROUND };
    // A line of width 2 becomes an area reaching 1 to either side; simplify then merges where it
    // overlaps itself.
    lay(outline.copy().stroke(line).simplify(), stroke);
  }
  return glyph.simplify().toSVGString();
};

/** The path as closed contours: lists of [command, ...points]. */
const contoursOf = (path) => {
  const contours = [];
  // Absolute, unshortened commands carry all their points. H and V lack one coordinate, which
  // comes from the current point: H5 at 2,7 becomes L5,7.
  svgpath(path)
    .abs()
    .unshort()
    .iterate(([command, ...numbers], _, x, y) => {
      if (command === 'M') contours.push([['M', numbers]]);
      else if (command === 'H') contours.at(-1).push(['L', [numbers[0], y]]);
      else if (command === 'V') contours.at(-1).push(['L', [x, numbers[0]]]);
      else if (command !== 'Z') {
        // Numbers are taken in pairs, so the path must hold no arcs: their seven numbers would not
        // pair up.
        const points = [];
        for (let i = 0; i < numbers.length; i += 2) points.push([numbers[i], numbers[i + 1]]);
        contours.at(-1).push([command, ...points]);
      }
    });
  // A start with a single command after it is dropped. Z was left out above, so directed has to
  // add it again.
  return contours.filter((contour) => contour.length > 2);
};

/** Points along a contour, curves included. */
const walk = (contour) =>
  contour.flatMap(([, ...points], i) => {
    if (points.length === 1) return points;
    // A curve's start is the end of the command before it, so it is borrowed from there.
    const curve = [contour[i - 1].at(-1), ...points];
    return [0.2, 0.4, 0.6, 0.8, 1].map((t) => {
      let left = curve;
      // Neighbours are mixed until one point is left. For 0,0 10,0 10,10 at 0.2 that gives 2,0 and
      // 10,2, then 3.6,0.4.
      while (left.length > 1) {
        left = left.slice(1).map(([x, y], at) => [left[at][0] * (1 - t) + x * t, left[at][1] * (1 - t) + y * t]);
      }
      return left[0];
    });
  });

/**
 * Twice the signed area; callers need just the sign. The square 0,0 1,0 1,1 0,1 gives 2, and
 * backwards -2.
 */
const area = (points) =>
  points.reduce((sum, [x, y], i) => {
    const [nextX, nextY] = points[(i + 1) % points.length];
    return sum + x * nextY - nextX * y;
  }, 0);

const isInside = ([x, y], points) =>
  points.reduce((inside, [ax, ay], i) => {
    const [bx, by] = points[(i + 1) % points.length];
    // Each edge crossed to the right of the point flips the answer. A level edge fails the first
    // test, so the division never meets a zero.
    return ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax ? !inside : inside;
  }, false);

const reversed = (contour) => {
  const turned = [['M', contour.at(-1).at(-1)]];
  for (let i = contour.length - 1; i > 0; i--) {
    const [command, ...points] = contour[i];
    // Control points swap their order and the command ends where its predecessor did: M a, C b c d
    // turns into M d, C c b a.
    turned.push([command, ...points.slice(0, -1).reverse(), contour[i - 1].at(-1)]);
  }
  return turned;
};

/** Fonts fill by direction: outer contours must run one way, holes the other. */
const directed = (path) => {
  const contours = contoursOf(path);
  return contours
    .map((contour) => {
      // One point can speak for the whole contour because simplify leaves none that cross. 0
      // around it means an outer contour, 1 a hole, 2 an island in a hole.
      const holes = contours.filter((other) => other !== contour && isInside(contour[0][1], walk(other))).length;
      // Even depth needs a positive area, odd depth a negative one. A hole with a positive area is
      // therefore turned round.
      return area(walk(contour)) > 0 === (holes % 2 === 0) ? contour : reversed(contour);
    })
    .map((contour) => `${contour.map(([command, ...points]) => command + points.join(' ')).join('')}Z`)
    .join('');
};

const drawingOf = (name) => {
  const own = name.startsWith('own/');
  const svg = readFileSync(`${own ? icons : iconSet}${name}.svg`, 'utf8');
  // From the icon set just the first path is taken, unchanged, and its d must be the first
  // attribute.
  const path = own ? directed(flatten(svg)) : /<path d="([^"]+)"/.exec(svg)[1];
  return `<svg xmlns="http://www.w3.org/2000/svg" ${/viewBox="[^"]+"/.exec(svg)[0]}><path d="${path}"/></svg>`;
};

const build = async (family, drawings) => {
  // Characters follow the sorted names: add and back get f101 and f102, and a new alarm would push
  // back to f103. Font and table therefore have to be written together.
  const glyphs = Object.keys(drawings)
    .sort()
    .map((name, index) => [name, String.fromCodePoint(0xf101 + index)]);
  const font = new SVGIcons2SVGFontStream({
    fontName: family,
    fontHeight: 1024,
    descent: 128,
    normalize: true,
    round: 10,
    log: () => {},
  });
  const parts = [];
  // Listening starts before the first glyph is written; without a data listener the stream would
  // not flow to its end.
  const finished = new Promise((resolve, reject) => {
    font.on('data', (part) => parts.push(part));
    font.on('end', resolve).on('error', reject);
  });
  for (const [name, character] of glyphs) {
    const drawing = Readable.from([drawingOf(drawings[name])]);
    drawing.metadata = { name, unicode: [character] };
    font.write(drawing);
  }
  font.end();
  await finished;
  const { buffer } = svg2ttf(Buffer.concat(parts.map((part) => Buffer.from(part))).toString(), {
    ts: 0,
    version: '1.0',
  });
  writeFileSync(`${root}assets/fonts/${family}.ttf`, buffer);
  console.log(`${family}.ttf: ${glyphs.length} glyphs, ${buffer.length} bytes`);
  return glyphs;
};

const table = (name, glyphs) => {
  const lines = glyphs.map(([glyph, character]) => `  ${glyph}: '\\u${character.codePointAt(0).toString(16)}',\n`);
  return `\nexport const ${name} = {\n${lines.join('')}} as const;\n`;
};

mkdirSync(`${root}assets/fonts`, { recursive: true });
const drawings = JSON.parse(readFileSync(`${icons}drawings.json`, 'utf8'));
/**
 * Both fonts count from f101, so a character means something only together with its font.
 */
const app = await build('korvane-icons', drawings['korvane-icons']);
const framework = await build('korvane-icons-v2', drawings['korvane-icons-v2']);
writeFileSync(
  `${icons}glyphs.ts`,
  `// Written by tools/fonts.mjs from drawings.json: change that.\n${table('appGlyphs', app)}${table('frameworkGlyphs', framework)}`,
);
