import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import type { PullToRefreshProps } from './PullToRefresh.types';

const ENOUGH = 64;

/** React Native's RefreshControl is an empty view in a browser, so we watch the finger ourselves. */
export function PullToRefresh({ refreshing, onRefresh, children }: PullToRefreshProps) {
  const host = useRef<View>(null);
  const [pull, setPull] = useState(0);
  const refresh = useEffectEvent(onRefresh);

  useEffect(() => {
    const box = host.current as unknown as HTMLElement;
    const listening = new AbortController();
    const { signal } = listening;
    let from: { x: number; y: number } | null = null;
    let distance = 0;

    const start = (event: TouchEvent) => {
      from = isAtTop(event.target as Element, box) ? fingerOf(event) : null;
      distance = 0;
    };
    const move = (event: TouchEvent) => {
      if (!from) return;
      const { x, y } = fingerOf(event);
      // A finger that sets off sideways or upwards means a carousel or the list, which a pull would hold still.
      if (distance === 0 && Math.abs(x - from.x) > y - from.y) return letGo();
      distance = Math.max(0, (y - from.y) / 2);
      if (distance > 0 && event.cancelable) event.preventDefault();
      setPull(Math.min(distance, 90));
    };
    const letGo = () => {
      from = null;
      setPull(0);
    };
    const end = () => {
      if (from && distance >= ENOUGH) refresh();
      letGo();
    };

    box.addEventListener('touchstart', start, { signal, passive: true });
    box.addEventListener('touchmove', move, { signal, passive: false });
    box.addEventListener('touchend', end, { signal });
    box.addEventListener('touchcancel', letGo, { signal });
    return () => listening.abort();
  }, []);

  const height = refreshing ? 48 : pull;
  return (
    <View ref={host} style={{ flex: 1, minHeight: 0 }}>
      <View style={{ height, overflow: 'hidden', justifyContent: 'center' }}>
        {height > 0 && <ActivityIndicator aria-label="Refreshing" color="white" />}
      </View>
      {children(undefined)}
    </View>
  );
}

const fingerOf = ({ touches }: TouchEvent) => ({ x: touches[0]!.clientX, y: touches[0]!.clientY });

/** A pull counts only if nothing between the finger and our box is scrolled down. */
function isAtTop(element: Element | null, box: Element): boolean {
  for (let at = element; at && at !== box; at = at.parentElement) if (at.scrollTop > 0) return false;
  return true;
}
