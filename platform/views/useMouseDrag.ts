import { useEffect, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Less is a click with an unsteady hand. */
const LEAST_DRAG = 5;
/** The part of a step that a drag must cover to go on to the next one. */
const ENOUGH = 0.2;

/** Lets a mouse drag a horizontal ScrollView that rests at every multiple of `step`. Fingers need no help. */
export function useMouseDrag(list: RefObject<ScrollView | null>, step: number) {
  useEffect(() => {
    const box: HTMLElement | undefined = list.current?.getScrollableNode();
    return box && followMouse(box, step, (x) => list.current?.scrollTo({ x, animated: true }));
  }, [list, step]);
}

function followMouse(box: HTMLElement, step: number, settleAt: (x: number) => void) {
  const listening = new AbortController();
  const { signal } = listening;
  let from: { x: number; left: number } | null = null;
  let dragged = false;
  box.style.userSelect = 'none'; // a drag shall not mark text

  const start = (event: PointerEvent) => {
    dragged = false;
    if (event.pointerType === 'mouse') from = { x: event.clientX, left: box.scrollLeft };
  };
  const move = (event: PointerEvent) => {
    if (!from) return;
    const distance = event.clientX - from.x;
    if (!dragged && Math.abs(distance) < LEAST_DRAG) return;
    dragged = true;
    box.style.scrollSnapType = 'none'; // else the browser pulls back at every step
    box.scrollLeft = from.left - distance;
  };
  const end = () => {
    if (from && dragged) {
      const lead = Math.sign(box.scrollLeft - from.left) * (0.5 - ENOUGH);
      settleAt(Math.round(box.scrollLeft / step + lead) * step);
    }
    from = null;
  };
  const snapAgain = () => {
    if (!from) box.style.scrollSnapType = '';
  };
  const swallowClick = (event: MouseEvent) => {
    if (dragged) event.stopPropagation();
    dragged = false;
  };

  box.addEventListener('pointerdown', start, { signal });
  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', end, { signal });
  box.addEventListener('scrollend', snapAgain, { signal });
  box.addEventListener('click', swallowClick, { signal, capture: true });
  // The browser would carry a picture away instead.
  box.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  return () => listening.abort();
}
