import { once } from 'node:events';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { gzipSync } from 'node:zlib';
import { WebSocketServer } from 'ws';

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.svg': 'image/svg+xml',
};

/** The feed floor's pictures. */
const avatar = (number: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96"><rect width="96" height="96" fill="hsl(${Number(number) * 9} 60% 60%)"/></svg>`;

/** Serves an exported page gzipped, as a real host would. `push` speaks to whoever opens a web socket there. */
export async function serve(folder: string) {
  const zipped = new Map<string, Buffer>();

  function read(path: string) {
    const number = /^\/avatar\/(\d+)\.svg$/.exec(path)?.[1];
    const file = join(folder, normalize(path));
    return number ? avatar(number) : existsSync(file) && readFileSync(file);
  }

  const server = createServer((request, response) => {
    const path = decodeURIComponent(new URL(request.url!, 'http://host').pathname).replace(
      /\/$/,
      '/index.html',
    );
    const plain = !zipped.has(path) && read(path);
    if (plain) zipped.set(path, gzipSync(plain, { level: 9 }));
    if (!zipped.has(path)) return void response.writeHead(404).end();
    response.writeHead(200, {
      'content-type': types[extname(path)] ?? 'application/octet-stream',
      'content-encoding': 'gzip',
      'cache-control': 'max-age=3600',
    });
    response.end(zipped.get(path));
  });
  const sockets = new WebSocketServer({ server });
  await once(server.listen(0, '127.0.0.1'), 'listening');

  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    push: (message: object) => sockets.clients.forEach((socket) => socket.send(JSON.stringify(message))),
  };
}
