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
    let startY: number | null = null;
    let distance = 0;

    const start = (event: TouchEvent) => {
      startY = isAtTop(event.target as Element, box) ? event.touches[0]!.clientY : null;
      distance = 0;
    };
    const move = (event: TouchEvent) => {
      if (startY === null) return;
      distance = Math.max(0, (event.touches[0]!.clientY - startY) / 2);
      if (distance > 0 && event.cancelable) event.preventDefault();
      setPull(Math.min(distance, 90));
    };
    const end = () => {
      if (startY !== null && distance >= ENOUGH) refresh();
      startY = null;
      setPull(0);
    };

    box.addEventListener('touchstart', start, { signal, passive: true });
    box.addEventListener('touchmove', move, { signal, passive: false });
    box.addEventListener('touchend', end, { signal });
    box.addEventListener('touchcancel', end, { signal });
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

/** A pull counts only if nothing between the finger and our box is scrolled down. */
function isAtTop(element: Element | null, box: Element): boolean {
  for (let at = element; at && at !== box; at = at.parentElement) if (at.scrollTop > 0) return false;
  return true;
}
