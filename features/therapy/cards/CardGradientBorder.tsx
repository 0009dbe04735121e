import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from '@/platform/views/svg';

const STOPS = [
  [0, 0.36],
  [0.25, 0.06],
  [0.5, 0.05],
  [0.75, 0.05],
  [1, 0.36],
] as const;

/** Lies over its parent: bright at two corners, and next to nothing between them. */
export function CardGradientBorder({ radius }: { radius: number }) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  // A browser's page has one set of ids, and a gradient in a hidden picture paints nothing.
  const id = useId();

  return (
    <View aria-hidden style={styles.cover} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {width > 0 && (
        <Svg width={width} height={height}>
          <Defs>
            <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
              {STOPS.map(([offset, opacity]) => (
                <Stop key={offset} offset={offset} stopColor="#FFFFFF" stopOpacity={opacity} />
              ))}
            </LinearGradient>
          </Defs>
          <Rect
            x={0.5}
            y={0.5}
            width={width - 1}
            height={height - 1}
            rx={radius}
            fill="none"
            stroke={`url(#${id})`}
          />
        </Svg>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cover: { position: 'absolute', inset: 0, pointerEvents: 'none' } });
