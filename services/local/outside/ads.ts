import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fontFaces, fontRoutes } from '../fonts';
import { escapeHtml } from '../site/pages';
import type { Twin } from '../twin';
import { addressOf, type House, houses } from './houses';

/** The sizes that the app asks for, and anything between them. */
const sizeOf = (text = '') => {
  const [, width, height] = text.match(/^(\d{2,4})x(\d{2,4})$/) ?? [];
  return width && height ? { width: Number(width), height: Number(height) } : undefined;
};

/** Between the places of the weather and above the experts a tall banner would fill a small phone. */
const wantsStrip = (unit = '') => /\/(weather|experts)\/?$/i.test(unit);

/** The first that it can fill. */
function chosenSize(asked: string | string[] = [], unit?: string) {
  const sizes = [asked].flat().flatMap((size) => sizeOf(size) ?? []);
  return (wantsStrip(unit) && sizes.find(({ height }) => height <= 60)) || sizes[0];
}

function banner(
  { maker, line, button, picture, ground, ink }: House,
  { width, height }: { width: number; height: number },
) {
  const isStrip = height <= 120;
  // The lowest strips have room for one line.
  const words = height <= 60 ? maker : line;
  const size = isStrip ? Math.max(12, Math.min(17, height / 4)) : Math.min(30, width / 12);
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Advertisement: ${escapeHtml(maker)}</title><style>${fontFaces}
*{box-sizing:border-box;margin:0}
body{position:relative;width:100vw;height:100vh;overflow:hidden;color:${ink};background:${ground};font:700 ${size}px/1.2 "Hanken Grotesk",system-ui,sans-serif;cursor:pointer}
img{position:absolute;${isStrip ? 'right:0;top:0;height:100%;width:34%' : 'left:0;bottom:0;width:100%;height:74%'};object-fit:cover}
i{position:absolute;inset:0;background:linear-gradient(${isStrip ? `90deg,${ground} 66%,transparent` : `${ground} 27%,transparent 62%`})}
div{position:relative;display:flex;flex-direction:column;align-items:flex-start;height:100%;padding:${isStrip ? '5px 12px' : '14px 16px'}}
small{font-size:${isStrip ? 9 : 10}px;font-weight:400;letter-spacing:.5px;opacity:.85;margin-bottom:${isStrip ? 2 : 8}px}
p{max-width:${isStrip ? '64%' : '92%'}}
b{margin-top:auto;padding:8px 14px;border-radius:2px;background:${ink};color:${ground};font-size:13px}
</style><img src="/pictures/${picture}.jpg" alt=""><i></i><div><small>Advertisement</small><p>${escapeHtml(words)}</p>${
    isStrip ? '' : `<b>${escapeHtml(button)}</b>`
  }</div></html>`;
}

/** Where a tap on an advertisement leads. */
const makerPage = ({
  maker,
  line,
  picture,
  ground,
  ink,
}: House) => `<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${escapeHtml(maker)}</title><style>${fontFaces}
body{margin:0;min-height:100vh;color:${ink};background:${ground};font:18px/1.5 "Hanken Grotesk",system-ui,sans-serif}
img{display:block;width:100%;max-height:60vh;object-fit:cover}
main{max-width:640px;margin:0 auto;padding:32px 24px}
h1{margin:0;font-size:32px;line-height:1.2}
</style><img src="/pictures/${picture}.jpg" alt=""><main><h1>${escapeHtml(maker)}</h1><p>${escapeHtml(line)}.</p>
<p>There is no such maker: all advertisers of the local services are made up.</p></main></html>`;

/**
 * Banner advertisements of made-up makers, and the addresses that only count.
 * GET /banner?size=300x250&size=300x600&unit=…&slot=3 gives an HTML document for the first size that it can fill, or for a strip;
 * "x-banner-size" says which, and "x-banner-link" where a tap leads. The same unit and slot keep their banner.
 */
export const ads: Twin = {
  name: 'ads',
  at: ['ads'],
  sandboxedFrames: 'read',
  routes(app) {
    fontRoutes(app);
    app.get<{ Querystring: { size?: string | string[]; unit?: string; slot?: string } }>(
      '/banner',
      ({ query, headers }, reply) => {
        const size = chosenSize(query.size, query.unit);
        if (!size) return reply.code(400).send({ message: 'size is missing, or not of the form 300x250' });
        const turn = [...`${query.unit ?? ''}${query.slot ?? ''}`].reduce(
          (sum, letter) => sum + letter.charCodeAt(0),
          0,
        );
        const house = houses[turn % houses.length] as House;
        return reply
          .type('text/html; charset=utf-8')
          .header('x-banner-size', `${size.width}x${size.height}`)
          .header('x-banner-link', `http://${headers.host}${addressOf(house)}`)
          .header('access-control-expose-headers', 'x-banner-size, x-banner-link')
          .send(banner(house, size));
      },
    );

    for (const house of houses)
      app.get(addressOf(house), (_, reply) => reply.type('text/html; charset=utf-8').send(makerPage(house)));

    app.get<{ Params: { name: string } }>('/pictures/:name.jpg', ({ params: { name } }, reply) => {
      if (!houses.some(({ picture }) => picture === name))
        return reply.code(404).send({ message: `No picture ${name}` });
      const picture = readFileSync(join(__dirname, '../newsday/pictures', `${name}.jpg`));
      return reply.type('image/jpeg').header('cache-control', 'max-age=3600').send(picture);
    });

    // Tracking pixels; their answer is ignored.
    app.get('/activity*', (_, reply) => reply.code(204).send());
    // The audience service: sessions and page views are counted, segments are read.
    app.get<{ Params: { '*': string } }>('/5/*', ({ params }) =>
      params['*'].endsWith('/pe=y')
        ? { Profile: { Audiences: { Audience: [{ id: 'news' }, { id: 'outdoors' }] } } }
        : {},
    );
  },
};
