/** Our own paths become addresses on this origin. */
export function withAddresses<Body>(body: Body, origin: string): Body {
  const expand = (_key: string, value: unknown) =>
    typeof value === 'string' && /^\/(pictures|outside|uploads)\/[\w/.-]+$/.test(value)
      ? origin + value
      : value;
  return JSON.parse(JSON.stringify(body, expand));
}
