/** An id as one segment of a path, whoever sent it. The two that would lead up or stay are refused. */
export function pathSegment(id: string | number): string {
  const segment = encodeURIComponent(id);
  if (segment === '.' || segment === '..') throw new Error('Not an id');
  return segment;
}
