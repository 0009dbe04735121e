import { createContext, use, type ReactNode } from 'react';
import { useCallSwitchModalActions } from './useCallSwitchModalActions';

const CallSwitchModalContext = createContext<ReturnType<typeof useCallSwitchModalActions> | null>(null);

export function CallSwitchModalProvider({
  addCoins,
  children,
}: {
  addCoins?: () => void;
  children: ReactNode;
}) {
  const actions = useCallSwitchModalActions({ addCoins });
  return <CallSwitchModalContext value={actions}>{children}</CallSwitchModalContext>;
}

export function useCallSwitchModalContext() {
  const actions = use(CallSwitchModalContext);
  if (!actions) throw new Error('useCallSwitchModalContext must be used within a CallSwitchModalProvider');
  return actions;
}
