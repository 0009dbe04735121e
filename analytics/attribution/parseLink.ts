// Not `URL`: engines disagree on where the path of a link with our own scheme begins.
const LINK = /^(?:[a-z][a-z\d+.-]*:(?:\/\/[^/?#]*)?)?\/?([^?#]*)(?:\?([^#]*))?/i;

/** Splits "mivo://mivo/Chat?channelId=7" or a web link. A bare word, as campaigns send it, counts as a path. */
export function parseLink(link: string): { path: string; params: Record<string, string> } {
  const [, path = '', query = ''] = LINK.exec(link.trim()) ?? [];
  return { path, params: Object.fromEntries(new URLSearchParams(query)) };
}
