import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

export interface TabPlace {
  x: number;
  width: number;
}

interface TabIndicatorProps extends TabPlace {
  index: number;
  duration: number;
  style: StyleProp<ViewStyle>;
}

/** The line under the active tab. It slides to another tab, and keeps up at once with a tab that moves. */
export function TabIndicator({ x, width, index, duration, style }: TabIndicatorProps) {
  const [line] = useState(() => ({ left: new Animated.Value(x), width: new Animated.Value(width) }));
  const restsAt = useRef<number | null>(index);

  useEffect(() => {
    if (restsAt.current === index) {
      line.left.setValue(x);
      line.width.setValue(width);
      return;
    }
    // Labels change their width with their style, so the target may move on the way.
    restsAt.current = null;
    Animated.parallel([
      Animated.timing(line.left, { toValue: x, duration, useNativeDriver: false }),
      Animated.timing(line.width, { toValue: width, duration, useNativeDriver: false }),
    ]).start(({ finished }) => {
      if (finished) restsAt.current = index;
    });
  }, [x, width, index, duration, line]);

  return <Animated.View testID="tab-indicator" style={[styles.line, style, line]} />;
}

const styles = StyleSheet.create({
  line: { position: 'absolute', bottom: 0, height: 2 },
});
