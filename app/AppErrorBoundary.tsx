import type { PropsWithChildren } from 'react';
import { queryClient } from '@/core/query/queryClient';
import { resetAllGlobalState } from '@/core/state/globalValues';
import { screen } from '@/platform/kits/screen';
import { ScreenErrorBoundary } from '@/ui/ScreenErrorBoundary';

/** Whatever broke the app may lie in memory. The session comes back from storage, as at any start. */
function startOver() {
  queryClient.clear();
  resetAllGlobalState();
}

/** The last net, for what breaks above the screens: a message and a way on, in place of a blank app. */
export function AppErrorBoundary({ children }: PropsWithChildren) {
  return (
    // A break during the start would lie hidden under the launch screen.
    <ScreenErrorBoundary onBroken={() => screen.hideLaunchScreen()} onRetry={startOver}>
      {children}
    </ScreenErrorBoundary>
  );
}
