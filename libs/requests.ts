/**
 * The caller's HTTP client: the libraries have none of their own. It rejects with an error that carries the failed
 * answer under `response`.
 */
export type LibraryClient = (request: {
  method: 'get' | 'post' | 'patch' | 'delete';
  url: string;
  data?: unknown;
  headers?: Record<string, string>;
}) => Promise<{ data: unknown }>;

/** Some editions' servers wrap the body in a `data` member. */
export function bodyOf<Body>({ data }: { data: unknown }): Body {
  return ((data as { data?: unknown } | null)?.data || data) as Body;
}

/** A text as the server should have sent it. Anything else counts as missing: drawn, it would break the view. */
export const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** A number as the server should have sent it, or its digits. Anything else counts as missing. */
export function numberOf(value: unknown) {
  const number = parseFloat(String(value));
  return Number.isFinite(number) ? number : undefined;
}

/** The server's own words about a failed request, or else `fallback`. */
export function messageOf(error: unknown, fallback: string): string | null {
  if (!error) return null;
  return (error as { response?: { data?: { message?: string } } }).response?.data?.message || fallback;
}
