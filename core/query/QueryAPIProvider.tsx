import { focusManager, onlineManager, QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { AppState } from 'react-native';
import { network } from '@/platform/kits/network';
import { queryClient } from './queryClient';

// By itself the cache knows only a browser's events.
onlineManager.setEventListener((setOnline) => network.onConnection(setOnline));
focusManager.setEventListener((setFocused) => {
  const subscription = AppState.addEventListener('change', (state) => setFocused(state === 'active'));
  return () => subscription?.remove();
});

export function QueryAPIProvider({ children }: { children?: ReactNode }) {
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}
