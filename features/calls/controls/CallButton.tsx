import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/constants/colors';
import { Ripple } from '@/ui/Ripple';

export const CALL_BUTTON_SIZE = 48;

interface CallButtonProps {
  /** What a press does, for people who listen to the screen. */
  label: string;
  color: string;
  size?: number;
  disabled?: boolean;
  onPress: () => void;
  /** An icon, or a spinner. */
  children: ReactNode;
}

/** The round button of every call screen. */
export function CallButton({
  label,
  color,
  size = CALL_BUTTON_SIZE,
  disabled,
  onPress,
  children,
}: CallButtonProps) {
  return (
    <Ripple
      aria-label={label}
      disabled={disabled}
      hitSlop={8}
      rippleColor={color === colors.base.white ? 'rgba(0, 0, 0, 0.15)' : undefined}
      style={[styles.button, { width: size, height: size, borderRadius: size / 2, backgroundColor: color }]}
      onPress={() => onPress()}
    >
      {children}
    </Ripple>
  );
}

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
