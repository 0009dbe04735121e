/** Kept free at the window's edge. */
const MARGIN = 8;

interface Size {
  width: number;
  height: number;
}

export type Anchor = Size & { x: number; y: number };

/** Whether the card opens above its trigger. */
export type PlacementRule = (anchor: Anchor, window: Size) => boolean;

export const towardsMoreRoom: PlacementRule = ({ y, height }, window) => y > window.height - y - height;

/** Where the card stands: flush with the trigger's right edge. */
export function placePopover(anchor: Anchor, window: Size, opensAbove: PlacementRule) {
  const { x, y, width, height } = anchor;
  const right = Math.max(window.width - x - width, MARGIN);
  return opensAbove(anchor, window)
    ? { right, bottom: Math.max(window.height - y, MARGIN) }
    : { right, top: y + height };
}
