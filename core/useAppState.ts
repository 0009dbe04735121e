import { useEffect, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** In between, as under iOS's app switcher, neither is true. */
export function useAppState() {
  const [state, setState] = useState<AppStateStatus>(() =>
    AppState.currentState === 'background' ? 'background' : 'active',
  );
  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState);
    return () => subscription?.remove();
  }, []);
  return { isForeground: state === 'active', isBackground: state === 'background' };
}
