import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { hasNativeDriver, useAnimatedValue } from '@/libs/ui-kit/animation';

const SPEED = 0.5;
const PAUSE_MS = 1000;
/** From 0 to 1: the higher, the closer the text follows its own end. */
const CLOSENESS = 0.8;

const slide = (offset: Animated.Value, toValue: number, duration: number, delay: number) =>
  Animated.timing(offset, {
    toValue,
    duration,
    delay,
    easing: Easing.linear,
    useNativeDriver: hasNativeDriver,
    isInteraction: false,
  });

/** One line of text, which scrolls without end when it is wider than its box. */
export function MarqueeText({ text, textStyle }: { text: string; textStyle: StyleProp<TextStyle> }) {
  const [boxWidth, setBoxWidth] = useState(0);
  const [textWidth, setTextWidth] = useState(0);
  const leaving = useAnimatedValue(0);
  const following = useAnimatedValue(1000);
  const scrolls = text !== '' && boxWidth > 0 && textWidth > boxWidth;

  useEffect(() => {
    if (!scrolls) return undefined;
    // Both copies travel at the same pace.
    const length = 2000 * boxWidth + 1000 * textWidth;
    const leaveMs = length / (boxWidth * SPEED);
    const followMs = length / (textWidth * SPEED);
    let cycle: Animated.CompositeAnimation;

    function start() {
      leaving.setValue(0);
      following.setValue(boxWidth);
      cycle = Animated.parallel([
        slide(leaving, -textWidth, leaveMs, PAUSE_MS),
        slide(following, 0, followMs, PAUSE_MS + leaveMs - followMs * CLOSENESS),
      ]);
      cycle.start(({ finished }) => finished && start());
    }
    start();
    return () => {
      cycle.stop();
      leaving.setValue(0);
    };
  }, [scrolls, text, boxWidth, textWidth, leaving, following]);

  if (text === '') return null;
  return (
    <View style={styles.box} onLayout={({ nativeEvent }) => setBoxWidth(nativeEvent.layout.width)}>
      <View style={styles.track}>
        <Animated.Text
          style={[textStyle, { transform: [{ translateX: leaving }] }]}
          onLayout={({ nativeEvent }) => setTextWidth(nativeEvent.layout.width)}
        >
          {text}
        </Animated.Text>
      </View>
      {scrolls && (
        <View aria-hidden style={styles.track}>
          <Animated.Text style={[textStyle, { transform: [{ translateX: following }] }]}>
            {text}
          </Animated.Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 18, overflow: 'hidden' },
  // Wider than any text, which would wrap at the box's edge otherwise.
  track: { position: 'absolute', top: 0, left: 0, width: 2000, flexDirection: 'row' },
});
