/*
 * Serves the style sheet, the helper script, pictures and logos. Style and script are read from
 * disk again on each request, while the logos are read once, when the routes are registered.
 * Pictures and logos share one sender, which answers 404 when it is given no bytes.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyReply } from 'fastify';
import { type PictureSize, picture, pictureSizes } from '../content/pictures';
import { fontFaces, fontRoutes } from '../fonts';
import type { App } from '../server';

/** What the pages and the app load beside the pages: pictures in three sizes, logos, style and script. */
export function fileRoutes(app: App) {
  const read = (name: string) => readFileSync(join(__dirname, name));
  fontRoutes(app);
  app.get('/style.css', (_, reply) => reply.type('text/css').send(fontFaces + read('style.css')));
  app.get('/helper.js', (_, reply) => reply.type('text/javascript').send(read('helper.js')));

  const sendPicture = (reply: FastifyReply, type: string, bytes?: Buffer) =>
    bytes ? reply.type(type).header('cache-control', 'max-age=86400').send(bytes) : reply.code(404).send();
  app.get<{ Params: { size: PictureSize; name: string } }>('/pictures/:size/:name.jpg', ({ params }, reply) => {
    const { size, name } = params;
    // The type of `size` means nothing at run time, so this check is what turns an unknown size
    // into a 404 before `picture` is called.
    return sendPicture(reply, 'image/jpeg', pictureSizes.includes(size) ? picture(size, name) : undefined);
  });
  const logos = new Map(['ravelport', 'brisel', 'searescue'].map((name) => [name, read(`logos/${name}.png`)]));
  app.get<{ Params: { name: string } }>('/logos/:name.png', ({ params }, reply) =>
    sendPicture(reply, 'image/png', logos.get(params.name)),
  );
}
