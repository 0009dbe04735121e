import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DOUBLE_TAP_MS } from '../doubleTap';
import { useTimeout } from '../useTimeout';

/**
 * A style for whatever comes up under a finger: for a moment after each change of `shown` it takes all touches, and its
 * buttons get none. The second of a double tap would otherwise answer a question that nobody has read, as "End Call"
 * stands where "Hang up" was.
 */
export function useDeafAtFirst(shown: unknown) {
  const [settled, setSettled] = useState<{ shown: unknown }>();
  useTimeout(() => setSettled({ shown }), DOUBLE_TAP_MS, shown);
  return settled && settled.shown === shown ? undefined : styles.deaf;
}

const styles = StyleSheet.create({ deaf: { pointerEvents: 'box-only' } });
