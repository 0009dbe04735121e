import { getCursorBasedNextPageParam, getCursorBasedPreviousPageParam } from './cursorPages';

// For lists that page by a bare cursor or by page number, where `cursorPagedList` follows whole addresses.

type CursorPayload = Parameters<typeof getCursorBasedNextPageParam>[0];

interface NumberedPage {
  results: unknown[];
  /** The rows in a full page. */
  page_size?: unknown;
  /** From 1. */
  page?: number;
}

function extractCursor(address: string | null): string | null {
  const cursor = address?.match(/cursor=([^&]+)/)?.[1];
  if (!cursor) return null;
  try {
    return decodeURIComponent(cursor);
  } catch {
    return cursor;
  }
}

export const getCursorBasedNextPageParamExtractCursor = (page: CursorPayload) =>
  extractCursor(getCursorBasedNextPageParam(page));

export const getCursorBasedPreviousPageParamExtractCursor = (page: CursorPayload) =>
  extractCursor(getCursorBasedPreviousPageParam(page));

export const getNextPageParamNormal = ({ raw }: { raw: NumberedPage }, pages: readonly unknown[]) =>
  raw.results.length === raw.page_size ? pages.length + 1 : null;

export const getPreviousPageParamNormal = ({ raw: { page = 1 } }: { raw: NumberedPage }) =>
  page > 1 ? page - 1 : null;
