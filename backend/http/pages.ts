import type { Context } from 'hono';
import { refuse } from './context';

/** The page of `rows` that the request's `cursor` asks for. Its neighbours are whole addresses. */
export function pageOf<Row>(c: Context, rows: readonly Row[], size = 20) {
  const start = Number(c.req.query('cursor') || 0);
  if (!Number.isInteger(start) || start < 0) refuse(404, 'Invalid cursor');

  const addressOf = (cursor: number) => {
    const address = new URL(c.req.url);
    address.searchParams.set('cursor', String(cursor));
    return address.href;
  };
  return {
    count: rows.length,
    next: start + size < rows.length ? addressOf(start + size) : null,
    previous: start > 0 ? addressOf(Math.max(start - size, 0)) : null,
    results: rows.slice(start, start + size),
  };
}
