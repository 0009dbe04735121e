import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** A history that couldn't be loaded reads "No sessions yet", so each return to its tab tries again. */
export function useRetryOnReturn(hasFailed: boolean, load: () => unknown): void {
  const isFocused = useIsFocused();
  const retry = useEffectEvent(() => {
    if (hasFailed) void load();
  });
  useEffect(() => {
    if (isFocused) retry();
  }, [isFocused]);
}
