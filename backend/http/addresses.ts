/** A whole text, or a link in an HTML one. */
const OWN_PATH = /(?<=^|href=")(?=\/(pictures|outside|uploads)\/[\w/.-]+($|"))/g;

/** Our own paths become addresses on this origin. */
export function withAddresses<Body>(body: Body, origin: string): Body {
  const expand = (_key: string, value: unknown) =>
    typeof value === 'string' ? value.replace(OWN_PATH, origin) : value;
  return JSON.parse(JSON.stringify(body, expand));
}
