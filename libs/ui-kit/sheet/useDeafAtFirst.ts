import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

/** The second tap of a double comes no later. */
const DOUBLE_TAP_MS = 400;

/**
 * A style for whatever comes up under a finger: for a moment after each change of `shown` it takes all touches, and its
 * buttons get none. The second of a double tap would otherwise answer a question that nobody has read, as "End Call"
 * stands where "Hang up" was.
 */
export function useDeafAtFirst(shown: unknown) {
  const [settled, setSettled] = useState<{ shown: unknown }>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled({ shown }), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [shown]);
  return settled && settled.shown === shown ? undefined : styles.deaf;
}

const styles = StyleSheet.create({ deaf: { pointerEvents: 'box-only' } });
