import { randomUUID } from 'node:crypto';
import { extname } from 'node:path';
import { createRoutes, refuse } from '../http/context';
import type { World } from '../world/types';

/** Keeps the file's bytes, and gives the path under which they are served back, with the file's ending. */
export async function keepUpload({ uploads }: World, file: File) {
  const [ending = ''] = /^\.\w+$/.exec(extname(file.name)) ?? [];
  const name = `${randomUUID()}${ending.toLowerCase()}`;
  uploads.set(name, { type: file.type, bytes: new Uint8Array(await file.arrayBuffer()) });
  return `/uploads/${name}`;
}

/** What a browser may show. Anything else that somebody sent could run as a page of ours. */
const SHOWN = /^(image\/(jpeg|png|gif|webp|heic|heif)|application\/pdf)$/;

export const uploads = createRoutes().get('/uploads/:name', (c) => {
  const upload = c.var.world.uploads.get(c.req.param('name'));
  if (!upload) refuse(404, 'There is no such file');
  return c.body(upload.bytes, 200, {
    'Content-Type': SHOWN.test(upload.type) ? upload.type : 'application/octet-stream',
    'X-Content-Type-Options': 'nosniff',
  });
});
