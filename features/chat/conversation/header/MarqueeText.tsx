import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { hasNativeDriver, useAnimatedValue } from '@/libs/ui-kit/animation';

const PAUSE_MS = 1000;
/** Between the text's end and its next beginning, as a share of the box. */
const GAP = 0.2;

/** One line of text, which scrolls without end when it is wider than its box. */
export function MarqueeText({ text, textStyle }: { text: string; textStyle: StyleProp<TextStyle> }) {
  const [boxWidth, setBoxWidth] = useState(0);
  const [textWidth, setTextWidth] = useState(0);
  const offset = useAnimatedValue(0);
  const scrolls = text !== '' && boxWidth > 0 && textWidth > boxWidth;
  const gap = GAP * boxWidth;

  useEffect(() => {
    if (!scrolls) return undefined;
    const msPerPoint = 4000 / textWidth + 2000 / boxWidth;
    const cycle = Animated.timing(offset, {
      toValue: -(textWidth + gap),
      duration: (textWidth + gap) * msPerPoint,
      delay: PAUSE_MS,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    });

    // Not `Animated.loop`: on phones it would pause only once.
    function start() {
      offset.setValue(0);
      cycle.start(({ finished }) => finished && start());
    }
    start();
    return () => {
      cycle.stop();
      offset.setValue(0);
    };
  }, [scrolls, text, boxWidth, textWidth, gap, offset]);

  if (text === '') return null;
  return (
    <View style={styles.box} onLayout={({ nativeEvent }) => setBoxWidth(nativeEvent.layout.width)}>
      <Animated.View style={[styles.track, { gap, transform: [{ translateX: offset }] }]}>
        <Text style={textStyle} onLayout={({ nativeEvent }) => setTextWidth(nativeEvent.layout.width)}>
          {text}
        </Text>
        {scrolls && (
          <Text aria-hidden style={textStyle}>
            {text}
          </Text>
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 18, overflow: 'hidden' },
  // Wider than any text, which would wrap at the box's edge otherwise.
  track: { position: 'absolute', top: 0, left: 0, width: 2000, flexDirection: 'row' },
});
