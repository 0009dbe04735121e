/** An id as one part of a request's path. A link may bring any text, and must not lead to another path. */
export function pathSegment(id: string | number): string {
  if (/^\.{0,2}$/.test(String(id))) throw new Error('No id for a path');
  return encodeURIComponent(id);
}
