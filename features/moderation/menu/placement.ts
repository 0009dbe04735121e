const GAP = 8;

interface Size {
  width: number;
  height: number;
}

export type Anchor = Size & { x: number; y: number };

/** Where the card stands: flush with the trigger's right edge, on the side that has more room. */
export function placePopover({ x, y, width, height }: Anchor, window: Size) {
  const right = Math.max(window.width - x - width, GAP);
  const roomBelow = window.height - y - height;
  return y > roomBelow ? { right, bottom: window.height - y + GAP } : { right, top: y + height + GAP };
}
