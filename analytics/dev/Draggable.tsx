import { type PropsWithChildren, useState } from 'react';
import { Dimensions, PanResponder, StyleSheet, View } from 'react-native';

type Point = { x: number; y: number };
type Placement = { start: Point; drag: Point | null; size: { width: number; height: number } };

const screen = Dimensions.get('window');
const DRAG_THRESHOLD = 4;

const within = (value: number, limit: number) => Math.max(0, Math.min(value, limit));

const positionOf = ({ start, drag, size }: Placement): Point => ({
  x: within(start.x + (drag?.x ?? 0), screen.width - size.width),
  y: within(start.y + (drag?.y ?? 0), screen.height - size.height),
});

const dropped = (placement: Placement): Placement => ({
  ...placement,
  start: positionOf(placement),
  drag: null,
});

export function Draggable({
  initialPosition = { x: 0, y: 0 },
  children,
}: PropsWithChildren<{ initialPosition?: Point }>) {
  const [placement, setPlacement] = useState<Placement>({
    start: initialPosition,
    drag: null,
    size: { width: 0, height: 0 },
  });
  const [pan] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > DRAG_THRESHOLD,
      onPanResponderGrant: () => setPlacement(dropped),
      onPanResponderMove: (_, { dx, dy }) => setPlacement((now) => ({ ...now, drag: { x: dx, y: dy } })),
      onPanResponderRelease: () => setPlacement(dropped),
      onPanResponderTerminate: () => setPlacement(dropped),
    }),
  );
  const { x, y } = positionOf(placement);
  return (
    <View
      {...pan.panHandlers}
      onLayout={({ nativeEvent: { layout } }) => setPlacement((now) => ({ ...now, size: layout }))}
      style={[styles.floating, { transform: [{ translateX: x }, { translateY: y }] }]}
    >
      {/* A browser would take the end of a drag for a click on the content. */}
      <View style={placement.drag && styles.untouchable}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', top: 0, left: 0, zIndex: 1000, userSelect: 'none' },
  untouchable: { pointerEvents: 'none' },
});
