import { useRef } from 'react';
import { Platform, type ViewProps, type ViewStyle } from 'react-native';

/** A finger that rested this long before it was lifted has no speed left. */
const REST_MS = 100;

interface DragHandlers {
  /** `distance` is counted from where the touch began, downwards. */
  onMove: (distance: number) => void;
  /** `velocity` is in units per millisecond. */
  onRelease: (distance: number, velocity: number) => void;
  /** Something else took the touch over, such as a list that began to scroll. */
  onCancel: () => void;
  /**
   * For a view full of buttons: a drag may begin on one, and takes the touch from it once it has gone so far down.
   * Without it, only touches that no control takes are followed.
   */
  startsAfter?: number;
}

/** For the dragged view: keeps a browser from selecting text or pulling the page instead. */
export const dragSurface = Platform.select({ web: { touchAction: 'none', userSelect: 'none' } as ViewStyle });

/** Props for a view that follows a finger. */
export function useVerticalDrag({ onMove, onRelease, onCancel, startsAfter }: DragHandlers): ViewProps {
  const touch = useRef<{ startY: number; y: number; time: number; velocity: number } | null>(null);
  const touchedAt = useRef(0);
  const stopWatching = useRef<(() => void) | undefined>(undefined);

  const endTouch = () => {
    const ended = touch.current;
    touch.current = null;
    stopWatching.current?.();
    return ended;
  };
  const cancel = () => {
    if (endTouch()) onCancel();
  };

  return {
    onStartShouldSetResponderCapture: ({ nativeEvent: { pageY } }) => {
      touchedAt.current = pageY;
      return false;
    },
    onStartShouldSetResponder: () => startsAfter === undefined,
    onMoveShouldSetResponder: ({ nativeEvent: { pageY } }) =>
      startsAfter !== undefined && pageY - touchedAt.current > startsAfter,
    onResponderGrant: ({ currentTarget, nativeEvent: { pageY, timestamp } }) => {
      touch.current = { startY: touchedAt.current, y: pageY, time: timestamp, velocity: 0 };
      stopWatching.current = watchScrollingInside(currentTarget, cancel);
    },
    onResponderMove: ({ nativeEvent: { pageY, timestamp } }) => {
      if (!touch.current) return;
      const { startY, y, time } = touch.current;
      const velocity = (pageY - y) / Math.max(timestamp - time, 1);
      touch.current = { startY, y: pageY, time: timestamp, velocity };
      onMove(pageY - startY);
    },
    onResponderRelease: ({ nativeEvent: { timestamp } }) => {
      const ended = endTouch();
      if (ended) onRelease(ended.y - ended.startY, timestamp - ended.time < REST_MS ? ended.velocity : 0);
    },
    onResponderTerminate: cancel,
  };
}

/** In a browser a list that scrolls does not take the touch away by itself: both would move. */
function watchScrollingInside(view: unknown, onScroll: () => void) {
  if (Platform.OS !== 'web') return undefined;
  const element = view as HTMLElement;
  element.addEventListener('scroll', onScroll, true);
  return () => element.removeEventListener('scroll', onScroll, true);
}
