import { randomUUID } from 'node:crypto';
import { extname } from 'node:path';
import type { Context } from 'hono';
import type { World } from '../world/types';
import { createRoutes, refuse } from './context';

export const isForm = (c: Context) => /^multipart\/form-data\b/i.test(c.req.header('Content-Type') ?? '');

export async function readForm(c: Context): Promise<FormData> {
  const form = isForm(c) ? await c.req.formData().catch(() => null) : null;
  return form ?? refuse(400, 'The body must be a multipart form');
}

export const textOf = (form: FormData, part: string) => {
  const value = form.get(part);
  return typeof value === 'string' ? value : '';
};

export const filesOf = (form: FormData, part: string) =>
  form.getAll(part).filter((value): value is File => typeof value !== 'string');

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
