import { useRef } from 'react';
import { Platform, type GestureResponderEvent, type ViewProps, type ViewStyle } from 'react-native';

/** A finger that rested this long before it was lifted has no speed left. */
const REST_MS = 100;

interface DragHandlers {
  /** `distance` is counted from where the touch began, downwards. */
  onMove: (distance: number) => void;
  /** `velocity` is in units per millisecond. */
  onRelease: (distance: number, velocity: number) => void;
  /** Something else took the touch over, such as a list that began to scroll. */
  onCancel: () => void;
}

/** For the dragged view: keeps a browser from selecting text or pulling the page instead. */
export const dragSurface = Platform.select({ web: { touchAction: 'none', userSelect: 'none' } as ViewStyle });

/** Props for a view that follows every touch which no control inside it takes. */
export function useVerticalDrag({ onMove, onRelease, onCancel }: DragHandlers): ViewProps {
  const touch = useRef({ startY: 0, y: 0, time: 0, velocity: 0 });

  return {
    onStartShouldSetResponder: () => true,
    onResponderGrant: ({ nativeEvent: { pageY, timestamp } }: GestureResponderEvent) => {
      touch.current = { startY: pageY, y: pageY, time: timestamp, velocity: 0 };
    },
    onResponderMove: ({ nativeEvent: { pageY, timestamp } }) => {
      const { startY, y, time } = touch.current;
      const velocity = (pageY - y) / Math.max(timestamp - time, 1);
      touch.current = { startY, y: pageY, time: timestamp, velocity };
      onMove(pageY - startY);
    },
    onResponderRelease: ({ nativeEvent: { timestamp } }) => {
      const { startY, y, time, velocity } = touch.current;
      onRelease(y - startY, timestamp - time < REST_MS ? velocity : 0);
    },
    onResponderTerminate: onCancel,
  };
}
