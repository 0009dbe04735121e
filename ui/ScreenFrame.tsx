import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { useStore } from 'zustand';
import { callLayer } from '@/core/navigation/callLayer';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';

/** Around every route and tab. Its sheets and hints lie above all screens, so they go while it is covered. */
export function ScreenFrame({ children }: PropsWithChildren) {
  const isFocused = useIsFocused();
  const isUnderCall = useStore(callLayer, ({ isUp }) => isUp);
  return (
    <CoveredContext value={!isFocused || isUnderCall}>
      <ScreenErrorBoundary>{children}</ScreenErrorBoundary>
    </CoveredContext>
  );
}
