import type { Context } from 'hono';
import { refuse } from './context';

export const MEGABYTE = 1024 * 1024;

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
