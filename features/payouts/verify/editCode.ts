/**
 * A box of the code now holds `text`. Gives the new code, which has no gaps, and the box to go on from, if that
 * is another one.
 */
export function editCode(code: string, box: number, text: string, length: number): [string, number?] {
  const chars = text.slice(0, length - box);
  const next = (code.slice(0, box) + chars + code.slice(box + Math.max(chars.length, 1))).slice(0, length);
  return chars === '' ? [next] : [next, Math.min(box + chars.length, length - 1)];
}
