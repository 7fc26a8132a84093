// Serves the exported app with the settings of one stack of services.
import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { gzipSync } from 'node:zlib';
import { exportFolder } from './stack.mjs';
import { sendSettings } from './thisMachine.cjs';

const kinds = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.css': 'text/css',
  '.ttf': 'font/ttf',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
};

/** A script's name changes with its content, so each is compressed once. */
const compressed = new Map();

/**
 * A request's address is only a path, so `URL` needs some host to read it; the query falls away,
 * and "/?full&lang=af" gives "/". A broken escape such as "%E0%A4%A" makes the decoding throw,
 * which ends as a 400 below.
 */
const pathOf = (url) => {
  try {
    return decodeURIComponent(new URL(url, 'http://local').pathname);
  } catch {
    return undefined;
  }
};

/** Gives the address, and the function that ends the server. `port` 0 takes any free one. */
export const serveApp = (settings, port = 0, folder = exportFolder()) =>
  new Promise((resolve) => {
    const server = createServer(async (request, response) => {
      const path = pathOf(request.url);
      if (!path) {
        response.writeHead(400).end();
        return;
      }
      // Comes before the files, so these settings win over any settings.js in the folder.
      if (path === '/settings.js') {
        sendSettings(request, response, JSON.stringify(settings));
        return;
      }
      // Decoding can bring back dots that `URL` didn't see: "/..%2F..%2Fx" becomes "/../../x", and
      // normalizing from the root makes it "/x", inside the folder.
      const file = normalize(path === '/' ? '/index.html' : path);
      try {
        // A file that isn't there rejects here, as does a folder, and both end as a 404.
        const body = await readFile(join(folder, file));
        if (file.startsWith('/_expo/') && extname(file) === '.js') {
          if (!compressed.has(file)) compressed.set(file, gzipSync(body));
          response.writeHead(200, { 'content-type': kinds['.js'], 'content-encoding': 'gzip' });
          response.end(compressed.get(file));
          return;
        }
        response.writeHead(200, { 'content-type': kinds[extname(file)] ?? 'application/octet-stream' });
        response.end(body);
      } catch {
        response.writeHead(404).end();
      }
    });
    // The port is read once the server listens, since with 0 the system has only chosen it by
    // then.
    server.listen(port, '127.0.0.1', () =>
      resolve({ address: `http://127.0.0.1:${server.address().port}`, stop: () => server.close() }),
    );
  });
