import { useEffect } from 'react';
import { Animated, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { hasNativeDriver, useAnimatedValue } from './animation';
import { pressOnSpace } from './pressOnSpace';

export interface SwitchProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  'aria-label'?: string;
  disabled?: boolean;
  trackColorOn?: string;
  trackColorOff?: string;
  thumbColor?: string;
  borderColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  trackStyle?: StyleProp<ViewStyle>;
  thumbStyle?: StyleProp<ViewStyle>;
  animationDuration?: number;
  thumbTranslateX?: [off: number, on: number];
}

/** Moves only when the caller passes the new value back. */
export function Switch({
  value,
  onValueChange,
  'aria-label': label,
  disabled = false,
  trackColorOn = '#6CD717',
  trackColorOff = 'rgba(255, 255, 255, 0.1)',
  thumbColor = '#FFFFFF',
  borderColor = 'rgba(255, 255, 255, 0.2)',
  containerStyle,
  trackStyle,
  thumbStyle,
  animationDuration = 300,
  thumbTranslateX = [2, 30],
}: SwitchProps) {
  const progress = useAnimatedValue(value ? 1 : 0);
  useEffect(() => {
    Animated.timing(progress, {
      toValue: value ? 1 : 0,
      duration: animationDuration,
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [value, animationDuration, progress]);

  const toggle = () => onValueChange(!value);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: thumbTranslateX });
  const trackLook = {
    backgroundColor: value ? trackColorOn : trackColorOff,
    borderColor,
    opacity: disabled ? 0.5 : 1,
  };

  return (
    <Pressable
      role="switch"
      aria-label={label}
      aria-checked={value}
      disabled={disabled}
      style={[styles.touchArea, containerStyle]}
      onPress={toggle}
      {...(!disabled && pressOnSpace(toggle))}
    >
      <View style={[styles.track, trackLook, trackStyle]}>
        <Animated.View
          style={[styles.thumb, { backgroundColor: thumbColor }, thumbStyle, { transform: [{ translateX }] }]}
        />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  touchArea: { width: 63, height: 32 },
  track: { flex: 1, flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 24 },
  thumb: { width: 24, height: 24, marginLeft: 2, marginVertical: 4, borderRadius: 24 },
});
