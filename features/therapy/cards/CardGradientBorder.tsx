import { useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { GradientOutline } from '@/platform/views/GradientOutline';

const STOPS = [
  [0, 0.36],
  [0.25, 0.06],
  [0.5, 0.05],
  [0.75, 0.05],
  [1, 0.36],
] as const;

/** Lies over its parent: bright at two corners, and next to nothing between them. */
export function CardGradientBorder({ radius }: { radius: number }) {
  const [width, setWidth] = useState(0);
  const [height, setHeight] = useState(0);

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    setWidth(layout.width);
    setHeight(layout.height);
  }

  return (
    <View aria-hidden style={styles.cover} onLayout={measure}>
      {width > 0 && <GradientOutline width={width} height={height} radius={radius} stops={STOPS} />}
    </View>
  );
}

const styles = StyleSheet.create({ cover: { position: 'absolute', inset: 0, pointerEvents: 'none' } });
